#pragma once

#include <QPointer>
#include <string_view>
#include <variant>
#include <vector>

#include "ui/rewards/RewardAttractor.h"

namespace zorna {

struct BlingBlingConfiguration;
enum class Size;
namespace Static {
struct Technology;
}

/// Lets a reward fly from its picture to the place that shows what the player has of it. Where there is no such place,
/// nothing flies.
class BlingBlingFactory {
public:
    using Kind = std::variant<ResourceType, BuildTypes>;

    void Show(QQuickItem& parent, const Static::Technology& technology, Size size) const;
    void Show(QQuickItem& parent, ResourceType resource, Size size, std::string_view variant = {}) const;

    /// Of several places, the one nearest to where it flies from gets all: a dialog's own before those that it covers.
    void Register(Kind kind, RewardAttractor& attractor) { m_attractors.push_back({kind, &attractor}); }
    void DeRegister(Kind kind, const RewardAttractor& attractor);

private:
    struct Place {
        Kind Rewards;
        QPointer<RewardAttractor> Attractor;
    };
    RewardAttractor* Find(Kind kind, const QQuickItem& from) const;
    static void Play(
        QQuickItem& parent, const BlingBlingConfiguration& configuration, Size size, RewardAttractor& attractor);

    std::vector<Place> m_attractors;
};

}  // namespace zorna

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

    /// Adds a place that rewards of this kind fly to. Of several places, the one nearest to where a reward flies from
    /// gets all of it: a dialog's own place before those that the dialog covers.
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

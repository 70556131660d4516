#pragma once

#include <QVariant>
#include <set>

#include "ui/kit/components/Component.h"

namespace zorna {

enum class BuildTypes : std::uint8_t;
enum class ResourceType;

class ResourcesModel;

/// How much the player has of the resources that a screen gives away, and the places to which everything else flies.
class RewardCounters : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(RewardCountersBase)
    /// `ResourceFace` each.
    Q_PROPERTY(QVariantList counters MEMBER m_counters NOTIFY Changed)
    /// The places for technologies: `type`, as the server calls it, and `sprite`.
    Q_PROPERTY(QVariantList places MEMBER m_places NOTIFY Changed)

public:
    void Count(std::vector<ResourceType> types, const std::set<BuildTypes>& technologies);

protected:
    void OnEnabled() override;

private:
    void Refresh();

    Service<const ResourcesModel> m_resources{this};
    std::vector<ResourceType> m_types;
    QVariantList m_counters;
    QVariantList m_places;
};

}  // namespace zorna

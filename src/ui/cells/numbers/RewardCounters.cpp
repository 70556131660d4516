#include "ui/cells/numbers/RewardCounters.h"

#include "core/enums/EnumTexts.h"
#include "core/enums/Resources.h"
#include "core/enums/Technologies.h"
#include "core/streams/Combine.h"
#include "planet/models/ResourcesModel.h"
#include "ui/cells/numbers/ResourceFace.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {

void RewardCounters::OnEnabled() {
    WhenAny(m_resources->LastResourcesUpdate(), m_resources->LastPlayerResourcesUpdate())
        .Subscribe([this](Unit) { Refresh(); })
        .WhileEnabled(this);
}

void RewardCounters::Count(std::vector<ResourceType> types, const std::set<BuildTypes>& technologies) {
    m_types = std::move(types);
    m_places.clear();
    for (const BuildTypes type : technologies) {
        m_places.append(
            QVariantMap{{"type", ToText(ToEnumMemberString(type))}, {"sprite", ToText(GetSpriteName(type))}});
    }
    Refresh();
}

void RewardCounters::Refresh() {
    m_counters.clear();
    for (const ResourceType type : m_types) {
        if (type == ResourceType::DarkMatter) {
            m_counters.append(QVariant::fromValue(
                ResourceFace(ResourceAmount{.ResourceType = type, .Amount = m_resources->GetDarkMatterAmount()})));
        } else if (const auto* resource = m_resources->GetResource(type); resource != nullptr && resource->Value()) {
            m_counters.append(QVariant::fromValue(ResourceFace(*resource->Value())));
        }
    }
    emit Changed();
}

}  // namespace zorna

#include "moc_RewardCounters.cpp"

#include "ui/widgets/WidgetOverview.h"

#include "core/enums/EnumAttributeReaders.h"
#include "ui/kit/texts/ToText.h"
#include "ui/widgets/WidgetController.h"

namespace zorna {

void WidgetOverview::OnEnabled() {
    m_controller->SpaceObjectWidgetUpdate()
        .Subscribe([this](const WidgetCacheKey& changed) {
            if (changed.SpaceObjectId == m_spaceObjectId) {
                Refresh(m_spaceObjectId);
            }
        })
        .WhileEnabled(this);
}

void WidgetOverview::Refresh(std::int64_t spaceObjectId) {
    m_spaceObjectId = spaceObjectId;
    m_fullWidgets.clear();
    m_compactWidgets.clear();
    for (const WidgetId id : m_controller->LoadWidgetsForPlanet(spaceObjectId)) {
        (GetWidgetType(id) == WidgetSize::Full ? m_fullWidgets : m_compactWidgets)
            .append(ToText(m_kinds->Find(id)->Sprite));
    }
    m_fullWidgets.resize(WidgetController::MAX_FULL_WIDGETS);
    m_compactWidgets.resize(WidgetController::MAX_COMPACT_WIDGETS);
    emit Changed();
}

}  // namespace zorna

#include "moc_WidgetOverview.cpp"

#include "ui/widgets/modals/WidgetSelectionModal.h"

#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/panels/ShopPanels.h"
#include "core/formatting/Coordinates.h"
#include "core/formatting/Markup.h"
#include "ui/kit/texts/ToText.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/toasts/ToolTipController.h"
#include "ui/widgets/OfficerPrerequisite.h"
#include "ui/widgets/WidgetController.h"
#include "ui/widgets/WidgetOverview.h"

namespace zorna {

void WidgetSelectionModal::OnCreated() {
    Frame()->SetShowLeftButton(true);
    Frame()->LeftButton()->OnClickAsObservable().Subscribe([this](Unit) { ToggleInfoDisplay(); }).AddTo(Lasting());
}

void WidgetSelectionModal::ToggleInfoDisplay() {
    m_showsHelp = !m_showsHelp;
    emit Changed();
}

void WidgetSelectionModal::InitializeModal(std::int64_t spaceObjectId, WidgetId focused) {
    m_spaceObjectId = spaceObjectId;
    m_overview->Refresh(spaceObjectId);
    if (const Player::SpaceObject* place = m_player->GetSpaceObject(spaceObjectId)) {
        SetTitle("WIDGET.GENERIC.SELECT", {NameInText(place->Name), Format(place->Coordinates)});
    }
    const auto kind = std::ranges::find(m_kinds->Widgets, focused, &WidgetData::WidgetId);
    m_focused = kind != m_kinds->Widgets.end() ? static_cast<int>(kind - m_kinds->Widgets.begin()) : -1;
    // An officer may come or go meanwhile.
    m_player->Player().Subscribe([this](const auto&) { Refresh(); }).AddTo(Lasting());
}

void WidgetSelectionModal::SetFilter(Filter filter) {
    m_filter = filter;
    m_focused = -1;
    Refresh();
}

void WidgetSelectionModal::Refresh() {
    m_rows.clear();
    for (const WidgetData& kind : m_kinds->Widgets) {
        m_rows.append(QVariant::fromValue(RowOf(kind)));
    }
    m_fullCount = static_cast<int>(m_controller->Count(m_spaceObjectId, WidgetSize::Full));
    m_compactCount = static_cast<int>(m_controller->Count(m_spaceObjectId, WidgetSize::Compact));
    m_canReset = !m_controller->AreWidgetsDefault(m_spaceObjectId);
    emit Changed();
}

WidgetInfoItem WidgetSelectionModal::RowOf(const WidgetData& kind) const {
    const auto shown = m_controller->LoadWidgetsForPlanet(m_spaceObjectId);
    WidgetInfoItem row;
    row.Id = static_cast<int>(kind.WidgetId);
    row.Sprite = ToText(kind.Sprite);
    row.NameKey = ToText(kind.DisplayName);
    row.DescriptionKey = ToText(kind.Description);
    row.IsFull = kind.WidgetSize() == WidgetSize::Full;
    row.IsAskedFor = m_filter == Both || (m_filter == Full) == row.IsFull;
    row.IsThere = std::ranges::find(shown, kind.WidgetId) != shown.end();
    row.HasRoom = !m_controller->IsWidgetLimitReached(m_spaceObjectId, kind.WidgetSize());
    if (kind.Officer != StaticOfficerType::None) {
        row.Officer = QString::fromStdString(GetSpriteName(kind.Officer));
        row.IsFulfilled = OfficerPrerequisite::IsFulfilled(*m_player, kind.Officer);
    }
    return row;
}

void WidgetSelectionModal::Toggle(int widget) {
    m_focused = -1;
    const WidgetCacheKey key{static_cast<WidgetId>(widget), m_spaceObjectId};
    const auto shown = m_controller->LoadWidgetsForPlanet(m_spaceObjectId);
    if (std::ranges::find(shown, key.WidgetId) != shown.end()) {
        m_controller->RemoveWidgetForSpaceObject(key);
    } else if (m_controller->IsWidgetLimitReached(m_spaceObjectId, GetWidgetType(key.WidgetId))) {
        m_toasts->ShowWarningForKey("Widgets.Error.WidgetLimitReached");
    } else {
        m_controller->AddWidgetForSpaceObject(key);
    }
    Refresh();
}

void WidgetSelectionModal::OnResetClicked() {
    m_controller->ResetDefaults(m_spaceObjectId);
    Refresh();
}

void WidgetSelectionModal::ShowOfficers() { m_panelControl->GoTo(Game_HomePlanet_Overview_Officers); }

}  // namespace zorna

#include "moc_WidgetSelectionModal.cpp"

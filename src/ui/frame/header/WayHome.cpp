#include "ui/frame/header/WayHome.h"

#include <algorithm>

#include "core/enums/PanelEnum.h"
#include "core/streams/Combine.h"
#include "introduction/models/HighlighterModel.h"
#include "ui/kit/effects/CallToActionFactory.h"
#include "ui/marks/ActionHighlighter.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/panels/PanelConfig.h"

namespace zorna {

void WayHome::OnEnabled() {
    const auto* model = HighlighterModel::FindCurrent();
    if (model == nullptr) {
        return;
    }
    m_before = model->TrackedAction.Value();
    m_isOnTheWay = false;
    WhenAny(model->TrackedAction, model->IsHighlightActive(), model->LeadsToRewards(), model->IsPlanetSwitchNeeded(),
        Highlighter::InSight(), m_panels->CurrentSubPanelType())
        .Subscribe([this](Unit) { Check(); })
        .WhileEnabled(this);
}

void WayHome::Check() {
    const auto* model = HighlighterModel::FindCurrent();
    auto* marks = CallToActionFactory::FindCurrent();
    // The game is being left.
    if (model == nullptr || marks == nullptr) {
        return;
    }
    const bool isLost = model->IsGuided() && Highlighter::InSight().Value() == 0 && IsDoneElsewhere(*model);
    if (isLost) {
        marks->Create(*parentItem());
    } else {
        marks->Destroy(*parentItem());
    }
}

bool WayHome::IsDoneElsewhere(const HighlighterModel& model) {
    const bool hasRewards = model.LeadsToRewards().Value();
    // Nothing that is asked for is done among the tasks. Only rewards wait there.
    if (m_panels->CurrentSubPanelType()->Contains(PanelEnum::Tutorial_ChapterSelection)) {
        return !hasRewards;
    }
    const auto& action = model.TrackedAction.Value();
    return action != m_before || hasRewards || model.IsPlanetSwitchNeeded().Value() || !IsOnTheWay(*action);
}

bool WayHome::IsOnTheWay(const ImiAction& action) {
    const PanelEnum target = ActionHighlighter::ScreenOf(action);
    const std::string name = ToEnumMemberString(target);
    // The names of screens begin with those that lead there.
    m_isOnTheWay = m_isOnTheWay || target == PanelEnum::Unknown ||
                   std::ranges::any_of(m_screens->Panels, [&](const PanelConfig& screen) {
                       return m_panels->CurrentSubPanelType()->Contains(screen.Type) &&
                              name.starts_with(ToEnumMemberString(screen.Type));
                   });
    return m_isOnTheWay;
}

}  // namespace zorna

#include "moc_WayHome.cpp"

#include "ui/frame/header/WayHome.h"

#include <algorithm>

#include "core/enums/PanelEnum.h"
#include "core/enums/panels/IntroductionPanels.h"
#include "core/streams/Combine.h"
#include "introduction/models/HighlighterModel.h"
#include "ui/kit/effects/CallToActionFactory.h"
#include "ui/marks/ActionHighlighter.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void WayHome::OnEnabled() {
    const auto* model = HighlighterModel::FindCurrent();
    if (model == nullptr) {
        return;
    }
    m_before = model->TrackedAction.Value();
    m_wasOnTheWay = false;
    WhenAny(model->TrackedAction, model->IsHighlightActive(), model->IsPlanetSwitchNeeded(), InSight(),
        m_panels->CurrentSubPanelType())
        .Subscribe([this](Unit) { Check(); })
        .WhileEnabled(this);
}

void WayHome::Check() {
    const auto* model = HighlighterModel::FindCurrent();
    // The screen or the game is being left.
    if (!IsEnabledInHierarchy() || model == nullptr || CallToActionFactory::FindCurrent() == nullptr) {
        return;
    }
    const auto& action = model->TrackedAction.Value();
    m_wasOnTheWay = m_wasOnTheWay || (action != nullptr && IsOnTheWayTo(*action));
    Mark(model->IsGuided() && !AreOthersInSight() && IsDoneElsewhere(*model));
}

bool WayHome::IsDoneElsewhere(const HighlighterModel& model) const {
    // On the screen of the tasks, nothing that they ask for can be done.
    return m_panels->CurrentSubPanelType()->Contains(Tutorial_ChapterSelection) ||
           model.TrackedAction.Value() != m_before || model.IsPlanetSwitchNeeded().Value() || !m_wasOnTheWay;
}

bool WayHome::IsOnTheWayTo(const ImiAction& action) const {
    return std::ranges::any_of(ActionHighlighter::WayTo(action), [this](PanelEnum screen) {
        return screen == PanelEnum::Unknown || m_panels->CurrentSubPanelType()->Contains(screen);
    });
}

}  // namespace zorna

#include "moc_WayHome.cpp"

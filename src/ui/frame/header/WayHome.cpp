#include "ui/frame/header/WayHome.h"

#include "core/enums/PanelEnum.h"
#include "core/streams/Combine.h"
#include "introduction/models/HighlighterModel.h"
#include "ui/kit/components/Injects.h"
#include "ui/kit/effects/CallToActionFactory.h"
#include "ui/marks/Highlighter.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {
const Injects<WayHome> kInjects;
}

void WayHome::OnEnabled() {
    const auto* model = HighlighterModel::FindCurrent();
    if (model == nullptr) {
        return;
    }
    m_before = model->TrackedAction.Value();
    WhenAny(model->TrackedAction, model->IsHighlightActive(), model->LeadsToRewards(), Highlighter::InSight(),
        m_panels->CurrentSubPanelType())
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
    const auto& action = model->TrackedAction.Value();
    // Nothing that is asked for is done among the tasks. Only rewards wait there.
    const bool isAtTasks = m_panels->CurrentSubPanelType()->Contains(PanelEnum::Tutorial_ChapterSelection);
    const bool isDone = isAtTasks ? !model->LeadsToRewards().Value() : action != m_before;
    if (action != nullptr && isDone && model->IsHighlightActive().Value() && Highlighter::InSight().Value() == 0) {
        marks->Create(*parentItem());
    } else {
        marks->Destroy(*parentItem());
    }
}

}  // namespace zorna

#include "moc_WayHome.cpp"

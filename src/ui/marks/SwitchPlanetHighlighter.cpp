#include "ui/marks/SwitchPlanetHighlighter.h"

#include "core/streams/Combine.h"
#include "introduction/models/HighlighterModel.h"

namespace zorna {

void SwitchPlanetHighlighter::OnEnabled() {
    if (const auto* model = HighlighterModel::FindCurrent()) {
        WhenAny(model->TrackedAction, model->IsHighlightActive(), model->IsPlanetSwitchNeeded())
            .Subscribe([this](Unit) { Check(); })
            .WhileEnabled(this);
    }
}

void SwitchPlanetHighlighter::Check() {
    const auto* model = HighlighterModel::FindCurrent();
    if (!IsEnabledInHierarchy() || parentItem() == nullptr || model == nullptr) {
        return;
    }
    const bool isAsked = model->IsHighlightActive().Value() && model->IsPlanetSwitchNeeded().Value();
    const auto planet = static_cast<std::int64_t>(m_planet);
    Mark(isAsked && (planet == 0 || !model->IsPlanetSwitchNeededForSpaceObject(planet)));
}

}  // namespace zorna

#include "moc_SwitchPlanetHighlighter.cpp"

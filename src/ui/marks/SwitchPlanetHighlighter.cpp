#include "ui/marks/SwitchPlanetHighlighter.h"

#include "core/streams/Combine.h"
#include "events/models/HighlighterModel.h"
#include "ui/kit/components/Injects.h"
#include "ui/kit/effects/CallToActionFactory.h"

namespace zorna {
namespace {
const Injects<SwitchPlanetHighlighter> kInjects;
}

void SwitchPlanetHighlighter::OnEnabled() {
    WhenAny(m_model->TrackedAction, m_model->IsHighlightActive(), m_model->IsPlanetSwitchNeeded())
        .Subscribe([this](Unit) { Check(); })
        .WhileEnabled(this);
}

void SwitchPlanetHighlighter::Check() {
    if (!IsEnabledInHierarchy() || parentItem() == nullptr) {
        return;
    }
    const bool isAsked = m_model->IsHighlightActive().Value() && m_model->IsPlanetSwitchNeeded().Value();
    const auto planet = static_cast<std::int64_t>(m_planet);
    if (isAsked && (planet == 0 || !m_model->IsPlanetSwitchNeededForSpaceObject(planet))) {
        m_callsToAction->Create(*parentItem());
    } else {
        m_callsToAction->Destroy(*parentItem());
    }
}

}  // namespace zorna

#include "moc_SwitchPlanetHighlighter.cpp"

#pragma once

#include "core/streams/Subscription.h"

namespace zorna {

class ModalFactory;
class PlanetModel;
class ToolTipController;

/// A question belongs to the planet that it was asked about: who is at another one, by whatever way, cannot answer it
/// any more.
class PlanetQuestions {
public:
    PlanetQuestions(const PlanetModel& planet, ModalFactory& modals, ToolTipController& toasts);

private:
    Lifetime m_lifetime;
};

}  // namespace zorna

#pragma once

#include "core/streams/Subscription.h"

namespace zorna {

class TechnologyModel;
class TutorialController;
class TutorialModel;

/// Leads the player on as soon as a level is there that the introduction asks for.
class TaskProgress final {
public:
    TaskProgress(const TechnologyModel& technologies, const TutorialModel& model, TutorialController& controller);

private:
    Lifetime m_lifetime;
};

}  // namespace zorna

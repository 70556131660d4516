#include "core/time/ApplicationEvent.h"

namespace zorna {

void ApplicationEvent::SetFocus(bool hasFocus) {
    if (std::exchange(m_hasFocus, hasFocus) != hasFocus) {
        (hasFocus ? m_onApplicationResumed : m_onApplicationPausing).OnNext({});
    }
}

void ApplicationEvent::Quit() const {
    m_onApplicationQuitting.OnNext({});
    m_onApplicationQuitting.OnCompleted();
}

}  // namespace zorna

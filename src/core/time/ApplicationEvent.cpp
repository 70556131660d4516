#include "core/time/ApplicationEvent.h"

#include "core/time/FrameLoop.h"

namespace zorna {

void ApplicationEvent::SetFocus(bool hasFocus) {
    if (std::exchange(m_hasFocus, hasFocus) != hasFocus) {
        m_pauses += hasFocus ? 0 : 1;
        (hasFocus ? m_onApplicationResumed : m_onApplicationPausing).OnNext({});
    }
}

Observable<Unit> ApplicationEvent::WhenBack() const {
    return m_hasFocus ? EndOfFrame().AsUnit() : m_onApplicationResumed.Take(1);
}

void ApplicationEvent::Quit() const {
    m_onApplicationQuitting.OnNext({});
    m_onApplicationQuitting.OnCompleted();
}

}  // namespace zorna

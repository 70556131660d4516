#pragma once

#include "core/container/AppWide.h"
#include "core/streams/Subject.h"

namespace zorna {

/// Tells when the app gets or loses the focus and when it quits. The platform reports that here, everybody else follows
/// the streams.
class ApplicationEvent : public AppWide<ApplicationEvent> {
public:
    Observable<Unit> OnApplicationPausing() const { return m_onApplicationPausing; }
    Observable<Unit> OnApplicationResumed() const { return m_onApplicationResumed; }
    /// Gives one signal when the app quits; then the stream ends.
    Observable<Unit> OnApplicationQuitting() const { return m_onApplicationQuitting; }

    /// Reports whether the app has the focus, as it has at the beginning. Followers hear only of changes.
    void SetFocus(bool hasFocus);
    bool HasFocus() const { return m_hasFocus; }
    /// How many pauses there have been.
    int Pauses() const { return m_pauses; }
    /// One signal when the player is back from a pause, in the next frame if he already is.
    Observable<Unit> WhenBack() const;
    void Quit() const;

private:
    Subject<Unit> m_onApplicationPausing;
    Subject<Unit> m_onApplicationResumed;
    Subject<Unit> m_onApplicationQuitting;
    bool m_hasFocus = true;
    int m_pauses = 0;
};

}  // namespace zorna

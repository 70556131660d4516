#pragma once

#include "core/streams/Subject.h"

namespace zorna {

/// The turns in the app's life. The platform reports them here, everybody else follows the streams.
class ApplicationEvent {
public:
    Observable<Unit> OnApplicationPausing() const { return m_onApplicationPausing; }
    Observable<Unit> OnApplicationResumed() const { return m_onApplicationResumed; }
    /// One signal, then the stream ends.
    Observable<Unit> OnApplicationQuitting() const { return m_onApplicationQuitting; }

    /// The app begins with the focus; telling the same twice tells nobody.
    void SetFocus(bool hasFocus);
    bool HasFocus() const { return m_hasFocus; }
    void Quit() const;

private:
    Subject<Unit> m_onApplicationPausing;
    Subject<Unit> m_onApplicationResumed;
    Subject<Unit> m_onApplicationQuitting;
    bool m_hasFocus = true;
};

}  // namespace zorna

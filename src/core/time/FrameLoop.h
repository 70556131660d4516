#pragma once

#include <cstdint>
#include <functional>
#include <vector>

#include "core/container/AppWide.h"
#include "core/streams/Subject.h"

namespace zorna {

/// The heartbeat of the app: an update phase, then the end of the frame. A frame runs only while something waits for
/// one. The host runs the frames; tests step them by hand.
class FrameLoop : public AppWide<FrameLoop> {
public:
    using Action = std::function<void()>;

    /// `requestFrame` is called once each time something begins to wait.
    explicit FrameLoop(Action requestFrame = {})
        : m_requestFrame(std::move(requestFrame)) {}

    /// Runs an action in the end-of-frame phase of the frame after the current one, or one frame later when it is
    /// scheduled from within that phase.
    void AtEndOfNextFrame(Action action);
    /// One signal each frame, in its update phase, until the subscription ends.
    Subscription OnUpdate(Action action);

    /// Whether somebody follows every frame.
    bool HasFollowers() const { return m_updates.HasAny(); }
    bool IsWaiting() const { return !m_waiting.empty() || HasFollowers(); }
    void RunFrame();

private:
    struct Waiting {
        Action action;
        bool hasSeenFrameEnd;
    };
    void Request();
    void EndFrame();

    Action m_requestFrame;
    std::vector<Waiting> m_waiting;
    Followers<Unit> m_updates;
    bool m_isRequested = false;
    bool m_isRunning = false;
};

/// One signal at the end of the next frame, when the screen has been laid out.
Observable<std::int64_t> EndOfFrame();

/// Publishes the one result of an operation at the end of the next frame, and completes the stream. Those who subscribe
/// in the frame of the call receive it, too.
template <class T>
void OnNextOnce(const Subject<T>& subject, T value) {
    FrameLoop::Current().AtEndOfNextFrame([subject, value = std::move(value)] { subject.OnNext(value); });
    // The completion is an action of its own, so that everybody hears of it even when a follower fails over the value.
    FrameLoop::Current().AtEndOfNextFrame([subject] { subject.OnCompleted(); });
}
/// The stream of an operation whose result is known without asking anybody.
template <class T>
Observable<T> AtEndOfFrame(T result) {
    const Subject<T> subject;
    OnNextOnce(subject, std::move(result));
    return subject;
}

}  // namespace zorna

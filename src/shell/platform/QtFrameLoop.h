#pragma once

#include "core/time/FrameLoop.h"

class QAbstractAnimation;
class QTimer;

namespace zorna {

/// Frames on the event loop. One that is asked for runs at once; while somebody follows every frame there is one for
/// each picture of the display.
class QtFrameLoop {
public:
    QtFrameLoop();
    QtFrameLoop(const QtFrameLoop&) = delete;
    QtFrameLoop& operator=(const QtFrameLoop&) = delete;
    ~QtFrameLoop();

    FrameLoop& Frames() { return m_frames; }

private:
    std::unique_ptr<QTimer> m_timer;
    std::unique_ptr<QAbstractAnimation> m_pace;
    FrameLoop m_frames;
};

}  // namespace zorna

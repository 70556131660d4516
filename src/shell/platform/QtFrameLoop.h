#pragma once

#include "core/time/FrameLoop.h"

class QTimer;

namespace zorna {

/// Frames on the event loop. One that is asked for runs at once; while somebody follows every frame they keep the
/// screen's pace.
class QtFrameLoop {
public:
    QtFrameLoop();
    QtFrameLoop(const QtFrameLoop&) = delete;
    QtFrameLoop& operator=(const QtFrameLoop&) = delete;
    ~QtFrameLoop();

    FrameLoop& Frames() { return m_frames; }

private:
    std::unique_ptr<QTimer> m_timer;
    FrameLoop m_frames;
};

}  // namespace zorna

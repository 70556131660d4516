#include "shell/platform/QtFrameLoop.h"

#include <QTimer>

namespace zorna {
namespace {
constexpr int kFrameTime = 16;
}

QtFrameLoop::QtFrameLoop()
    : m_timer(std::make_unique<QTimer>())
    , m_frames([this] { m_timer->start(m_frames.HasFollowers() ? kFrameTime : 0); }) {
    m_timer->setSingleShot(true);
    m_timer->setTimerType(Qt::PreciseTimer);
    m_timer->callOnTimeout([this] { m_frames.RunFrame(); });
}

QtFrameLoop::~QtFrameLoop() = default;

}  // namespace zorna

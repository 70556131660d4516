#include "shell/platform/QtFrameLoop.h"

#include <QAbstractAnimation>
#include <QTimer>

namespace zorna {
namespace {

/// Qt moves its animations once for each picture.
class Pace : public QAbstractAnimation {
public:
    explicit Pace(QTimer& frame)
        : m_frame(frame) {}
    int duration() const override { return -1; }

protected:
    /// The frame may do anything, so it runs after the animations. Where a picture takes long, the next one is due
    /// before that: to start anew would put the frame off for ever.
    void updateCurrentTime(int) override {
        if (!m_frame.isActive()) {
            m_frame.start(0);
        }
    }

private:
    QTimer& m_frame;
};

}  // namespace

QtFrameLoop::QtFrameLoop()
    : m_timer(std::make_unique<QTimer>())
    , m_pace(std::make_unique<Pace>(*m_timer))
    , m_frames([this] { m_frames.HasFollowers() ? m_pace->start() : m_timer->start(0); }) {
    m_timer->setSingleShot(true);
    m_timer->setTimerType(Qt::PreciseTimer);
    m_timer->callOnTimeout([this] {
        m_frames.RunFrame();
        if (!m_frames.HasFollowers()) {
            m_pace->stop();
        }
    });
}

QtFrameLoop::~QtFrameLoop() = default;

}  // namespace zorna

#pragma once

#include <QMetaObject>

class QQuickItem;

namespace zorna {

/// Lets screen readers begin with the first thing in what has opened, as soon as that is there. Phones tell of it only
/// then.
class ReadOut {
public:
    ReadOut() = default;
    ~ReadOut() { End(); }
    ReadOut(const ReadOut&) = delete;
    ReadOut& operator=(const ReadOut&) = delete;

    void Begin(QQuickItem& place);
    /// Does so only if what the player has pressed is gone: a reader that still stands on it stays there.
    void BeginIfLost(QQuickItem& place);
    void End();

private:
    void Follow(QQuickItem& place, bool onlyIfLost);

    QMetaObject::Connection m_frames;
};

/// Lets screen readers go on beside what is gone, such as the button of what is done.
void GoOnBeside(const QQuickItem& gone);

}  // namespace zorna

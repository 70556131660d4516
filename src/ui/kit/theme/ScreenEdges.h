#pragma once

#include <QtQml/qqmlregistration.h>
#include <QMargins>
#include <QObject>
#include <QPointer>

class QWindow;

namespace zorna {

/// How much the device needs of the window's edges for itself: the status bar, a notch, the line to swipe home, and the
/// keyboard, which covers the lower end. All of it is in points, whatever the device measures in.
class ScreenEdges : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    Q_PROPERTY(int top READ Top NOTIFY Changed)
    Q_PROPERTY(int bottom READ Bottom NOTIFY Changed)
    Q_PROPERTY(int left READ Left NOTIFY Changed)
    Q_PROPERTY(int right READ Right NOTIFY Changed)
    Q_PROPERTY(qreal keyboard READ Keyboard NOTIFY Changed)

public:
    explicit ScreenEdges(QObject* parent = nullptr);

    /// Lets the window of a phone reach below the bars and around the notch. Call it before the window is shown.
    static void FillScreen(QWindow& window);

signals:
    void Changed();

private:
    void Follow(QWindow* window);
    void Measure();
    int Top() const { return m_margins.top(); }
    int Bottom() const { return m_margins.bottom(); }
    int Left() const { return m_margins.left(); }
    int Right() const { return m_margins.right(); }
    qreal Keyboard() const { return m_keyboard; }

    QPointer<QWindow> m_window;
    QMargins m_margins;
    qreal m_keyboard = 0;
};

}  // namespace zorna

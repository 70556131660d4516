#pragma once

#include <QObject>
#include <QQmlEngine>

namespace zorna {

/// Tells when its buttons have been pressed in a secret order. Each button says its own number.
class ButtonSequenceDetector : public QObject {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QList<int> unlockSequence MEMBER m_unlockSequence)
    Q_PROPERTY(bool isUnlocked MEMBER m_isUnlocked)

public:
    using QObject::QObject;

    Q_INVOKABLE void ButtonClicked(int sequence);

signals:
    void Unlocked();

private:
    QList<int> m_unlockSequence;
    QList<int> m_clickedButtonSequence;
    bool m_isUnlocked = false;
};

}  // namespace zorna

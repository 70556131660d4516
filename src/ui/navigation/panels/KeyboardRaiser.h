#pragma once

#include <QPointer>
#include <QQuickItem>

namespace zorna {

/// Tells how far the item around it has to rise so that the line that the player types stands above the keyboard on the
/// screen. It works only while it is enabled.
class KeyboardRaiser : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(qreal lift READ Lift NOTIFY LiftChanged)
    /// How much the keyboard covers of the window's lower end.
    Q_PROPERTY(qreal keyboard READ Keyboard WRITE SetKeyboard REQUIRED)
    /// The place of an item that moves by itself. Whenever it changes, the field is measured again.
    Q_PROPERTY(qreal place READ Place WRITE SetPlace)

public:
    explicit KeyboardRaiser(QQuickItem* parent = nullptr);

    qreal Lift() const { return m_lift; }

signals:
    void LiftChanged();

protected:
    void itemChange(ItemChange change, const ItemChangeData& data) override;

private:
    void Measure();
    qreal NeededLift() const;
    qreal Keyboard() const { return m_keyboard; }
    void SetKeyboard(qreal keyboard);
    qreal Place() const { return m_place; }
    void SetPlace(qreal place);

    QPointer<QQuickWindow> m_window;
    QRectF m_line;
    qreal m_keyboard = 0;
    qreal m_place = 0;
    qreal m_lift = 0;
};

}  // namespace zorna

#pragma once

#include <QPointer>
#include <QQuickItem>

namespace zorna {

class PanelControl;

/// Turns the device's back key, on a desktop the escape key, into a step back. It stands inside the scene's panel
/// control. While it is disabled, the back key does nothing.
class BackButtonHandler : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT

protected:
    void componentComplete() override;
    void itemChange(ItemChange change, const ItemChangeData& data) override;
    bool eventFilter(QObject* watched, QEvent* event) override;

private:
    void Watch(QQuickWindow* window);

    PanelControl* m_panelControl = nullptr;
    QPointer<QQuickWindow> m_window;
};

}  // namespace zorna

#pragma once

#include <private/qinputmethod_p.h>
#include <qpa/qplatforminputcontext.h>
#include <QGuiApplication>

namespace zorna {

/// A keyboard on the screen.
class SoftKeyboard : public QPlatformInputContext {
public:
    explicit SoftKeyboard(QRectF place = {})
        : m_place(place) {
        Method().testContext = this;
    }
    ~SoftKeyboard() override { Method().testContext = nullptr; }
    void Show(bool isShown) {
        m_isShown = isShown;
        emitInputPanelVisibleChanged();
    }
    void showInputPanel() override { Show(true); }
    void hideInputPanel() override { Show(false); }
    bool isInputPanelVisible() const override { return m_isShown; }
    QRectF keyboardRect() const override { return m_place; }

private:
    static QInputMethodPrivate& Method() { return *QInputMethodPrivate::get(QGuiApplication::inputMethod()); }
    QRectF m_place;
    bool m_isShown = false;
};

}  // namespace zorna

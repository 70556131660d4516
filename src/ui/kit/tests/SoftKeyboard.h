#pragma once

#include <private/qinputmethod_p.h>
#include <qpa/qplatforminputcontext.h>
#include <QGuiApplication>
#include <QInputMethodEvent>

namespace zorna {

/// Sends the editor a word that is being composed, and what has been composed before.
inline void Compose(const QString& composing, const QString& composed = {}) {
    QInputMethodEvent event(composing, {});
    event.setCommitString(composed);
    QCoreApplication::sendEvent(QGuiApplication::focusObject(), &event);
}

/// A keyboard on the screen, which composes words.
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
    void MoveTo(QRectF place) {
        m_place = place;
        emitKeyboardRectChanged();
    }
    void Type(const QString& word) {
        m_word = word;
        Compose(word);
    }
    void commit() override {
        if (!m_word.isEmpty()) {
            Compose({}, std::exchange(m_word, {}));
        }
    }
    void showInputPanel() override { Show(true); }
    void hideInputPanel() override { Show(false); }
    bool isInputPanelVisible() const override { return m_isShown; }
    QRectF keyboardRect() const override { return m_place; }

private:
    static QInputMethodPrivate& Method() { return *QInputMethodPrivate::get(QGuiApplication::inputMethod()); }
    QRectF m_place;
    QString m_word;
    bool m_isShown = false;
};

}  // namespace zorna

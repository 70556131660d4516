#pragma once

#include <QPointer>
#include <functional>

#include "core/streams/Subject.h"
#include "core/time/Clock.h"
#include "ui/kit/components/Component.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

enum class ToolTipType;

/// A short notice that leaves by itself. `Toast.qml` is its look.
class ToolTipSimple : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* content MEMBER m_localizedContent)
    /// The type of the notice: information, warning or error, as a number from 0.
    Q_PROPERTY(int type READ Type NOTIFY Changed)
    Q_PROPERTY(bool isActive READ IsActive NOTIFY Changed)
    /// The frame of the dialog in front, if any.
    Q_PROPERTY(QQuickItem* dialog READ Dialog NOTIFY Changed)

public:
    void SetContentFromLocaKey(const Localizable& text);
    /// Lets screen readers say a text that is not shown.
    void Say(const Localizable& text);
    /// Shows a toast in place of the one that is up. `onShown` runs when the new one has had its time.
    void Show(ToolTipType type, std::function<void()> onShown, Milliseconds timeBeforeHide);

    /// Ends a toast that has nothing more to say.
    void End() { Hide({}); }

    int Type() const { return static_cast<int>(m_type); }
    bool IsActive() const { return m_isActive; }
    bool CanShow() const { return IsEnabledInHierarchy() && !m_isActive; }
    /// Tells each time that a toast could be shown: the view came into sight, or the last toast has left, in whatever
    /// way.
    Observable<Unit> OnIdle() const { return m_onIdle; }

protected:
    void OnCreated() override;
    void OnEnabled() override { m_onIdle.OnNext({}); }
    void OnDisabled() override { Hide({}); }

private:
    QQuickItem* Dialog() const { return m_dialog; }
    void FindDialog();
    /// Keeps the toast up for this time, and once more if the player was not in the app at its end.
    void Stay(std::function<void()> onShown, Milliseconds time);
    void Hide(const std::function<void()>& onShown);
    void SetActive(bool isActive);

    LocalizedTextField* m_localizedContent = nullptr;
    ToolTipType m_type{};
    QPointer<QQuickItem> m_dialog;
    Subscription m_display;
    Subject<Unit> m_onIdle;
    bool m_isActive = false;
};

}  // namespace zorna

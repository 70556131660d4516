#pragma once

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
    /// Information, warning or error, as a number from 0.
    Q_PROPERTY(int type READ Type NOTIFY Changed)
    Q_PROPERTY(bool isActive READ IsActive NOTIFY Changed)
    /// Where it stands: as low as it can without covering what is pressed or looked for, and never below this.
    Q_PROPERTY(qreal place READ Place NOTIFY Changed)
    Q_PROPERTY(qreal lowestPlace MEMBER m_lowestPlace)
    /// On a screen that is full of buttons it goes between those of the header.
    Q_PROPERTY(bool isNarrow READ IsNarrow NOTIFY Changed)

public:
    using Component::Component;

    void SetContentFromLocaKey(const Localizable& text);
    /// Takes the place of the toast that is up. `onShown` runs when this one has had its time.
    void Show(ToolTipType type, std::function<void()> onShown, Milliseconds timeBeforeHide);

    int Type() const { return static_cast<int>(m_type); }
    bool IsActive() const { return m_isActive; }
    bool CanShow() const { return IsEnabledInHierarchy() && !m_isActive; }
    /// Each time it could show a toast: it came into sight, or the last one has left, in whatever way.
    Observable<Unit> OnIdle() const { return m_onIdle; }

signals:
    void Changed();

protected:
    void OnEnabled() override { m_onIdle.OnNext({}); }
    void OnDisabled() override { Hide({}); }

private:
    void Hide(const std::function<void()>& onShown);
    void SetActive(bool isActive);
    qreal Place() const { return m_place; }
    bool IsNarrow() const { return m_isNarrow; }
    void FindPlace();
    /// The screen can change under a toast.
    void StayClear();

    LocalizedTextField* m_localizedContent = nullptr;
    ToolTipType m_type{};
    Subscription m_display;
    Subject<Unit> m_onIdle;
    qreal m_lowestPlace = 0;
    qreal m_place = 0;
    /// What it takes from the player there.
    int m_covered = 0;
    Subscription m_settling;
    Subscription m_watch;
    bool m_isNarrow = false;
    bool m_isActive = false;
};

}  // namespace zorna

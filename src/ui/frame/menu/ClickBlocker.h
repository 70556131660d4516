#pragma once

#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/components/FocusFence.h"

namespace zorna {

/// Covers what is behind an open menu. A press on it closes the menu.
class ClickBlocker : public Pressable {
    Q_OBJECT
    QML_ELEMENT

public:
    /// Keeps the keyboard's focus in the menu that stands inside.
    FocusFence& Focus() { return m_focus; }
    Observable<Unit> OnCloseAction() const { return m_onCloseAction; }

protected:
    void OnButtonClicked() override;

private:
    Subject<Unit> m_onCloseAction;
    FocusFence m_focus{*this};
};

}  // namespace zorna

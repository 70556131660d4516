#pragma once

#include "ui/kit/buttons/Pressable.h"

namespace zorna {

/// Covers what is behind an open menu. A press on it closes the menu.
class ClickBlocker : public Pressable {
    Q_OBJECT
    QML_ELEMENT

public:
    using Pressable::Pressable;
    Observable<Unit> OnCloseAction() const { return m_onCloseAction; }

protected:
    void OnButtonClicked() override;

private:
    Subject<Unit> m_onCloseAction;
};

}  // namespace zorna

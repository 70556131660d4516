#pragma once

#include "ui/kit/buttons/Pressable.h"

namespace zorna {

/// A button that also tells of presses while it is locked, so that the screen can say why.
class TooltipButton : public Pressable {
    Q_OBJECT
    QML_ELEMENT

public:
    using Pressable::Pressable;

    Observable<Unit> OnNonInteractableClick() const { return m_nonInteractableClicks; }

signals:
    void NonInteractableClicked();

protected:
    void OnRefused() override;

private:
    Subject<Unit> m_nonInteractableClicks;
};

}  // namespace zorna

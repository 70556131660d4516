#pragma once

#include "ui/navigation/modals/GenericYesNoModal.h"

namespace zorna {

class MaxAmountInput;

/// Asks how many missiles are to be destroyed, so that their silo has room again.
class DestroyMissilesModal : public BaseModalWindow<DestroyMissilesModal, GenericYesNoModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::MaxAmountInput* interceptors MEMBER m_interceptors)
    Q_PROPERTY(zorna::MaxAmountInput* interplanetary MEMBER m_interplanetary)

public:
    using BaseModalWindow::Show;
    /// Opens the dialog for a silo of this level that holds `currAbm` interceptors and `currIpm` interplanetary
    /// missiles.
    void Show(Clicked onYesClicked, std::int64_t currAbm, std::int64_t currIpm, std::int64_t level);
    // The chosen amounts, from 0 to what is there
    std::int64_t SelectedABM() const;
    std::int64_t SelectedIPM() const;

protected:
    void OnCreated() override;

private:
    MaxAmountInput* m_interceptors = nullptr;
    MaxAmountInput* m_interplanetary = nullptr;
};

}  // namespace zorna

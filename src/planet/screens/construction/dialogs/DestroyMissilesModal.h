#pragma once

#include "ui/navigation/modals/BaseModalWindow.h"
#include "ui/navigation/modals/IModal.h"

namespace zorna {

class ButtonSimple;
class MaxAmountInput;

/// Asks how many missiles are to be destroyed, so that their silo has room again.
class DestroyMissilesModal : public BaseModalWindow<DestroyMissilesModal>, public IModal {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* contentText MEMBER m_contentText)
    Q_PROPERTY(zorna::MaxAmountInput* interceptors MEMBER m_interceptors)
    Q_PROPERTY(zorna::MaxAmountInput* interplanetary MEMBER m_interplanetary)
    Q_PROPERTY(zorna::ButtonSimple* yesButton MEMBER m_yesButton)
    Q_PROPERTY(zorna::ButtonSimple* noButton MEMBER m_noButton)

public:
    using BaseModalWindow::BaseModalWindow;

    /// `currAbm` and `currIpm` are there, in a silo of that level.
    void Show(Clicked onYesClicked, std::int64_t currAbm, std::int64_t currIpm, std::int64_t level);
    // From 0 to what is there
    std::int64_t SelectedABM() const;
    std::int64_t SelectedIPM() const;

    /// The text is always the same.
    DestroyMissilesModal& SetContentLocaKey(const std::string&, const TextParameters& = {}) override { return *this; }
    DestroyMissilesModal& SetCloseButtonLoca(const std::string&, const TextParameters& = {}) override { return *this; }
    using BaseModalWindow::Show;
    void Show(Clicked onYesClicked) override;
    void SetBusy() override;

protected:
    void OnCreated() override;

private:
    LocalizedTextField* m_contentText = nullptr;
    MaxAmountInput* m_interceptors = nullptr;
    MaxAmountInput* m_interplanetary = nullptr;
    ButtonSimple* m_yesButton = nullptr;
    ButtonSimple* m_noButton = nullptr;
    Clicked m_onYesClicked;
};

}  // namespace zorna

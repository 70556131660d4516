#pragma once

#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

template <class T>
class Task;

/// A message with one button. When the background may not close it, its button is the only way on, and a step back
/// presses it.
class BackModalWindow : public ModalWindow, public IModal {
    Q_OBJECT
    Q_PROPERTY(zorna::LocalizedTextField* messageText MEMBER m_messageText)
    Q_PROPERTY(zorna::ButtonSimple* closeOrReturnButton MEMBER m_closeOrReturnButton)

public:
    using ClickedAsync = std::function<Task<void>(ButtonSimple&, IModal&)>;

    BackModalWindow& SetContentLocaKey(const std::string& locaKey, const TextParameters& parameters = {}) override;
    BackModalWindow& SetCloseButtonLoca(const std::string& locaKey, const TextParameters& parameters = {}) override;
    /// Chooses whether the frame has its own close button as well.
    BackModalWindow& SetDefaultCloseButtonActive(bool isActive);

    using ModalWindow::Show;
    /// Shows the message. A press runs the callback and then closes the modal.
    void Show(Clicked onCloseOrReturnClicked) override;
    void Close() override { ModalWindow::Close(); }
    /// Shows the message. The callback has to close the modal itself.
    void ShowAsync(ClickedAsync onCloseOrReturnClicked);
    void SetBusy() override;

    bool NeedsAnswer() const override { return !CloseOnBackground(); }
    void StepBack() override;

protected:
    void OnBaseCreated() override;

private:
    Task<void> OnCloseClicked();

    LocalizedTextField* m_messageText = nullptr;
    ButtonSimple* m_closeOrReturnButton = nullptr;
    Clicked m_onCloseOrReturnClicked;
    ClickedAsync m_onCloseOrReturnClickedAsync;
};

class GenericBackModal : public BaseModalWindow<GenericBackModal, BackModalWindow> {
    Q_OBJECT
    QML_ELEMENT
};

}  // namespace zorna

#include "ui/navigation/modals/GenericBackModal.h"

#include "core/logging/CrashHandler.h"
#include "core/tasks/TaskExtensions.h"

namespace zorna {

void BackModalWindow::OnBaseCreated() {
    ModalWindow::OnBaseCreated();
    m_closeOrReturnButton->OnClickAsObservable()
        .Subscribe([this](Unit) { FireAndForget(OnCloseClicked()); })
        .AddTo(Lasting());
}

BackModalWindow& BackModalWindow::SetContentLocaKey(const std::string& locaKey, const TextParameters& parameters) {
    m_messageText->Localize({locaKey, parameters});
    return *this;
}

BackModalWindow& BackModalWindow::SetCloseButtonLoca(const std::string& locaKey, const TextParameters& parameters) {
    m_closeOrReturnButton->Localize({locaKey, parameters});
    return *this;
}

BackModalWindow& BackModalWindow::SetDefaultCloseButtonActive(bool isActive) {
    Frame()->SetShowCloseButton(isActive);
    return *this;
}

void BackModalWindow::Show(Clicked onCloseOrReturnClicked) {
    m_onCloseOrReturnClicked = std::move(onCloseOrReturnClicked);
    Show();
}

void BackModalWindow::ShowAsync(ClickedAsync onCloseOrReturnClicked) {
    m_onCloseOrReturnClickedAsync = std::move(onCloseOrReturnClicked);
    Show();
}

void BackModalWindow::SetBusy() {
    m_closeOrReturnButton->SetBusy();
    ShowBusy();
}

void BackModalWindow::StepBack() {
    if (NeedsAnswer()) {
        m_closeOrReturnButton->Click();
    } else {
        Close();
    }
}

Task<void> BackModalWindow::OnCloseClicked() {
    if (!IsVisible()) {
        co_return;
    }
    const auto answerLater = m_onCloseOrReturnClickedAsync;
    try {
        if (m_onCloseOrReturnClicked) {
            m_onCloseOrReturnClicked(*m_closeOrReturnButton, *this);
        }
        if (answerLater) {
            co_await answerLater(*m_closeOrReturnButton, *this);
        }
    } catch (...) {
        CrashHandler::CaptureException(std::current_exception());
        co_return;
    }
    if (!answerLater) {
        Close();
    }
}

}  // namespace zorna

#include "moc_GenericBackModal.cpp"

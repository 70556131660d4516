#include "ui/navigation/notices/connection/NoInternetModal.h"

#include "shell/connectivity/INetworkProvider.h"

namespace zorna {

NoInternetModal& NoInternetModal::SetContentLocaKey(const std::string& key, const TextParameters& parameters) {
    m_text->Localize({key, parameters});
    return *this;
}

void NoInternetModal::OnCreated() {
    m_continueButton->OnClickAsObservable().Subscribe([this](Unit) { Close(); }).AddTo(Lasting());
    m_button->OnClickAsObservable().Subscribe([this](Unit) { CheckForNetwork(); }).AddTo(Lasting());
}

void NoInternetModal::CheckForNetwork() {
    m_button->SetBusy();
    const auto reset = [button = QPointer(m_button)] {
        if (button != nullptr) {
            button->ResetButton();
        }
    };
    if (WaitForConnection()) {
        m_networkProvider->WaitForConnection(reset);
    } else {
        m_networkProvider->CheckNow(reset);
    }
}

}  // namespace zorna

#include "moc_NoInternetModal.cpp"

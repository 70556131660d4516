#include "ui/navigation/notices/connection/OfflineNotice.h"

#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void OfflineNotice::Show() {
    if (m_modal != nullptr && m_modal->IsVisible()) {
        return;
    }
    m_modal = m_modalFactory.Create<NoInternetModal>(false);
    if (m_modal != nullptr) {
        m_toasts.TakeBack({"CLIENT_CONNECTION_ERROR"});
        m_modal->SetContentLocaKey("NetworkError.Text_NetworkInfo").Show();
    }
}

void OfflineNotice::Close() {
    if (m_modal != nullptr) {
        m_modal->Close();
    }
}

void OfflineNotice::Tell(const Localizable& text) {
    if (m_modal != nullptr) {
        m_modal->SetContentLocaKey(text.Key, text.Parameters);
    }
}

void OfflineNotice::SetWaiting(bool isWaiting) {
    if (m_modal != nullptr) {
        m_modal->SetWaitForConnection(isWaiting);
    }
}

}  // namespace zorna

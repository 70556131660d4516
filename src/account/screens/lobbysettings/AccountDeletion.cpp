#include "account/screens/lobbysettings/AccountDeletion.h"

#include "account/lobby/VadApiServiceProvider.h"
#include "account/models/UserModel.h"
#include "api/requests/AnswerOf.h"
#include "core/streams/FirstOrNone.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void AccountDeletion::OnCreated() {
    m_user->UserId()
        .Subscribe([this](const auto&) {
            m_email->ResetValue();
            m_deleteButton->SetInteractable(true);
        })
        .AddTo(m_lifetime);
}

void AccountDeletion::OnDeleteClicked() {
    if (auto* question = m_modals->Create<GenericYesNoModal>(false)) {
        question->SetDestructive();
        question->SetContentLocaKey("LOCA_ACCOUNT_DELETE_APPROVAL").Ask([this] { return RequestDeletion(); });
    }
}

Observable<Unit> AccountDeletion::RequestDeletion() {
    const Subject<Unit> ended;
    FirstOrNone(AnswerOf(m_api->DeleteAccountRequestAsync(m_email->GetValue(), {}, {})))
        .Subscribe([this, ended](const std::optional<std::shared_ptr<ApiResponse>>& answer) {
            ended.OnCompleted();
            if (answer && (*answer)->Succeeded()) {
                m_toasts->ShowInfoForKey("LOCA_ACCOUNT_DELETE_CONFIRMATION");
                m_email->ResetValue();
                m_deleteButton->SetInteractable(false);
            } else if (m_user->IsSignedIn()) {
                const bool isLost = answer && IsLost(**answer);
                m_toasts->ShowErrorForKey(isLost ? "CLIENT_ANSWER_LOST" : "LOCA_UNKNOWN_ERROR");
            }
        })
        .AddTo(m_lifetime);
    return ended;
}

}  // namespace zorna

#include "moc_AccountDeletion.cpp"

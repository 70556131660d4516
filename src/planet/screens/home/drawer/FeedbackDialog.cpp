#include "planet/screens/home/drawer/FeedbackDialog.h"

#include "account/controllers/GameController.h"
#include "core/time/ServerDateTime.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/navigation/modals/GenericInputTextModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

constexpr std::chrono::minutes kCooldown(1);
constexpr int kShortest = 10;
constexpr int kLongest = 5000;

}  // namespace

void FeedbackDialog::Show() {
    auto* modal = m_modals.Create<GenericInputTextModal>(true);
    if (modal == nullptr) {
        return;
    }
    modal->SetContentLocaKey("Feedback.Modal.InputDescription")
        .SetHeaderText("General.Feedback")
        .SetYesButtonText("General.Send")
        .SetNoButtonText("Generic.Cancel")
        .ObserveInputLength(kShortest, kLongest);
    modal->NoButton().OnClickAsObservable().Subscribe([modal](Unit) { modal->Close(); }).WhileEnabled(modal);
    modal->YesButton().OnClickAsObservable().Subscribe([this, modal](Unit) { Send(*modal); }).WhileEnabled(modal);
    modal->Show();
}

void FeedbackDialog::Send(GenericInputTextModal& modal) {
    if (m_lastFeedbackTime && *m_lastFeedbackTime + kCooldown >= ServerDateTime::UtcNow()) {
        m_toasts.ShowInfo({"Feedback.AlreadySent", {std::int64_t(kCooldown.count())}});
        return;
    }
    const auto show = [this, open = QPointer(&modal)](const SuccessOrError<>& result) {
        if (!result.IsSuccess()) {
            m_toasts.ShowError(result);
            return;
        }
        m_lastFeedbackTime = ServerDateTime::UtcNow();
        m_toasts.ShowInfo({"LOCA_FEEDBACK_SENT"});
        if (open != nullptr) {
            open->Close();
        }
    };
    BusyUntil(modal, m_game.SubmitFeedback(modal.Text(), "General"), show).AddTo(m_lifetime);
}

}  // namespace zorna

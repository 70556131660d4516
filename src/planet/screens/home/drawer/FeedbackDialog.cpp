#include "planet/screens/home/drawer/FeedbackDialog.h"

#include "account/controllers/GameController.h"
#include "core/time/ServerDateTime.h"
#include "player/models/TextDrafts.h"
#include "ui/navigation/modals/GenericInputTextModal.h"
#include "ui/navigation/modals/ModalFactory.h"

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
        .ObserveInputLength(kShortest, kLongest)
        .KeepIn(m_drafts, "Feedback")
        .Ask([this](const std::string& text) { return Send(text); });
}

Observable<Unit> FeedbackDialog::Send(const std::string& text) {
    if (m_lastFeedbackTime && *m_lastFeedbackTime + kCooldown >= ServerDateTime::UtcNow()) {
        m_toasts.ShowInfo({"Feedback.AlreadySent", {std::int64_t(kCooldown.count())}});
        return {};
    }
    return Tell(m_game.SubmitFeedback(text, "General"), [this](const auto&) {
        m_lastFeedbackTime = ServerDateTime::UtcNow();
        m_toasts.ShowInfo({"LOCA_FEEDBACK_SENT"});
    });
}

}  // namespace zorna

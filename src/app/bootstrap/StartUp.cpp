#include "app/bootstrap/StartUp.h"

#include "core/logging/CrashHandler.h"
#include "core/logging/Log.h"
#include "introduction/screens/firstlogin/IntroSelectionModal.h"
#include "shell/lifecycle/GameManager.h"
#include "ui/navigation/modals/GenericBackModal.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/notices/SignOutNotice.h"

namespace zorna::StartUp {
namespace {

/// A newcomer's introduction comes while the game still loads, and asks questions of its own.
bool IsIntroduction(const ModalWindow& modal) {
    return qobject_cast<const IntroSelectionModal*>(&modal) != nullptr ||
           qobject_cast<const GenericYesNoModal*>(&modal) != nullptr;
}

}  // namespace

Task<SuccessOrError<>> ResultOf(Task<SuccessOrError<>> step, std::stop_token token) {
    SuccessOrError<> result = General::Error();
    try {
        result = co_await step;
    } catch (const OperationCancelled&) {
        throw;
    } catch (...) {
        LogException(std::current_exception());
    }
    ThrowIfCancelled(token);
    co_return result;
}

void ShowFailure(ModalFactory& modalFactory, GameManager& gameManager, Localizable message) {
    ModalWindow* shown = modalFactory.CurrentModal();
    if (shown != nullptr && !IsIntroduction(*shown) && !modalFactory.IsAnyOfTypeShown<GenericBackModal>()) {
        // This dialog says already what is wrong, but knows nothing of the start-up, which ends when it is closed.
        shown->OnHiding().SubscribeOnce([&gameManager](Unit) { gameManager.SignOutOfGame(); }).UntilItEnds();
        return;
    }
    SignOutNotice{"StartUp.Failed", std::move(message)}.Show(modalFactory, gameManager);
}

void ShowFailure(
    ModalFactory& modalFactory, GameManager& gameManager, const std::string& bootstrapper, const std::string& code) {
    CrashHandler::CaptureMessage("[" + bootstrapper + "] " + code);
    ShowFailure(modalFactory, gameManager, {"Generic.InternalErrorWithErrorCode", {code}});
}

}  // namespace zorna::StartUp

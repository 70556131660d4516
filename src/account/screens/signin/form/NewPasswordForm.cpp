#include "account/screens/signin/form/NewPasswordForm.h"

#include "account/lobby/VadApiServiceProvider.h"
#include "account/screens/signin/form/EnteredForms.h"
#include "account/screens/signin/form/Failures.h"
#include "account/signin/AuthType.h"
#include "account/signin/AuthenticationController.h"
#include "api/requests/AnswerOf.h"
#include "ui/inputs/fields/PlainInput.h"

namespace zorna {

void NewPasswordForm::SetPassword(const std::string& email, const std::string& code, std::function<void()> onDone) {
    const std::string password = Input().GetValue();
    const auto look = [this, email, password, onDone](const std::string& refusal) {
        const Credentials credentials{.Email = email, .Password = password, .Type = AuthType::Wendmark};
        Await([this, credentials] { return m_authentication->SignIn(credentials); },
            [=, this](const SuccessOrError<>& result) {
                if (result.IsSuccess() || HasType(result.Error(), "OTP_REQUIRED")) {
                    onDone();
                } else {
                    ShowRefusal(password, refusal);
                }
            });
    };
    const auto change = [=, this] {
        m_unanswered.Send(password);
        Forms().SentCode = code;
        return AnswerOf(Api().ChangePasswordAsync(email, code, password, {}, {}));
    };
    Await(change, [=, this](const std::shared_ptr<ApiResponse>& answer) {
        const bool mayBeSet = m_unanswered.Settle(password, *answer);
        Forms().SentCode.clear();
        if (answer->Code() == 204) {
            onDone();
        } else if (mayBeSet) {
            look(ReasonOfNewPassword(*answer));
        } else {
            ShowRefusal(password, ReasonOfNewPassword(*answer));
        }
    });
}

}  // namespace zorna

#include "moc_NewPasswordForm.cpp"

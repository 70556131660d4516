#include "account/screens/signin/signup/SignUp.h"

#include "account/controllers/UserController.h"
#include "account/lobby/VadApiServiceProvider.h"
#include "account/screens/signin/form/Failures.h"
#include "account/signin/AuthType.h"
#include "account/signin/AuthenticationController.h"
#include "api/requests/AnswerOf.h"
#include "api/requests/JsonBodies.h"
#include "core/enums/panels/LobbyPanels.h"
#include "core/formatting/Culture.h"
#include "core/logging/CrashHandler.h"
#include "ui/inputs/fields/InputExtensions.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/kit/spoken/SpokenLabel.h"
#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/motion/CameraShake.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void SignUp::OnEnabled() {
    m_password->SetValue("");
    m_email->ResetError();
    m_password->ResetError();
    MarkPassword(false);
    m_password->Field()
        ->OnValueChanged()
        .Subscribe([this](const QString&) {
            if (IsStrongPassword(m_password->GetValue())) {
                MarkPassword(false);
            }
        })
        .WhileEnabled(this);
}

void SignUp::MarkPassword(bool isWeak) {
    m_isPasswordWeak = isWeak;
    emit IsPasswordWeakChanged();
}

bool SignUp::Validate() {
    MarkPassword(false);
    if (!InputExtensions::Validate({{m_email, FormField::kAnyEmail}, {m_email, FormField::kEmail}})) {
        return false;
    }
    MarkPassword(!IsStrongPassword(m_password->GetValue()));
    if (m_isPasswordWeak) {
        m_passwordInfo->ShakeDefault();
        SayAtOnce(*m_passwordRule);
    }
    return !m_isPasswordWeak;
}

void SignUp::Submit() {
    m_email->ResetError();
    m_password->ResetError();
    if (!Validate()) {
        return;
    }
    const Credentials credentials{
        .Email = m_email->GetValue(), .Password = m_password->GetValue(), .Type = AuthType::Wendmark};
    m_authentication->Credentials = credentials;
    const JsonObject account{
        {"email", credentials.Email}, {"password", credentials.Password}, {"locale", Culture::Current()}};
    const auto create = [this, account, email = credentials.Email] {
        m_unanswered.Send(email);
        return AnswerOf(m_api->CreateWendmarkAccountAsync(account, {}, {}));
    };
    Await(create, [this, credentials](const std::shared_ptr<ApiResponse>& answer) {
        const bool mayBeMade = m_unanswered.Settle(credentials.Email, *answer);
        m_authentication->Credentials = {};
        if (answer->Code() == 204) {
            SignInWith(credentials);
        } else {
            ShowRefusal(answer, credentials, mayBeMade);
        }
    });
}

void SignUp::SignInWith(const Credentials& credentials) {
    const auto signIn = [this, credentials] { return m_authentication->SignIn(credentials); };
    Await(signIn, [this, credentials](const SuccessOrError<>& result) {
        if (result.IsSuccess()) {
            EnterAsUser(
                *m_users, [this, credentials](const General::Error& error) { ShowFailure(error, credentials); });
        } else if (HasType(result.Error(), "OTP_REQUIRED")) {
            m_authentication->Credentials = credentials;
            Panels().GoTo(WendmarkSignIn_TwoFactorAuth);
        } else {
            ShowFailure(result.Error(), credentials);
        }
    });
}

void SignUp::ShowRefusal(const std::shared_ptr<ApiResponse>& answer, const Credentials& credentials, bool mayBeMade) {
    const auto& error = answer->GetApiError();
    const bool hasReason = answer->Code() != 500 && error;
    if (hasReason && error->Has("USER_EXISTS") && mayBeMade) {
        SignInWith(credentials);
    } else if (hasReason && error->Has("USER_EXISTS")) {
        OfferSignIn(credentials);
    } else if (hasReason && error->Has("USER_CREATION_FAILED")) {
        m_password->SetError("SignUp.AccountCreationError");
    } else if (hasReason && error->Has("INPUT_VALIDATION_FAILURE")) {
        m_password->SetError("SignUp.InputValidationError");
    } else {
        ShowInternalError(std::to_string(answer->Code()));
    }
}

void SignUp::ShowFailure(const General::Error& error, const Credentials& credentials) {
    if (HasType(error, "USER_EXISTS") || HasType(error, "INVALID_CREDENTIALS")) {
        OfferSignIn(credentials);
    } else if (HasType(error, "INPUT_VALIDATION_FAILURE")) {
        m_password->SetError("SignUp.InputValidationError");
    } else {
        ShowInternalError(error.Message());
    }
}

void SignUp::OfferSignIn(const Credentials& credentials) {
    m_authentication->Credentials = credentials;
    m_toolTips->ShowInfoForKey("SignUp.UserExistsError");
    Panels().GoTo(WendmarkSignIn_SignIn);
}

void SignUp::ShowInternalError(const std::string& reason) {
    CrashHandler::CaptureMessage("Failed to register Wendmark Account. Code: " + reason);
    m_password->SetError("SignUp.InternalError");
}

}  // namespace zorna

#include "moc_SignUp.cpp"

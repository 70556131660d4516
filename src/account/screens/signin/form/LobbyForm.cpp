#include "account/screens/signin/form/LobbyForm.h"

#include "account/lobby/VadApiServiceProvider.h"
#include "account/screens/signin/form/EnteredForms.h"
#include "api/requests/AnswerOf.h"
#include "core/results/IErrorToast.h"
#include "ui/inputs/fields/InputExtensions.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void LobbyForm::OnBaseEnabled() {
    FormPanel::OnBaseEnabled();
    m_input->Reset();
}

void LobbyForm::Send(const std::function<ApiTask()>& request, std::function<void()> onDone) {
    Send(request, std::move(onDone), [](const ApiResponse& answer) { return answer.ResolveError(); });
}

void LobbyForm::Send(const std::function<ApiTask()>& request, std::function<void()> onDone,
    std::function<std::string(const ApiResponse&)> onRefused) {
    Await([request] { return AnswerOf(request()); },
        [this, sent = m_input->GetValue(), onDone = std::move(onDone), onRefused = std::move(onRefused)](
            const std::shared_ptr<ApiResponse>& answer) {
            if (answer->Code() == 204) {
                onDone();
                return;
            }
            const std::string reason = onRefused(*answer);
            if (!reason.empty()) {
                ShowRefusal(sent, reason);
            }
        });
}

void LobbyForm::GoOnWith(const std::string& sent, PanelEnum next) {
    if (m_input->GetValue() == sent) {
        Panels().GoTo(next);
    }
}

void LobbyForm::CheckCode(const std::string& email, const std::string& code, PanelEnum next) {
    const auto goOn = [this, next] { Panels().GoTo(next); };
    Send([=, this] { return Api().ValidatePasswordForgottenCodeAsync(email, code, {}, {}); }, goOn,
        [=, this](const ApiResponse& answer) {
            if (Forms().SentCode != code) {
                return ReasonOfCode(answer);
            }
            goOn();
            return std::string();
        });
}

std::string LobbyForm::ReasonOfCode(const ApiResponse& refusal) const { return refusal.ResolveError(); }

void LobbyForm::ShowRefusal(const std::string& sent, const std::string& reason) const {
    if (!m_input->ShowRefusal(sent, {reason})) {
        IErrorToast::TellError({reason});
    }
}

bool LobbyForm::IsValid(const PropertySetting& setting) const {
    m_input->ResetError();
    return InputExtensions::Validate({{m_input, setting}});
}

}  // namespace zorna

#include "moc_LobbyForm.cpp"

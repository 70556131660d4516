#pragma once

#include "account/screens/signin/form/FormPanel.h"
#include "api/transport/IAsyncClient.h"
#include "core/values/PropertySetting.h"

namespace zorna {

class PlainInput;
class VadApiServiceProvider;
struct EnteredForms;

/// A form that sends one input to the lobby, maybe with what was typed on the screens before. It begins empty.
class LobbyForm : public FormPanel {
    Q_OBJECT
    Q_PROPERTY(zorna::PlainInput* input MEMBER m_input)

protected:
    void OnBaseEnabled() override;

    /// Goes on when the lobby agrees, else shows why not. `onDone` runs before the next screen opens.
    void Send(const std::function<ApiTask()>& request, std::function<void()> onDone);
    /// `onRefused` gives what the player reads, or nothing when it has dealt with the answer.
    void Send(const std::function<ApiTask()>& request, std::function<void()> onDone,
        std::function<std::string(const ApiResponse&)> onRefused);
    /// Opens a screen that goes on with what was sent, unless the player has corrected that meanwhile.
    void GoOnWith(const std::string& sent, PanelEnum next);
    /// Goes on to the new password when the code from the mail is valid, or may have been used for it already.
    void CheckCode(const std::string& email, const std::string& code, PanelEnum next);
    /// What the player reads when the lobby refuses the code.
    virtual std::string ReasonOfCode(const ApiResponse& refusal) const;
    /// The player reads below `sent` why it was refused, or in a toast once he has typed another text.
    void ShowRefusal(const std::string& sent, const std::string& reason) const;
    /// Whether the input fits. Takes the last error away.
    bool IsValid(const PropertySetting& setting) const;

    VadApiServiceProvider& Api() const { return *m_api; }
    EnteredForms& Forms() const { return *m_forms; }
    PlainInput& Input() const { return *m_input; }

private:
    Service<VadApiServiceProvider> m_api{this};
    Service<EnteredForms> m_forms{this};
    PlainInput* m_input = nullptr;
};

}  // namespace zorna

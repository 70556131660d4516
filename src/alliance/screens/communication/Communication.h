#pragma once

#include "alliance/screens/AllianceSection.h"

namespace zorna {

class AllianceController;
class AllianceModel;
class Dropdown;
class PlainInput;
class TextDrafts;
class ToolTipController;
class WaitableButton;

/// Writes to all members of chosen ranks. The text stays until it is sent, also when the app ends.
class Communication : public AllianceSection {
    Q_OBJECT
    QML_NAMED_ELEMENT(CommunicationBase)
    Q_PROPERTY(zorna::Dropdown* recipients MEMBER m_recipients)
    Q_PROPERTY(zorna::PlainInput* text MEMBER m_text)
    Q_PROPERTY(zorna::WaitableButton* sendButton MEMBER m_sendButton)

public:
    Localizable Localization() const override { return {"Alliance.SubPanel.Communication"}; }
    bool IsActivatable() const override;

    Q_INVOKABLE void OnSendClicked();
    /// Leaves the page; the text that was begun is there again the next time.
    Q_INVOKABLE void OnCancelClicked() { ShowFirstSection(); }

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    void FillRecipients();
    void Judge();
    void End();
    void ShowFirstSection();

    Service<AllianceController> m_alliances{this};
    Service<const AllianceModel> m_model{this};
    Service<TextDrafts> m_drafts{this};
    Service<ToolTipController> m_toasts{this};
    Dropdown* m_recipients = nullptr;
    PlainInput* m_text = nullptr;
    WaitableButton* m_sendButton = nullptr;
    Lifetime m_lifetime;
};

}  // namespace zorna

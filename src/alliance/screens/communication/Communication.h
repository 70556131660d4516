#pragma once

#include "alliance/screens/AllianceSection.h"

namespace zorna {

class AllianceController;
class AllianceModel;
class Dropdown;
class PlainInput;
class ToolTipController;
class WaitableButton;

/// Writes to all members of chosen ranks. Each time the page opens it is empty, but for what was refused meanwhile.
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
    Q_INVOKABLE void OnCancelClicked() { Finish(); }

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    void FillRecipients();
    void Judge();
    /// Empties the page and leaves it.
    void Finish();

    Service<AllianceController> m_alliances{this};
    Service<const AllianceModel> m_model{this};
    Service<ToolTipController> m_toasts{this};
    Dropdown* m_recipients = nullptr;
    PlainInput* m_text = nullptr;
    WaitableButton* m_sendButton = nullptr;
    Lifetime m_lifetime;
};

}  // namespace zorna

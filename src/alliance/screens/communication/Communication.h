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

/// Writes to everybody of chosen ranks. What is written stays until it is sent, also when the app ends.
class Communication : public AllianceSection {
    Q_OBJECT
    QML_NAMED_ELEMENT(CommunicationBase)
    Q_PROPERTY(zorna::Dropdown* recipients MEMBER m_recipients)
    Q_PROPERTY(zorna::PlainInput* text MEMBER m_text)
    Q_PROPERTY(zorna::WaitableButton* sendButton MEMBER m_sendButton)

public:
    using AllianceSection::AllianceSection;
    void InjectDependencies(
        AllianceController& alliances, const AllianceModel& model, TextDrafts& drafts, ToolTipController& toasts) {
        m_alliances = &alliances;
        m_model = &model;
        m_drafts = &drafts;
        m_toasts = &toasts;
    }

    Localizable Localization() const override { return {"Alliance.SubPanel.Communication"}; }
    bool IsActivatable() const override;

    Q_INVOKABLE void OnSendClicked();
    /// What is written is there again the next time.
    Q_INVOKABLE void OnCancelClicked() { ShowFirstSection(); }

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    void FillRecipients();
    void Judge();
    void End();
    void ShowFirstSection();

    AllianceController* m_alliances = nullptr;
    const AllianceModel* m_model = nullptr;
    TextDrafts* m_drafts = nullptr;
    ToolTipController* m_toasts = nullptr;
    Dropdown* m_recipients = nullptr;
    PlainInput* m_text = nullptr;
    WaitableButton* m_sendButton = nullptr;
    Lifetime m_lifetime;
};

}  // namespace zorna

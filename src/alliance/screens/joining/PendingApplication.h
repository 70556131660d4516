#pragma once

#include "alliance/screens/AllianceSection.h"

namespace zorna {

class AllianceActions;
class AllianceModel;
class ButtonSimple;
class LocalizedTextField;

/// Waits with the player for an alliance's answer.
class PendingApplication : public AllianceSection {
    Q_OBJECT
    QML_NAMED_ELEMENT(PendingApplicationBase)
    Q_PROPERTY(zorna::LocalizedTextField* text MEMBER m_text)
    Q_PROPERTY(zorna::ButtonSimple* withdrawButton MEMBER m_withdrawButton)

public:
    Localizable Localization() const override { return {"Alliance.SubPanel.PendingApplication"}; }
    bool IsActivatable() const override;

    Q_INVOKABLE void Withdraw();

protected:
    void OnEnabled() override;

private:
    Service<AllianceActions> m_actions{this};
    Service<const AllianceModel> m_model{this};
    LocalizedTextField* m_text = nullptr;
    ButtonSimple* m_withdrawButton = nullptr;
};

}  // namespace zorna

#pragma once

#include "alliance/screens/AllianceSection.h"

namespace zorna {

class AllianceActions;
class AllianceController;
class AllianceModel;

/// Where the alliance is led: its settings, its texts and its ranks.
class Management : public AllianceSection {
    Q_OBJECT
    QML_NAMED_ELEMENT(ManagementBase)
    /// All that can be managed here has been loaded.
    Q_PROPERTY(bool ready MEMBER m_isReady NOTIFY Changed)
    Q_PROPERTY(bool failed MEMBER m_hasFailed NOTIFY Changed)

public:
    Localizable Localization() const override { return {"Alliance.SubPanel.Management"}; }
    bool IsActivatable() const override;

    Q_INVOKABLE void Reload();

protected:
    void OnEnabled() override;

private:
    Service<AllianceController> m_alliances{this};
    Service<const AllianceModel> m_model{this};
    Service<AllianceActions> m_actions{this};
    bool m_isReady = false;
    bool m_hasFailed = false;
};

}  // namespace zorna

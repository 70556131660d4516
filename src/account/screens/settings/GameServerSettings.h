#pragma once

#include <QVariantList>

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class StaticSettingsModel;
class UserModel;
struct StaticSettings;

/// The rules of the universe.
class GameServerSettings : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    /// `ServerSettingEntry`s
    Q_PROPERTY(QVariantList enabledRules MEMBER m_enabledServerSettings NOTIFY Changed)
    /// The rules that this universe does without.
    Q_PROPERTY(QVariantList disabledRules MEMBER m_disabledServerSettings NOTIFY Changed)

public:
    void UpdateHeader(BaseHeader& header) override;

protected:
    void OnEnabled() override;

private:
    void ShowRules(const StaticSettings& settings);

    Service<const StaticSettingsModel> m_staticSettings{this};
    Service<const UserModel> m_users{this};
    QVariantList m_enabledServerSettings;
    QVariantList m_disabledServerSettings;
};

}  // namespace zorna

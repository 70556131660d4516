#pragma once

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

/// What can be set before a game has begun.
class SettingsOverview : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT

public:
    void UpdateHeader(BaseHeader& header) override { header.ShowTitle({"LobbyOverview.SideBar.Setting"}); }

    Q_INVOKABLE void OpenGeneral();
    Q_INVOKABLE void OpenAccountDeletion();
};

}  // namespace zorna

#include "account/screens/settings/SettingsMenu.h"

#include "core/enums/PanelEnum.h"
#include "player/models/PlayerModel.h"
#include "player/models/PlayerProfileModel.h"
#include "shell/logging/RecentLines.h"
#include "ui/cells/people/IPeopleWindow.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void SettingsMenu::OnEnabled() {
    m_player->Name()
        .Subscribe([this](const PlayerName& name) {
            m_playerName = QString::fromStdString(name.NameWithoutFlag());
            emit Changed();
        })
        .WhileEnabled(this);
    m_profile->Profile
        .Subscribe([this](const std::optional<PlayerProfile>& profile) {
            m_picture = QVariant::fromValue(profile ? profile->CurrentImage : PlayerProfile::DefaultAvatar());
            emit Changed();
        })
        .WhileEnabled(this);
}

bool SettingsMenu::IsForDevelopers() { return RecentLines::FindCurrent() != nullptr; }

void SettingsMenu::Open(const QString& panel) { Panels().GoTo(ToEnum(panel.toStdString(), PanelEnum::Unknown)); }

void SettingsMenu::OnProfileCategoryClick() { IPeopleWindow::Current().ShowOwnProfile(); }

}  // namespace zorna

#include "moc_SettingsMenu.cpp"

#include "account/screens/settings/SettingsMenu.h"

#include "player/models/PlayerModel.h"
#include "player/models/PlayerProfileModel.h"
#include "ui/cells/people/IPeopleWindow.h"
#include "ui/kit/components/Injects.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/panels/PanelConfig.h"

namespace zorna {
namespace {

const Injects<SettingsMenu> kInjects;

struct Entry {
    PanelEnum Panel;
    const char* Glyph;
    const char* TextKey;
    const char* DetailKey;
    bool IsDestructive = false;
};

// Letters of the icon font
const std::vector<Entry> kGroups[] = {
    {
        {PanelEnum::Game_Settings_Game, "\uf625", "Settings.Category.Game", "Settings.Category.Game.Detail"},
        {PanelEnum::Game_Settings_Display, "\uf06e", "Generic.Display", "Settings.Category.Display.Detail"},
        {PanelEnum::Game_Settings_Server, "\uf57e", "GameSettings.Category.ServerSettings",
            "Settings.Category.Server.Detail"},
    },
    {
        {PanelEnum::Game_Settings_VacationMode, "\uf04c", "Settings.Category.Vacation",
            "Settings.Category.Vacation.Detail"},
        {PanelEnum::Game_Settings_Delete_Account, "\uf2ed", "Settings.Category.DeleteGameAccount", "", true},
    },
};

}  // namespace

void SettingsMenu::UpdateHeader(BaseHeader& header) { ShowBasicHeader(header, {"PlanetOverview.SideBar.Settings"}); }

void SettingsMenu::OnCreated() {
    BaseSubPanel::OnCreated();
    for (const auto& group : kGroups) {
        QVariantList entries;
        for (const Entry& entry : group) {
            if (m_screens->Find(entry.Panel) != nullptr) {
                entries.append(QVariantMap{{"panel", static_cast<int>(entry.Panel)}, {"glyph", entry.Glyph},
                    {"textKey", entry.TextKey}, {"detailKey", entry.DetailKey}, {"destructive", entry.IsDestructive}});
            }
        }
        if (!entries.isEmpty()) {
            m_groups.append(QVariant::fromValue(entries));
        }
    }
    emit Changed();
}

void SettingsMenu::OnEnabled() {
    BaseSubPanel::OnEnabled();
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

void SettingsMenu::Open(int panel) { Panels().GoTo(static_cast<PanelEnum>(panel)); }

void SettingsMenu::OnProfileCategoryClick() { IPeopleWindow::Current().ShowOwnProfile(); }

}  // namespace zorna

#include "moc_SettingsMenu.cpp"

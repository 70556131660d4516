#include "player/screens/profile/PlayerProfilePanel.h"

#include "player/models/PlayerModel.h"
#include "player/screens/profile/ProfileOverview.h"
#include "ui/kit/components/Injects.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/panels/PanelConfig.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

const Injects<PlayerProfilePanel> kInjects;

}  // namespace

void PlayerProfilePanel::UpdateHeader(BaseHeader& header) { ShowBasicHeader(header, {"PlayerProfile.Profile.Title"}); }

void PlayerProfilePanel::OnEnabled() {
    BaseSubPanel::OnEnabled();
    m_profile->OnFailed()
        .Subscribe([this](const Localizable& reason) {
            if (!reason.Key.empty()) {
                m_toasts->ShowError(reason);
            }
            Panels().Leave(GetPanelType());
        })
        .WhileEnabled(this);
    const auto& own = m_player->Player().Value();
    m_profile->ShowProfile({.ProfileId = own ? own->PlatformUserId : ""});
}

void PlayerProfilePanel::Edit() {
    const PanelEnum all = PanelEnum::Game_Player_Profile_Edit;
    Panels().GoTo(m_screens->Find(all) != nullptr ? all : PanelEnum::Game_HomePlanet_Overview_PlayerRename);
}

}  // namespace zorna

#include "moc_PlayerProfilePanel.cpp"

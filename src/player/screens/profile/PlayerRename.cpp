#include "player/screens/profile/PlayerRename.h"

#include "player/controllers/PlayerProfileController.h"
#include "player/models/PlayerModel.h"
#include "ui/cells/forms/Form.h"
#include "ui/inputs/fields/FormInput.h"

namespace zorna {

void PlayerRename::OnCreated() {
    m_form->SendWith([this] {
        const std::string name = m_form->Input().GetValue();
        return name == m_player->Name()->NameWithoutFlag()
                   ? Observable<PlayerUpdateResponse>()
                   : m_controller->UpdatePlayerName(name);
    });
}

void PlayerRename::OnEnabled() {
    m_player->Name()
        .Subscribe([this](const PlayerName& name) {
            m_currentPlayerName->Localize("PlayerSettings.CurrentName", {name.ToString()});
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_PlayerRename.cpp"

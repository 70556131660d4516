#pragma once

#include <QPointer>

#include "ui/navigation/panels/FullGameHeaderSubPanel.h"

namespace zorna {

class Form;
class PlayerModel;
class PlayerProfileController;

/// Gives the player another name.
class PlayerRename : public FullGameHeaderSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* currentName MEMBER m_currentPlayerName)
    Q_PROPERTY(zorna::Form* form MEMBER m_form)

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    Service<PlayerProfileController> m_controller{this};
    Service<const PlayerModel> m_player{this};
    LocalizedTextField* m_currentPlayerName = nullptr;
    Form* m_form = nullptr;
};

}  // namespace zorna

#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

class PlayerModel;
class UnionController;
class UnionModel;

/// The quick ways to a target, and what the ships at home do when somebody comes. It shows what the player can use.
class NavigationAndStrategyHub : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(HubBase)
    Q_PROPERTY(bool hasShortcuts MEMBER m_hasShortcuts NOTIFY Changed)
    Q_PROPERTY(bool hasUnions MEMBER m_hasUnions NOTIFY Changed)
    Q_PROPERTY(bool hasTacticalRetreat MEMBER m_hasTacticalRetreat NOTIFY Changed)

protected:
    void OnEnabled() override;

private:
    void Refresh();

    Service<const PlayerModel> m_player{this};
    Service<UnionController> m_unionController{this};
    Service<const UnionModel> m_unionModel{this};
    bool m_hasShortcuts = false;
    bool m_hasUnions = false;
    bool m_hasTacticalRetreat = false;
};

}  // namespace zorna

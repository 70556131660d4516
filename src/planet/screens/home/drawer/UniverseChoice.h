#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

class LocalizedDropdown;
class SignalBus;
class UserModel;

/// The player's universes in the side menu. When he chooses another one he leaves the game, and the lobby enters that
/// universe.
class UniverseChoice : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedDropdown* universes MEMBER m_universes)

protected:
    void OnCreated() override;

private:
    void Fill();
    void Change(int option);

    Service<UserModel> m_users{this};
    Service<SignalBus> m_signalBus{this};
    LocalizedDropdown* m_universes = nullptr;
    Lifetime m_lifetime;
};

}  // namespace zorna

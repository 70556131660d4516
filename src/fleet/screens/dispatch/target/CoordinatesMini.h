#pragma once

#include "ui/cells/places/WorldFace.h"
#include "ui/kit/components/Component.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

class GalaxyModel;
class ModalFactory;
class PlayerModel;
class Pressable;
class SendFleetViewModel;

/// Where the fleet is to go. A press lets the player choose another place.
class CoordinatesMini : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(TargetLineBase)
    Q_PROPERTY(zorna::LocalizedTextField* targetCoordinates MEMBER m_targetCoordinates)
    Q_PROPERTY(zorna::Pressable* button MEMBER m_button)
    Q_PROPERTY(zorna::WorldFace world MEMBER m_world NOTIFY Changed)

public:
    void OpenTargetSelectionModal();

protected:
    void OnEnabled() override;

private:
    void UpdateCoordinates();

    LocalizedTextField* m_targetCoordinates = nullptr;
    Pressable* m_button = nullptr;
    Service<const SendFleetViewModel> m_fleet{this};
    Service<const PlayerModel> m_player{this};
    Service<const GalaxyModel> m_galaxy{this};
    Service<ModalFactory> m_modalFactory{this};
    WorldFace m_world;
};

}  // namespace zorna

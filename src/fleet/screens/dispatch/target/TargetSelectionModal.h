#pragma once

#include <memory>

#include "core/results/Report.h"
#include "core/values/Coordinate.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

enum class SpaceObjectType : std::uint8_t;

class ButtonSimple;
class Coordinates;
class GalaxyCache;
class GalaxyController;
class PlanetToggle;
class PlayerModel;
class SendFleetViewModel;
class TechnologyModel;

/// Lets the player type the target of a fleet. Only a place where there is something of the chosen kind can be
/// confirmed.
class TargetSelectionModal : public BaseModalWindow<TargetSelectionModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::Coordinates* coordinates MEMBER m_coordinates)
    Q_PROPERTY(zorna::PlanetToggle* toggle MEMBER m_toggle)
    Q_PROPERTY(zorna::ButtonSimple* confirmButton MEMBER m_confirmButton)
    Q_PROPERTY(zorna::LocalizedTextField* error MEMBER m_error)
    Q_PROPERTY(bool hasError MEMBER m_hasError NOTIFY ErrorChanged)
    /// The server has not told what is there; the button asks again.
    Q_PROPERTY(bool isUnknown MEMBER m_isUnknown NOTIFY ErrorChanged)

public:
    explicit TargetSelectionModal(QQuickItem* parent = nullptr);
    ~TargetSelectionModal() override;

signals:
    void ErrorChanged();

protected:
    void OnCreated() override;

private:
    void InitializeValues();
    void CheckNextFrame();
    void CheckTarget();
    void OnLookedUp(const std::optional<SuccessOrError<SpaceObjectType>>& found, SpaceObjectType kind);
    void ShowError(const Localizable& text);
    void ClearError();
    void Confirm();

    Coordinates* m_coordinates = nullptr;
    PlanetToggle* m_toggle = nullptr;
    ButtonSimple* m_confirmButton = nullptr;
    LocalizedTextField* m_error = nullptr;
    Service<SendFleetViewModel> m_fleet{this};
    Service<const PlayerModel> m_player{this};
    Service<GalaxyController> m_galaxy{this};
    Service<const TechnologyModel> m_technologies{this};
    std::unique_ptr<GalaxyCache> m_galaxyCache;
    Subscription m_nextCheck;
    Subscription m_lookup;
    /// A look has begun since the dialog opened, or since the player asked again. Until then it waits for no rest.
    bool m_hasLooked = false;
    /// Something else has been entered since the last look began.
    bool m_isOutdated = false;
    bool m_hasError = false;
    bool m_isUnknown = false;
};

}  // namespace zorna

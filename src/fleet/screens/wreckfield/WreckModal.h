#pragma once

#include <QVariantList>

#include "api/records/spaceobjects/SpaceObject.h"
#include "core/time/Clock.h"
#include "ui/navigation/modals/GenericYesNoModal.h"

namespace zorna {

class IPanelControl;
class PlanetModel;
class TechnologyModel;
class WreckFieldController;
struct WreckFieldResponse;

/// What the dialogs of wrecked ships share. Without a repair dock each of them leads to where one is built, and each
/// closes by itself when what it shows is gone.
class WreckModal : public BaseModalWindow<WreckModal, GenericYesNoModal> {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(bool hasDock MEMBER m_hasDock NOTIFY Changed)
    /// `{unit, detail, ready}` each.
    Q_PROPERTY(QVariantList ships MEMBER m_ships NOTIFY Changed)

public:
    using GenericYesNoModal::Show;
    void Show() override;
    /// After a refusal, the button offers what is possible now.
    void ResetButton();

protected:
    /// False when there is nothing to show.
    virtual bool ShowPlanet(const SpaceObject& planet) = 0;
    virtual Observable<WreckFieldResponse> Answer() = 0;

    void SetShips(QVariantList ships) { m_ships = std::move(ships); }
    WreckFieldController& Wrecks() const { return *m_wrecks; }
    /// How the yes button stands when nothing is under way.
    void OfferYes(const char* key, bool isOffered, bool isInteractable = true);

private:
    void UpdateView();
    void SayYes();
    void OpenRepairDock();

    Service<WreckFieldController> m_wrecks{this};
    Service<const PlanetModel> m_planet{this};
    Service<TechnologyModel> m_technologies{this};
    Service<IPanelControl> m_panels{this};
    QVariantList m_ships;
    bool m_hasDock = true;
};

}  // namespace zorna

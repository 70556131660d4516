#pragma once

#include "ui/inputs/fields/InputFieldScript.h"
#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/kit/buttons/WaitableButton.h"

namespace zorna {

class ILocalizationProvider;
class IPanelControl;
class ModalFactory;
class PlanetController;
class PlanetModel;
class PlayerModel;
class ResourcesModel;
class SettingsModel;
class ToldOperations;

/// The sheet of the planet that the player looks at: its name, what there is to know of it, and how to leave it.
class WorldSettings : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(WorldSettingsBase)
    Q_PROPERTY(zorna::InputFieldScript* nameField MEMBER m_nameField)
    Q_PROPERTY(zorna::WaitableButton* renameButton MEMBER m_renameButton)
    Q_PROPERTY(zorna::ButtonSimple* relocateButton MEMBER m_relocateButton)
    /// `InfoLine` each.
    Q_PROPERTY(QVariantList facts MEMBER m_facts NOTIFY Changed)
    /// The name of the planet, or the one that the player has just sent.
    Q_PROPERTY(QString planetName READ PlanetName NOTIFY Changed)
    /// The player has sent a name since he opened the sheet, so the introduction does not ask for one any more.
    Q_PROPERTY(bool hasSent MEMBER m_hasSent NOTIFY Changed)
    Q_PROPERTY(bool canAbandon MEMBER m_canAbandon NOTIFY Changed)

public:
    Q_INVOKABLE void RenamePlanet();
    Q_INVOKABLE void RelocateButtonClicked();
    Q_INVOKABLE void AbandonCurrentPlanet();

protected:
    void OnEnabled() override;

private:
    QString PlanetName() const { return QString::fromStdString(m_shownName); }
    void UpdateInformationPanel();
    /// Shows why the server has refused a name. Gives whether the player can see it on this sheet.
    bool ShowRefusal(std::int64_t planetId, const Localizable& reason);

    Service<const ILocalizationProvider> m_texts{this};
    Service<const SettingsModel> m_settings{this};
    Service<const PlayerModel> m_player{this};
    Service<const PlanetModel> m_planet{this};
    Service<const ResourcesModel> m_resources{this};
    Service<PlanetController> m_controller{this};
    Service<ModalFactory> m_modals{this};
    Service<IPanelControl> m_panelControl{this};
    Service<ToldOperations> m_told{this};
    InputFieldScript* m_nameField = nullptr;
    WaitableButton* m_renameButton = nullptr;
    ButtonSimple* m_relocateButton = nullptr;
    /// The name that the field was given: what the player has typed since then stays.
    std::string m_shownName;
    QVariantList m_facts;
    Lifetime m_lifetime;
    bool m_hasSent = false;
    bool m_canAbandon = false;
};

}  // namespace zorna

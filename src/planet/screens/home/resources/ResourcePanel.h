#pragma once

#include "planet/screens/home/resources/ResourceDetails.h"
#include "ui/kit/components/Component.h"
#include "ui/kit/components/FocusFence.h"
#include "ui/navigation/panels/IBackTargetOverrideable.h"

namespace zorna {

enum class ResourceType;

class ILocalizationProvider;
class IPanelControl;
class PlanetModel;
class ResourcesModel;
class SettingsModel;
class SignalBus;
class StaticData;
struct PanelList;
struct SpaceObject;

/// The resources of the current planet below the game's header, and the details of the one that the player has tapped.
class ResourcePanel : public Component, public IBackTargetOverrideable {
    Q_OBJECT
    QML_ELEMENT
    /// `ResourceFace` each.
    Q_PROPERTY(QVariantList cells MEMBER m_cells NOTIFY Changed)
    /// The cell whose details are shown; -1 for none.
    Q_PROPERTY(int opened READ Opened NOTIFY Changed)
    Q_PROPERTY(zorna::ResourceDetails details READ Details NOTIFY Changed)
    /// The merchant trades the opened resource.
    Q_PROPERTY(bool canTrade READ CanTrade NOTIFY Changed)

public:
    /// Shows the details of a cell, or closes them.
    Q_INVOKABLE void Toggle(int place);
    Q_INVOKABLE void CloseAllTooltips();
    Q_INVOKABLE void Trade();

    bool CanNavigateBack() const override { return !m_opened; }
    void OnNavigateBack() override { CloseAllTooltips(); }

protected:
    void OnEnabled() override;
    void OnDisabled() override { CloseAllTooltips(); }

private:
    int Opened() const;
    void Open(std::optional<ResourceType> type);
    ResourceDetails Details() const { return m_details; }
    bool CanTrade() const;
    bool IsInhabited() const;
    void ChooseCells(const SpaceObject& planet);
    void Refresh();

    Service<SignalBus> m_signalBus{this};
    Service<const ILocalizationProvider> m_texts{this};
    Service<const SettingsModel> m_settings{this};
    Service<const PlanetModel> m_planet{this};
    Service<const ResourcesModel> m_resources{this};
    Service<const StaticData> m_staticData{this};
    Service<IPanelControl> m_panelControl{this};
    Service<const PanelList> m_screens{this};
    /// The resources that a planet of this kind has.
    std::vector<ResourceType> m_chosen;
    /// The resources among them that the planet knows.
    std::vector<ResourceType> m_shown;
    std::optional<ResourceType> m_opened;
    FocusFence m_focus{*this};
    QVariantList m_cells;
    ResourceDetails m_details;
};

}  // namespace zorna

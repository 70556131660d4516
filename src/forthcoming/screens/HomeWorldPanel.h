#pragma once

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class PlanetModel;
class ResourcesModel;
struct SpaceObject;

/// The planet or moon that the player looks at.
class HomeWorldPanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString look MEMBER m_look NOTIFY PlanetChanged)
    /// Of the moon beside it; empty without one.
    Q_PROPERTY(QString moonLook MEMBER m_moonLook NOTIFY PlanetChanged)
    Q_PROPERTY(QString fields MEMBER m_fields NOTIFY PlanetChanged)
    Q_PROPERTY(QString temperature MEMBER m_temperature NOTIFY PlanetChanged)
    /// What is there: the sign, the amount in short, and how full the storage is, from 0 to 1.
    Q_PROPERTY(QVariantList resources MEMBER m_resources NOTIFY ResourcesChanged)

public:
    using BaseSubPanel::BaseSubPanel;
    void InjectDependencies(const PlanetModel& planet, const ResourcesModel& resources) {
        m_planet = &planet;
        m_owned = &resources;
    }
    void UpdateHeader(BaseHeader& header) override;

signals:
    void PlanetChanged();
    void ResourcesChanged();

protected:
    void OnEnabled() override;

private:
    void ShowPlanet(const SpaceObject& planet);
    void ShowResources();

    const PlanetModel* m_planet = nullptr;
    const ResourcesModel* m_owned = nullptr;
    QString m_look;
    QString m_moonLook;
    QString m_fields;
    QString m_temperature;
    QVariantList m_resources;
};

}  // namespace zorna

#pragma once

#include <QVariant>

#include "ui/kit/components/Component.h"

namespace zorna {

class LocalizedTextField;
class OfficersModel;
class PlanetModel;
class PlayerModel;
class PlayerProfileModel;
class StaticData;
class StaticSettingsModel;
class StoreModel;

/// The top of the side menu: who the player is, who serves him and who lives on his planet.
class DrawerPlayer : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* playerName MEMBER m_playerName)
    Q_PROPERTY(QObject* profilePicture MEMBER m_profilePicture)
    /// The player's rank; empty while he has none.
    Q_PROPERTY(QString rank MEMBER m_rank NOTIFY PlayerChanged)
    /// How long the player still is an outlaw; empty when he is none.
    Q_PROPERTY(QString outlawTime MEMBER m_outlawTime NOTIFY PlayerChanged)
    /// Whether each of the five officers is on duty.
    Q_PROPERTY(QVariantList officers MEMBER m_officers NOTIFY PlayerChanged)
    Q_PROPERTY(QString classSprite MEMBER m_classSprite NOTIFY PlayerChanged)
    Q_PROPERTY(QString classKey MEMBER m_classKey NOTIFY PlayerChanged)
    /// This server has classes.
    Q_PROPERTY(bool hasClasses MEMBER m_hasClasses NOTIFY PlayerChanged)
    Q_PROPERTY(bool hasLifeforms MEMBER m_hasLifeforms NOTIFY LifeformChanged)
    Q_PROPERTY(QString lifeformSprite MEMBER m_lifeformSprite NOTIFY LifeformChanged)
    /// The lifeform on the current planet; empty while there is none.
    Q_PROPERTY(QString lifeformName MEMBER m_lifeformName NOTIFY LifeformChanged)
    /// How much more Dide Zizara the store gives for an hour: "20%". Empty when it does not.
    Q_PROPERTY(QString happyHour MEMBER m_happyHour NOTIFY StoreChanged)

signals:
    void PlayerChanged();
    void LifeformChanged();
    void StoreChanged();

protected:
    void OnEnabled() override;

private:
    void ShowName();
    void ShowPicture();
    void ShowOfficers();
    void ShowLifeform();

    Service<const PlayerModel> m_player{this};
    Service<const PlayerProfileModel> m_profile{this};
    Service<const OfficersModel> m_staff{this};
    Service<const PlanetModel> m_planet{this};
    Service<const StaticSettingsModel> m_settings{this};
    Service<const StaticData> m_staticData{this};
    Service<const StoreModel> m_store{this};
    LocalizedTextField* m_playerName = nullptr;
    QObject* m_profilePicture = nullptr;
    QString m_rank;
    QString m_outlawTime;
    QVariantList m_officers;
    QString m_classSprite;
    QString m_classKey;
    QString m_lifeformSprite;
    QString m_lifeformName;
    QString m_happyHour;
    bool m_hasClasses = false;
    bool m_hasLifeforms = false;
};

}  // namespace zorna

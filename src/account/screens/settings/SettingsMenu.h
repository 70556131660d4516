#pragma once

#include <QVariant>

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class PlayerModel;
class PlayerProfileModel;

/// Leads to everything that a player may decide in the game.
class SettingsMenu : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString playerName MEMBER m_playerName NOTIFY Changed)
    Q_PROPERTY(QVariant picture MEMBER m_picture NOTIFY Changed)
    /// Somebody tries the app, and its log is kept for him.
    Q_PROPERTY(bool forDevelopers READ IsForDevelopers CONSTANT)

public:
    /// Opens a screen by its id.
    Q_INVOKABLE void Open(const QString& panel);
    Q_INVOKABLE void OnProfileCategoryClick();

protected:
    void OnEnabled() override;

private:
    static bool IsForDevelopers();

    Service<const PlayerModel> m_player{this};
    Service<const PlayerProfileModel> m_profile{this};
    QString m_playerName;
    QVariant m_picture;
};

}  // namespace zorna

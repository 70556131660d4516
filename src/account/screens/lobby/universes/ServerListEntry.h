#pragma once

#include "account/records/AccountGroup.h"
#include "account/screens/lobby/universes/BannedButton.h"
#include "account/screens/lobby/universes/ServerListPanel.h"
#include "ui/images/sprites/SpriteImage.h"
#include "ui/navigation/panels/BaseListViewEntry.h"

namespace zorna {

/// A row that shows a server and leads into it.
class ServerListEntry : public BaseListViewEntry {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(zorna::ServerListPanel* panel MEMBER m_panel)
    Q_PROPERTY(int position MEMBER m_position)
    Q_PROPERTY(zorna::LocalizedTextField* serverName MEMBER m_serverName)
    Q_PROPERTY(zorna::LocalizedTextField* onlineCount MEMBER m_onlineCount)
    Q_PROPERTY(zorna::LocalizedTextField* age MEMBER m_age)
    Q_PROPERTY(zorna::LocalizedTextField* serverType MEMBER m_serverType)
    Q_PROPERTY(zorna::SpriteImage* flagImage MEMBER m_flagImage)
    Q_PROPERTY(zorna::SpriteImage* serverTypeImage MEMBER m_serverTypeImage)
    Q_PROPERTY(zorna::BannedButton* bannedButton MEMBER m_bannedButton)
    /// The key of the server: each has a planet of its own.
    Q_PROPERTY(QString universe MEMBER m_universe NOTIFY UniverseChanged)
    /// The name of the language that is spoken there, for which a flag stands.
    Q_PROPERTY(QString language MEMBER m_language NOTIFY UniverseChanged)

signals:
    void UniverseChanged();

protected:
    void OnCreated() override;
    /// Fills the row with what stands at its place in the list.
    virtual void Init(int newIndex) = 0;
    void ShowServer(const AccountGroup* server);

    /// Leads into the game; until the player is back, the row shows that it waits.
    void Enter(const std::function<Observable<Unit>()>& enter) const { m_panel->Enter(m_position, enter); }
    ServerListPanel& Panel() const { return *m_panel; }
    BannedButton& Banned() const { return *m_bannedButton; }

private:
    ServerListPanel* m_panel = nullptr;
    int m_position = 0;
    LocalizedTextField* m_serverName = nullptr;
    LocalizedTextField* m_onlineCount = nullptr;
    LocalizedTextField* m_age = nullptr;
    LocalizedTextField* m_serverType = nullptr;
    SpriteImage* m_flagImage = nullptr;
    SpriteImage* m_serverTypeImage = nullptr;
    BannedButton* m_bannedButton = nullptr;
    QString m_universe;
    QString m_language;
    Service<const ISpriteProvider> m_sprites{this};
};

}  // namespace zorna

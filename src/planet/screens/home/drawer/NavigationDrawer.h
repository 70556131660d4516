#pragma once

#include <QVariant>

#include "planet/screens/home/drawer/FeedbackDialog.h"
#include "planet/screens/home/drawer/MenuOrder.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class FlowLayoutGroup;
class GameManager;
class IGameNews;
class IPanelControl;
class IRemoteImage;
class LocalizedDropdown;
class LocalizedTextField;
class OfficersModel;
class PlanetModel;
class PlayerModel;
class PlayerProfileModel;
class SignalBus;
class StaticData;
class StaticSettingsModel;
class StoreModel;
class TextDrafts;
class UserModel;
struct PanelList;

/// An entry of the side menu as its looks show it.
class DrawerEntry {
    Q_GADGET
    Q_PROPERTY(QString name MEMBER Name CONSTANT)
    /// The id of its screen, if it leads to one.
    Q_PROPERTY(QString screen MEMBER Screen CONSTANT)
    Q_PROPERTY(QString textKey MEMBER TextKey CONSTANT)
    Q_PROPERTY(QString sprite MEMBER Sprite CONSTANT)
    Q_PROPERTY(bool isVisible MEMBER IsVisible CONSTANT)

public:
    QString Name;
    QString Screen;
    QString TextKey;
    QString Sprite;
    bool IsVisible = true;
    bool operator==(const DrawerEntry&) const = default;
};

/// The side menu: who the player is, and the ways to all that is not in the main menu, in an order of the player's own.
class NavigationDrawer : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(NavigationDrawerBase)
    Q_PROPERTY(zorna::LocalizedTextField* playerName MEMBER m_playerName)
    Q_PROPERTY(QObject* profilePicture MEMBER m_profilePicture)
    Q_PROPERTY(zorna::LocalizedDropdown* universes MEMBER m_universes)
    Q_PROPERTY(zorna::FlowLayoutGroup* holder MEMBER m_holder)
    Q_PROPERTY(QString rank MEMBER m_rank NOTIFY PlayerChanged)
    /// How long the player still is an outlaw; empty when he is none.
    Q_PROPERTY(QString outlawTime MEMBER m_outlawTime NOTIFY PlayerChanged)
    /// Whether each of the five is on duty.
    Q_PROPERTY(QVariantList officers MEMBER m_officers NOTIFY PlayerChanged)
    Q_PROPERTY(QString classSprite MEMBER m_classSprite NOTIFY PlayerChanged)
    Q_PROPERTY(QString classKey MEMBER m_classKey NOTIFY PlayerChanged)
    Q_PROPERTY(bool hasLifeforms MEMBER m_hasLifeforms NOTIFY LifeformChanged)
    Q_PROPERTY(QString lifeformSprite MEMBER m_lifeformSprite NOTIFY LifeformChanged)
    /// Empty while none lives on the planet.
    Q_PROPERTY(QString lifeformName MEMBER m_lifeformName NOTIFY LifeformChanged)
    /// `DrawerEntry` each: those that can be pressed, or all that can be arranged.
    Q_PROPERTY(QVariantList entries MEMBER m_entries NOTIFY EntriesChanged)
    /// How many messages wait behind an entry, by its name.
    Q_PROPERTY(QVariantMap unread MEMBER m_unread NOTIFY UnreadChanged)
    /// How much more Dide Zizara the store gives for an hour: "+20 %". Empty when it does not.
    Q_PROPERTY(QString happyHour MEMBER m_happyHour NOTIFY StoreChanged)
    Q_PROPERTY(bool hasUniverses MEMBER m_hasUniverses NOTIFY EntriesChanged)
    Q_PROPERTY(bool sorting MEMBER m_isSorting NOTIFY EntriesChanged)
    Q_PROPERTY(bool isDefaultOrder READ IsDefaultMenuOrder NOTIFY EntriesChanged)

public:
    explicit NavigationDrawer(QQuickItem* parent = nullptr);

    /// Does what an entry is there for.
    Q_INVOKABLE void Press(const QString& name);
    /// Opens a screen by its name.
    Q_INVOKABLE void ShowPanel(const QString& panel);
    Q_INVOKABLE bool HasPanel(const QString& panel) const;

    Q_INVOKABLE void OnConfigButtonClicked() { SetSorting(true); }
    Q_INVOKABLE void OnConfigSaveClicked();
    Q_INVOKABLE void OnConfigAbortClicked();
    Q_INVOKABLE void OnConfigRestoreClicked();
    Q_INVOKABLE void OnToggleMenuItemVisibility(const QString& name);

signals:
    void PlayerChanged();
    void LifeformChanged();
    void EntriesChanged();
    void UnreadChanged();
    void StoreChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void Close();
    void SetSorting(bool isSorting);
    void ShowEntries();
    void ShowUnread(const char* entry, std::int64_t count);
    bool IsDefaultMenuOrder() const { return m_order.IsDefault(); }
    bool ValidateMenuEntryVisibility(const std::string& name) const;
    void FillUniverses();
    void ChangeUniverse(int option);
    void ShowName();
    void ShowPicture();
    void ShowOfficers();
    void ShowLifeform();

    Service<SignalBus> m_signalBus{this};
    Service<IPanelControl> m_panelControl{this};
    Service<const PanelList> m_screens{this};
    Service<UserModel> m_users{this};
    Service<const StaticSettingsModel> m_settings{this};
    Service<const StaticData> m_staticData{this};
    Service<const PlayerModel> m_player{this};
    Service<const PlayerProfileModel> m_profile{this};
    Service<const PlanetModel> m_planet{this};
    Service<const IGameNews> m_news{this};
    Service<const StoreModel> m_store{this};
    Service<const OfficersModel> m_staff{this};
    Service<GameManager> m_game{this};
    Service<GameController> m_lobby{this};
    Service<TextDrafts> m_drafts{this};
    Service<ModalFactory> m_modals{this};
    Service<ToolTipController> m_toasts{this};
    std::unique_ptr<FeedbackDialog> m_feedback;

    LocalizedTextField* m_playerName = nullptr;
    QObject* m_profilePicture = nullptr;
    LocalizedDropdown* m_universes = nullptr;
    FlowLayoutGroup* m_holder = nullptr;
    MenuOrders m_order;
    QString m_rank;
    QString m_outlawTime;
    QVariantList m_officers;
    QString m_classSprite;
    QString m_classKey;
    QString m_lifeformSprite;
    QString m_lifeformName;
    QVariantList m_entries;
    QVariantMap m_unread;
    QString m_happyHour;
    bool m_hasLifeforms = false;
    bool m_hasUniverses = false;
    bool m_isSorting = false;
    Lifetime m_lifetime;
};

}  // namespace zorna

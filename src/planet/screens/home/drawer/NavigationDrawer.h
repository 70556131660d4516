#pragma once

#include <QVariant>

#include "planet/screens/home/drawer/MenuOrder.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class FeedbackDialog;
class FlowLayoutGroup;
class IGameNews;
class IPanelControl;
class SignalBus;
class StaticSettingsModel;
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

public:
    QString Name;
    QString Screen;
    QString TextKey;
    QString Sprite;
    bool operator==(const DrawerEntry&) const = default;
};

/// The side menu: the ways to all that is not in the main menu, in an order of the player's own.
class NavigationDrawer : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(NavigationDrawerBase)
    Q_PROPERTY(zorna::FlowLayoutGroup* holder MEMBER m_holder)
    /// `DrawerEntry` each: the entries that can be pressed or, while the player arranges them, all that can be
    /// arranged.
    Q_PROPERTY(QVariantList entries MEMBER m_entries NOTIFY EntriesChanged)
    /// How many messages wait behind an entry, by its name.
    Q_PROPERTY(QVariantMap unread MEMBER m_unread NOTIFY UnreadChanged)
    /// The entry of the choice of the universe, which has its place below the others; empty when there is none.
    Q_PROPERTY(QVariantList universes MEMBER m_universes NOTIFY EntriesChanged)
    /// The names of the entries that the player has hidden.
    Q_PROPERTY(QStringList hidden MEMBER m_hidden NOTIFY HiddenChanged)
    Q_PROPERTY(bool sorting MEMBER m_isSorting NOTIFY EntriesChanged)
    Q_PROPERTY(bool isDefaultOrder READ IsDefaultMenuOrder NOTIFY EntriesChanged)

public:
    explicit NavigationDrawer(QQuickItem* parent = nullptr);

    /// Does what an entry is there for.
    Q_INVOKABLE void Press(const QString& name);
    /// Opens a screen by its name.
    Q_INVOKABLE void ShowPanel(const QString& panel);
    Q_INVOKABLE void OnPlayerProfileClicked();
    Q_INVOKABLE bool HasPanel(const QString& panel) const;

    Q_INVOKABLE void OnConfigButtonClicked() { SetSorting(true); }
    Q_INVOKABLE void OnConfigSaveClicked();
    Q_INVOKABLE void OnConfigAbortClicked();
    Q_INVOKABLE void OnConfigRestoreClicked();
    Q_INVOKABLE void OnToggleMenuItemVisibility(const QString& name);

signals:
    void EntriesChanged();
    void HiddenChanged();
    void UnreadChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void Close();
    void SetSorting(bool isSorting);
    void ShowEntries();
    void ShowHidden();
    void ShowUnread(const char* entry, std::int64_t count);
    bool IsDefaultMenuOrder() const { return m_order.IsDefault(m_lacking); }
    bool ValidateMenuEntryVisibility(const std::string& name) const;

    Service<SignalBus> m_signalBus{this};
    Service<IPanelControl> m_panelControl{this};
    Service<const PanelList> m_screens{this};
    Service<const UserModel> m_users{this};
    Service<const StaticSettingsModel> m_settings{this};
    Service<const IGameNews> m_news{this};
    Service<FeedbackDialog> m_feedback{this};
    FlowLayoutGroup* m_holder = nullptr;
    MenuOrders m_order;
    /// The entry that this universe lacks, if any.
    std::string_view m_lacking;
    QVariantList m_entries;
    QVariantList m_universes;
    QStringList m_hidden;
    QVariantMap m_unread;
    bool m_isSorting = false;
    Lifetime m_lifetime;
};

}  // namespace zorna

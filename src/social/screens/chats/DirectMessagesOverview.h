#pragma once

#include "social/records/Buddies.h"
#include "social/records/Conversations.h"
#include "social/screens/buddies/PeopleRowFace.h"
#include "ui/navigation/panels/FullGameHeaderSubPanel.h"
#include "ui/scrolling/RecordRows.h"

namespace zorna {

class BuddiesController;
class BuddiesModel;
class ConversationController;
class ConversationModel;
class LoadedList;
class PeopleActions;
class PlayerModel;
class TabView;

/// The conversations of the player, and his buddies, with whom he can begin one.
class DirectMessagesOverview : public FullGameHeaderSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::TabView* tabs MEMBER m_tabs)
    Q_PROPERTY(zorna::LoadedList* chatList MEMBER m_chatList)
    Q_PROPERTY(zorna::LoadedList* contactList MEMBER m_contactList)
    /// With a `ChatFace` each.
    Q_PROPERTY(QAbstractItemModel* chatRows READ ChatRows CONSTANT)
    /// With a `PersonFace` each; the first row is no buddy, but the way to other players.
    Q_PROPERTY(QAbstractItemModel* contactRows READ ContactRows CONSTANT)
    Q_PROPERTY(int tab MEMBER m_tab NOTIFY TabChanged)

public:
    void UpdateHeader(BaseHeader& header) override;

    Q_INVOKABLE void ChooseTab(int tab);
    Q_INVOKABLE void OpenChat(int position);
    Q_INVOKABLE void OpenContact(int position);
    Q_INVOKABLE void Ignore(int position);
    Q_INVOKABLE void Remove(int position);

signals:
    void TabChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    QAbstractItemModel* ChatRows() { return &m_chatRows; }
    QAbstractItemModel* ContactRows() { return &m_contactRows; }
    void ShowChats();
    void ShowContacts();
    void LookForNews();
    QVariant FaceOfChat(const DirectConversation& chat) const;

    Service<ConversationController> m_conversations{this};
    Service<const ConversationModel> m_model{this};
    Service<BuddiesController> m_buddies{this};
    Service<const BuddiesModel> m_buddiesModel{this};
    Service<const PlayerModel> m_player{this};
    Service<PeopleActions> m_people{this};
    TabView* m_tabs = nullptr;
    LoadedList* m_chatList = nullptr;
    LoadedList* m_contactList = nullptr;
    RecordRows<DirectConversation, ConversationKey> m_chatRows{
        &DirectConversation::Key, [this](const DirectConversation& chat) { return FaceOfChat(chat); }};
    RecordRows<Buddy> m_contactRows{&Buddy::Id,
        [](const Buddy& buddy) { return QVariant::fromValue(buddy.Id == 0 ? PersonFace() : FaceOf(buddy)); }};
    int m_tab = 0;
};

}  // namespace zorna

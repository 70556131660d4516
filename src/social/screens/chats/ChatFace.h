#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QString>

namespace zorna {

class ConversationModel;
struct DirectConversation;

/// A conversation in the list of all. All of it is plain text.
class ChatFace {
    Q_GADGET
    QML_VALUE_TYPE(chatFace)
    /// The sign of the class of the other player, or of the alliance.
    Q_PROPERTY(QString sprite MEMBER Sprite)
    Q_PROPERTY(QString name MEMBER Name)
    /// The sprites of the flags behind `name` and `sender`, where the universe shows flags.
    Q_PROPERTY(QString flag MEMBER Flag)
    Q_PROPERTY(QString senderFlag MEMBER SenderFlag)
    Q_PROPERTY(QString tag MEMBER Tag)
    /// Who has written the latest message; empty when it is the player whom `name` names.
    Q_PROPERTY(QString sender MEMBER Sender)
    /// The latest message in one line, or that there is none.
    Q_PROPERTY(QString text MEMBER Text)
    Q_PROPERTY(QString date MEMBER Date)
    Q_PROPERTY(int unread MEMBER Unread)

public:
    ChatFace() = default;
    bool operator==(const ChatFace&) const = default;
    ChatFace(const DirectConversation& conversation, std::int64_t unread, std::int64_t ownId);

    QString Sprite;
    QString Name;
    QString Flag;
    QString SenderFlag;
    QString Tag;
    QString Sender;
    QString Text;
    QString Date;
    int Unread = 0;
};

}  // namespace zorna

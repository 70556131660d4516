#pragma once

#include <QtQml/qqmlregistration.h>
#include <QVariant>

namespace zorna {

struct Message;

/// Something with a number: a resource, ships, an item.
class MessageFigure {
    Q_GADGET
    QML_VALUE_TYPE(messageFigure)
    Q_PROPERTY(QString sprite MEMBER Sprite)
    /// A picture in place of a sprite: a RemoteImageData.
    Q_PROPERTY(QVariant picture MEMBER Picture)
    Q_PROPERTY(QString text MEMBER Text)
    /// One of the theme's colours.
    Q_PROPERTY(QString tone MEMBER Tone)
    /// The name, for screen readers.
    Q_PROPERTY(QString name MEMBER Name)

public:
    bool operator==(const MessageFigure&) const = default;
    QString Sprite;
    QVariant Picture;
    QString Text;
    QString Tone = "text";
    QString Name;
};

/// What a row of the message list shows.
class MessageFace {
    Q_GADGET
    QML_VALUE_TYPE(messageFace)
    /// A few words above a long topic, and their sign.
    Q_PROPERTY(QString title MEMBER Title)
    Q_PROPERTY(QString sprite MEMBER Sprite)
    /// What the message says, as markup.
    Q_PROPERTY(QString topic MEMBER Topic)
    /// How a long text from another player goes on, for a `WrittenText`.
    Q_PROPERTY(QString rest MEMBER Rest)
    Q_PROPERTY(QString date MEMBER Date)
    Q_PROPERTY(bool unread MEMBER IsUnread)
    /// Somebody has spied on the player.
    Q_PROPERTY(bool warning MEMBER IsWarning)
    /// How long ago the owner of a spied planet was there: "< 15 m". Empty when that is long ago.
    Q_PROPERTY(QString activity MEMBER Activity)
    Q_PROPERTY(bool recent MEMBER IsRecent)
    /// `messageFigure` each.
    Q_PROPERTY(QVariantList figures MEMBER Figures)
    /// `messageFigure` each: what an expedition has found.
    Q_PROPERTY(QVariantList found MEMBER Found)
    /// `messageFigure` each, which the player sees once he has opened the row. What has no number is a caption.
    Q_PROPERTY(QVariantList table MEMBER Table)
    /// `rewardFace` each.
    Q_PROPERTY(QVariantList gifts MEMBER Gifts)
    Q_PROPERTY(bool canRestore MEMBER CanRestore)
    /// It has a page of its own.
    Q_PROPERTY(bool opens MEMBER Opens)

public:
    MessageFace() = default;
    bool operator==(const MessageFace&) const = default;
    explicit MessageFace(const Message& message);
    /// What stands below the message, for screen readers: what its signs count or, once the player has opened the row,
    /// its rest and its table.
    QString Words(bool isUnfolded) const;

    QString Title;
    QString Sprite;
    QString Topic;
    QString Rest;
    QString Date;
    bool IsUnread = false;
    bool IsWarning = false;
    QString Activity;
    bool IsRecent = false;
    QVariantList Figures;
    QVariantList Found;
    QVariantList Table;
    QVariantList Gifts;
    bool CanRestore = false;
    bool Opens = false;
};

}  // namespace zorna

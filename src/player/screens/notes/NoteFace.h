#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QString>

namespace zorna {

struct Note;

/// A note in the list of all. All of it is plain text.
class NoteFace {
    Q_GADGET
    QML_VALUE_TYPE(noteFace)
    Q_PROPERTY(QString subject MEMBER Subject)
    /// The beginning of the note in one line.
    Q_PROPERTY(QString text MEMBER Text)
    Q_PROPERTY(int priority MEMBER Priority)
    /// The priority in the player's language.
    Q_PROPERTY(QString priorityName MEMBER PriorityName)
    Q_PROPERTY(bool chosen MEMBER IsChosen)
    /// The player has changed it, and the server does not have that yet.
    Q_PROPERTY(bool draft MEMBER IsDraft)
    Q_PROPERTY(bool busy MEMBER IsBusy)

public:
    NoteFace() = default;
    bool operator==(const NoteFace&) const = default;
    explicit NoteFace(const Note& note);

    QString Subject;
    QString Text;
    QString PriorityName;
    int Priority = 0;
    bool IsChosen = false;
    bool IsDraft = false;
    bool IsBusy = false;
};

}  // namespace zorna

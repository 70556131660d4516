#pragma once

#include "ui/cells/people/PersonFace.h"

namespace zorna {

struct AllianceMember;

/// A member in the list of all, and what the player can do with him.
class MemberFace {
    Q_GADGET
    QML_VALUE_TYPE(memberFace)
    Q_PROPERTY(zorna::PersonFace person READ GetPerson)
    Q_PROPERTY(QString rank MEMBER Rank)
    Q_PROPERTY(bool hasHome MEMBER HasHome)
    /// Whether the player may see who is online.
    Q_PROPERTY(bool hasPresence MEMBER HasPresence)
    Q_PROPERTY(bool canChangeRank MEMBER CanChangeRank)
    Q_PROPERTY(bool canWrite MEMBER CanWrite)
    Q_PROPERTY(bool canKick MEMBER CanKick)

public:
    MemberFace() = default;
    bool operator==(const MemberFace&) const = default;
    MemberFace(const AllianceMember& member, const std::string& rank);

    PersonFace Person;
    QString Rank;
    bool HasHome = false;
    bool HasPresence = false;
    bool CanChangeRank = false;
    bool CanWrite = false;
    bool CanKick = false;

private:
    PersonFace GetPerson() const { return Person; }
};

}  // namespace zorna

#pragma once

#include "ui/cells/people/PersonFace.h"

namespace zorna {

struct Buddy;
struct BuddyRequest;

PersonFace FaceOf(const Buddy& buddy);

/// A row of the buddies' screen: the head of one of its parts, somebody in it, or that there is nobody.
class PeopleRowFace {
    Q_GADGET
    QML_VALUE_TYPE(peopleRowFace)
    Q_PROPERTY(int kind READ GetKind)
    Q_PROPERTY(zorna::PersonFace person READ GetPerson)
    /// When a request was written, and its words. In an empty part, the text says why nobody is there.
    Q_PROPERTY(QString date MEMBER Date)
    Q_PROPERTY(QString text MEMBER Text)
    /// The part is empty only because its answer has not come yet.
    Q_PROPERTY(bool loading MEMBER IsLoading)
    /// An order about this row is under way.
    Q_PROPERTY(bool busy MEMBER IsBusy)
    // What can be done with a request
    Q_PROPERTY(bool canAccept MEMBER CanAccept)
    Q_PROPERTY(bool canDecline MEMBER CanDecline)
    Q_PROPERTY(bool canReport MEMBER CanReport)
    Q_PROPERTY(bool canWithdraw MEMBER CanWithdraw)
    /// The buddy's home planet is known.
    Q_PROPERTY(bool hasHome MEMBER HasHome)

public:
    enum class Kind { RequestsHead, Request, BuddiesHead, Buddy, IgnoredHead, Ignored, Nobody };

    PeopleRowFace() = default;
    bool operator==(const PeopleRowFace&) const = default;
    explicit PeopleRowFace(Kind kind, PersonFace person = {})
        : RowKind(kind)
        , Person(std::move(person)) {}
    explicit PeopleRowFace(const BuddyRequest& request);
    explicit PeopleRowFace(const zorna::Buddy& buddy);

    Kind RowKind = Kind::Nobody;
    PersonFace Person;
    QString Date;
    QString Text;
    bool IsLoading = false;
    bool IsBusy = false;
    bool CanAccept = false;
    bool CanDecline = false;
    bool CanReport = false;
    bool CanWithdraw = false;
    bool HasHome = false;

private:
    int GetKind() const { return static_cast<int>(RowKind); }
    PersonFace GetPerson() const { return Person; }
};

}  // namespace zorna

#include "social/screens/buddies/PeopleRowFace.h"

#include <algorithm>

#include "core/formatting/Dates.h"
#include "social/records/Buddies.h"

namespace zorna {

PersonFace FaceOf(const Buddy& buddy) {
    PersonFace face(PlayerName(buddy.Name), buddy.Status, buddy.RankId);
    face.SetStatus(buddy.Status, true);
    face.SetAlliance(buddy.Alliance ? buddy.Alliance->Tag : "")
        .SetPosition(buddy.HighscorePosition)
        .SetActivity(buddy.Activity);
    return face;
}

PeopleRowFace::PeopleRowFace(const BuddyRequest& request)
    : RowKind(Kind::Request)
    , Person(request.Player) {
    const auto can = [&request](BuddyRequestAction action) {
        return std::ranges::find(request.Actions, action) != request.Actions.end();
    };
    Person.SetPosition(request.Player.HighscorePosition).SetActivity(request.Player.Activity);
    if (!request.Text.empty()) {
        Date = QString::fromStdString(ToLongDateTimeStringWithCulture(request.Time));
        Text = QString::fromStdString(request.Text);
    }
    CanAccept = can(BuddyRequestAction::Accept);
    CanDecline = can(BuddyRequestAction::Decline);
    CanReport = can(BuddyRequestAction::Report);
    CanWithdraw = can(BuddyRequestAction::Withdraw);
}

PeopleRowFace::PeopleRowFace(const zorna::Buddy& buddy)
    : RowKind(Kind::Buddy)
    , Person(FaceOf(buddy))
    , HasHome(buddy.SpaceObject && buddy.SpaceObject->Coordinates.IsValidSystem()) {}

}  // namespace zorna

#include "moc_PeopleRowFace.cpp"

#include "alliance/screens/overview/MemberFace.h"

#include "alliance/records/AllianceMembers.h"

namespace zorna {

MemberFace::MemberFace(const AllianceMember& member, const std::string& rank)
    : Person(member.Player)
    , Rank(QString::fromStdString(rank))
    , HasHome(member.SpaceObject.has_value())
    , HasPresence(member.Activity.has_value())
    , CanChangeRank(member.Can(MemberAction::ChangeRank))
    , CanWrite(member.Can(MemberAction::Message))
    , CanKick(member.Can(MemberAction::KickMember)) {
    Person.SetPosition(member.Highscore ? member.Highscore->Position : 0).SetActivity(member.Activity);
}

}  // namespace zorna

#include "moc_MemberFace.cpp"

#include "alliance/screens/management/RightFace.h"

#include "core/enums/EnumTexts.h"

namespace zorna {
namespace {

struct Right {
    RankResult::Options Option;
    const char* Glyph;
};

using enum RankResult::Options;
constexpr Right kRights[] = {
    {SeeMemberList, "\uf0c0"},
    {SeeMemberOnlineStatus, "\uf012"},
    {SeeApplications, "\uf46c"},
    {ManageApplications, "\uf4fc"},
    {KickMember, "\uf235"},
    {WriteBroadcastMessage, "\uf0a1"},
    {ClassSelection, "\uf3ed"},
    {ManageAlliance, "\uf013"},
    {RightHand, "\uf559"},
    {DissolveAlliance, "\uf1e2"},
};

}  // namespace

QVariantList RightsOf(const RankResult& rank) {
    QVariantList rights;
    for (const Right& right : kRights) {
        RightFace face;
        face.Option = static_cast<int>(right.Option);
        face.TextKey = QString::fromStdString(GetLocaKey(right.Option));
        face.Glyph = right.Glyph;
        face.IsGiven = rank.HasPermission(right.Option);
        rights.append(QVariant::fromValue(face));
    }
    return rights;
}

}  // namespace zorna

#include "moc_RightFace.cpp"

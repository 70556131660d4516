#include "alliance/screens/management/RightFace.h"

#include "api/staticdata/StaticSettingsModel.h"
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

QVariantList RightsOf(const RankResult& rank, const StaticSettingsModel* rules) {
    if (rules == nullptr) {
        return {};
    }
    QVariantList rights;
    for (const Right& right : kRights) {
        if (right.Option == ClassSelection && !rules->IsAllianceClassEnabled().Value()) {
            continue;
        }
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

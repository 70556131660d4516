#include "alliance/records/AllianceRanks.h"

#include <algorithm>

#include "core/enums/EnumTable.h"
#include "core/json/OneLine.h"
#include "core/json/Record.h"

namespace zorna {
namespace {

constexpr std::int32_t Bits(RankResult::Options options) { return static_cast<std::int32_t>(options); }

}  // namespace

template <>
const EnumTable& TableOf<RankResult::Options>() {
    using enum RankResult::Options;
    static const EnumTable table(None,
        {
            {None, "None"},
            {SeeApplications, "SeeApplications",
                {.wire = "seeApplications", .locaKey = "Alliance.Right.SeeApplications"}},
            {ManageApplications, "ManageApplications",
                {.wire = "manageApplications", .locaKey = "Alliance.Right.ManageApplications"}},
            {SeeMemberList, "SeeMemberList", {.wire = "seeMemberList", .locaKey = "Alliance.Right.SeeMemberList"}},
            {KickMember, "KickMember", {.wire = "kickMember", .locaKey = "Alliance.Right.KickMember"}},
            {SeeMemberOnlineStatus, "SeeMemberOnlineStatus",
                {.wire = "seeMemberOnlineStatus", .locaKey = "Alliance.Right.SeeMemberOnlineStatus"}},
            {WriteBroadcastMessage, "WriteBroadcastMessage",
                {.wire = "writeBroadcastMessage", .locaKey = "Alliance.Right.WriteBroadcastMessage"}},
            {DissolveAlliance, "DissolveAlliance",
                {.wire = "dissolveAlliance", .locaKey = "Alliance.Right.DissolveAlliance"}},
            {ManageAlliance, "ManageAlliance", {.wire = "manageAlliance", .locaKey = "Alliance.Right.ManageAlliance"}},
            {RightHand, "RightHand", {.wire = "rightHand", .locaKey = "Alliance.Right.RightHand"}},
            {ClassSelection, "ClassSelection", {.wire = "classSelection", .locaKey = "Alliance.Right.ClassSelection"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<RankResult::Flag>() {
    using enum RankResult::Flag;
    static const EnumTable table(Unknown, {{Founder, "Founder"}, {Newcomer, "Newcomer"}, {Unknown, "Unknown"}});
    return table;
}

template <>
const RecordTable& Wire<RankResult>() {
    using T = RankResult;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id},
        {"name", &T::Name, OneLine()},
        {"flags", &T::Flags},
        {"permissions", &T::ActiveOptions, RankOptionsForm()},
    });
    return table;
}

bool RankResult::HasPermission(Options options) const { return (Bits(ActiveOptions) & Bits(options)) == Bits(options); }

bool RankResult::HasAnyPermission() const { return !Each(ActiveOptions).empty(); }

void RankResult::SetPermission(Options options, bool isGiven) {
    const std::int32_t others = Bits(ActiveOptions) & ~Bits(options);
    ActiveOptions = static_cast<Options>(isGiven ? others | Bits(options) : others);
}

bool RankResult::HasFlag(Flag flag) const { return std::ranges::find(Flags, flag) != Flags.end(); }

const RankResult* FindRank(const RankResults& ranks, std::int64_t rankId) {
    const auto found = std::ranges::find(ranks, rankId, &RankResult::Id);
    return found != ranks.end() ? &*found : nullptr;
}

std::string GetName(const RankResults& ranks, std::int64_t rankId) {
    const RankResult* rank = FindRank(ranks, rankId);
    return rank != nullptr ? rank->Name : "";
}

bool RankOptionsForm::Read(JsonNode node, RankResult::Options& options) {
    const auto add = [&options](std::string_view text) {
        options = static_cast<RankResult::Options>(Bits(options) | Bits(ToEnum(text, RankResult::Options{})));
    };
    options = {};
    if (node.Kind() != JsonKind::Array) {
        add(TextOf(node));
        return true;
    }
    JsonNode::Elements elements(node);
    while (elements.Next(node)) {
        add(TextOf(node));
    }
    return true;
}

std::vector<RankResult::Options> Each(RankResult::Options options) {
    auto all = GetValues<RankResult::Options>();
    std::erase_if(all, [&](RankResult::Options option) { return (Bits(options) & Bits(option)) == 0; });
    return all;
}

void RankOptionsForm::Write(JsonWriter& writer, RankResult::Options options) {
    JsonForm<std::vector<RankResult::Options>>::Write(writer, Each(options));
}

}  // namespace zorna

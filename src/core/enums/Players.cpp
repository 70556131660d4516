/*
 * Builds one table for each enum that describes a player, a player's status or rank, and the
 * dealings between players. A row pairs a member with its name and, where given, with attributes
 * such as its wire text, text key or sprite. TableOf hands out the table of its enum, which is
 * built on the first call and then shared by all callers. Unknown goes into each table twice, as
 * the first argument and as a row of its own. A new member needs its row here as well as its place
 * in the header.
 */
#include "core/enums/Players.h"

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<OccupierType>() {
    using enum OccupierType;
    // A value-initialised OccupierType is Player and not Unknown, since Player is declared first
    // and so is 0.
    static const EnumTable table(Unknown, {{Player, "Player"}, {Npc, "Npc"}, {Unknown, "Unknown"}});
    return table;
}

template <>
const EnumTable& TableOf<OccupierStatusType>() {
    using enum OccupierStatusType;
    // Members may share a text key or a parameter, so neither leads back to one member: Deleted
    // and Unknown have the same key and differ only in 4F4F4F and FFFFFF, while Strong and Bandit
    // share FF0000.
    static const EnumTable table(Unknown,
        {
            {HonorableTarget, "HonorableTarget",
                {.wire = "honorable-target",
                    .locaKey = "GalaxyView.HonorableTarget.Shortcut",
                    .locaParameter = "FFFF66"}},
            {Strong, "Strong", {.locaKey = "GalaxyView.Strong.Shortcut", .locaParameter = "FF0000"}},
            {Bandit, "Bandit", {.locaKey = "GalaxyView.Bandit.Shortcut", .locaParameter = "FF0000"}},
            {Vacation, "Vacation", {.locaKey = "GalaxyView.VacationMode.Shortcut", .locaParameter = "99CC00"}},
            {Inactive, "Inactive", {.locaKey = "GalaxyView.Inactive.Shortcut", .locaParameter = "6E6E6E"}},
            {LongInactive, "LongInactive",
                {.wire = "long-inactive", .locaKey = "GalaxyView.InactiveLong.Shortcut", .locaParameter = "4F4F4F"}},
            {Noob, "Noob", {.locaKey = "GalaxyView.Noob.Shortcut", .locaParameter = "00FF00"}},
            {Banned, "Banned", {.locaKey = "GalaxyView.Banned.Shortcut", .locaParameter = "FFFFFF"}},
            {Outlaw, "Outlaw", {.locaKey = "GalaxyView.Outlaw.Shortcut", .locaParameter = "FF33FF"}},
            {Admin, "Admin", {.locaKey = "GalaxyView.Admin.Shortcut", .locaParameter = "F1953F"}},
            {Deleted, "Deleted", {.locaKey = "GalaxyView.Deleted.Shortcut", .locaParameter = "4F4F4F"}},
            {Unknown, "Unknown", {.locaKey = "GalaxyView.Deleted.Shortcut", .locaParameter = "FFFFFF"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<OccupierStatusFlags>() {
    using enum OccupierStatusFlags;
    // These values are single bits, unlike the running numbers of OccupierStatusType, so a cast
    // between the two gives another status: Inactive is 4 there, and 4 here is InactiveLong. A
    // combination has no row, such as Inactive with Banned, which is 2 + 8 = 10.
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown"},
            {Admin, "Admin"},
            {Inactive, "Inactive"},
            {InactiveLong, "InactiveLong"},
            {Banned, "Banned"},
            {Vacation, "Vacation"},
            {Strong, "Strong"},
            {Noob, "Noob"},
            {HonorableTarget, "HonorableTarget"},
            {Bandit, "Bandit"},
            {Outlaw, "Outlaw"},
        });
    return table;
}

template <>
const EnumTable& TableOf<ActivityState>() {
    using enum ActivityState;
    // Both has a text key but no wire text of its own, while Inactive and Active have the two.
    static const EnumTable table(Unknown,
        {
            {Inactive, "Inactive",
                {.wire = "inactive", .locaKey = "LOCA_SETTINGS_SPY_SYSTEM_TARGET_PLAYER_TYPES_INACTIVE"}},
            {Active, "Active", {.wire = "active", .locaKey = "Settings.TargetType.Active"}},
            {Both, "Both", {.locaKey = "LOCA_SETTINGS_SPY_SYSTEM_TARGET_PLAYER_TYPES_ALL"}},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const EnumTable& TableOf<ActionType>() {
    using enum ActionType;
    // Unknown is not the last member here: it is 6 and Ignore is 7, so a range check that ends at
    // Unknown would drop Ignore.
    static const EnumTable table(Unknown,
        {
            {Apply, "Apply", {.wire = "apply"}},
            {Message, "Message", {.wire = "message"}},
            {BuddyRequest, "BuddyRequest", {.wire = "buddyRequest"}},
            {Unignore, "Unignore", {.wire = "unignore"}},
            {Report, "Report", {.wire = "report"}},
            {Delete, "Delete", {.wire = "delete"}},
            {Unknown, "Unknown", {.wire = "unknown"}},
            {Ignore, "Ignore"},
        });
    return table;
}

template <>
const EnumTable& TableOf<HPRankType>() {
    using enum HPRankType;
    // The number in the wire text follows no single rule: it falls from 3 to 1 for the members 0
    // to 2, then rises from 1 to 3 for the members 3 to 5. Ui is given once for the whole table,
    // and the row of Unknown names MainScene for itself.
    static const EnumTable table(Unknown,
        {
            {Starlord, "Starlord",
                {.wire = "rank_starlord3", .locaKey = "LOCA_HONOR_TITLE_STARLORD", .sprite = "rank_starlord3"}},
            {Emrperor, "Emrperor",
                {.wire = "rank_starlord2", .locaKey = "LOCA_HONOR_TITLE_EMPEROR", .sprite = "rank_starlord2"}},
            {GreatEmperor, "GreatEmperor",
                {.wire = "rank_starlord1", .locaKey = "LOCA_HONOR_TITLE_GREATEMPEROR", .sprite = "rank_starlord1"}},
            {BanditLord, "BanditLord",
                {.wire = "rank_bandit1", .locaKey = "LOCA_HONOR_TITLE_BANDITLORD", .sprite = "rank_bandit1"}},
            {BanditKing, "BanditKing",
                {.wire = "rank_bandit2", .locaKey = "LOCA_HONOR_TITLE_BANDITKING", .sprite = "rank_bandit2"}},
            {Bandit, "Bandit",
                {.wire = "rank_bandit3", .locaKey = "LOCA_HONOR_TITLE_BANDIT", .sprite = "rank_bandit3"}},
            {Unknown, "Unknown",
                {.wire = "unknown", .sprite = "ICON_Person", .spriteCategory = SpriteCategory::MainScene}},
        },
        SpriteCategory::Ui);
    return table;
}

template <>
const EnumTable& TableOf<BuddyRequestType>() {
    using enum BuddyRequestType;
    // All is a member with its own wire text, not a combination of Sent and Received: the values
    // are 0, 1 and 2.
    static const EnumTable table(Unknown,
        {
            {Sent, "Sent", {.wire = "sent"}},
            {Received, "Received", {.wire = "received"}},
            {All, "All", {.wire = "all"}},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const EnumTable& TableOf<ProfileVisibilityType>() {
    using enum ProfileVisibilityType;
    // Unknown is declared first here, so a value-initialised ProfileVisibilityType is Unknown.
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.wire = "unknown"}},
            {Local, "Local", {.wire = "local"}},
            {Global, "Global", {.wire = "global"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<PriorityType>() {
    using enum PriorityType;
    // The values do not rank the notes: Normal is 0, Important 1 and Unimportant 2, so sorting by
    // them puts Normal ahead of Important.
    static const EnumTable table(Unknown,
        {
            {Normal, "Normal", {.wire = "normal", .locaKey = "LOCA_NETWORK_NORMAL"}},
            {Important, "Important", {.wire = "important", .locaKey = "LOCA_NETWORK_IMPORTANT"}},
            {Unimportant, "Unimportant", {.wire = "unimportant", .locaKey = "LOCA_NETWORK_UNIMPORTANT"}},
            {Unknown, "Unknown"},
        });
    return table;
}

}  // namespace zorna

#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

enum class OccupierType : std::uint8_t { Player, Npc, Unknown };
template <>
const EnumTable& TableOf<OccupierType>();

enum class OccupierStatusType : std::uint8_t {
    HonorableTarget,
    Strong,
    Bandit,
    Vacation,
    Inactive,
    LongInactive,
    Noob,
    Banned,
    Outlaw,
    Admin,
    Deleted,
    Unknown,
};
template <>
const EnumTable& TableOf<OccupierStatusType>();

enum class OccupierStatusFlags {
    Unknown = 0,
    Admin = 1,
    Inactive = 2,
    InactiveLong = 4,
    Banned = 8,
    Vacation = 16,
    Strong = 32,
    Noob = 64,
    HonorableTarget = 128,
    Bandit = 256,
    Outlaw = 512,
};
template <>
const EnumTable& TableOf<OccupierStatusFlags>();

enum class ActivityState { Inactive, Active, Both, Unknown };
template <>
const EnumTable& TableOf<ActivityState>();

/// What can be done with another player or an alliance.
enum class ActionType { Apply, Message, BuddyRequest, Unignore, Report, Delete, Unknown, Ignore };
template <>
const EnumTable& TableOf<ActionType>();

/// The ranks that honour points give.
enum class HPRankType : std::uint8_t { Starlord, Emrperor, GreatEmperor, BanditLord, BanditKing, Bandit, Unknown };
template <>
const EnumTable& TableOf<HPRankType>();

enum class BuddyRequestType { Sent, Received, All, Unknown };
template <>
const EnumTable& TableOf<BuddyRequestType>();

/// Whether a profile is the player's of this server or of all servers.
enum class ProfileVisibilityType { Unknown, Local, Global };
template <>
const EnumTable& TableOf<ProfileVisibilityType>();

/// The priority of a note.
enum class PriorityType { Normal, Important, Unimportant, Unknown };
template <>
const EnumTable& TableOf<PriorityType>();

}  // namespace zorna

#pragma once

#include "core/enums/Unknown.h"
#include "messages/records/Combat.h"

namespace zorna {

struct ResultPlayer {
    std::optional<std::int64_t> Id;
    std::string Name;
    std::int64_t CharacterClass = 0;
    bool operator==(const ResultPlayer&) const = default;
};
template <>
struct JsonForm<ResultPlayer> : WhatFits<ResultPlayer> {};

struct ResultMissile {
    std::shared_ptr<const Static::Technology> Technology;
    std::int64_t Amount = 0;
    bool operator==(const ResultMissile&) const = default;
};

struct MissileAttackParticipant {
    CombatSide Side = kUnknown<CombatSide>;
    std::optional<ResultSpaceObject> SpaceObject;
    std::optional<ResultPlayer> Player;
    std::vector<ResultMissile> Missiles;
    bool operator==(const MissileAttackParticipant&) const = default;
};
template <>
const RecordTable& Wire<MissileAttackParticipant>();
template <>
struct JsonForm<MissileAttackParticipant> : WhatFits<MissileAttackParticipant> {};

/// What the missiles found, and what they left of it.
struct MissileAttackTechnology {
    std::shared_ptr<const Static::Technology> Technology;
    std::int64_t Amount = 0;
    std::int64_t Destroyed = 0;
    bool operator==(const MissileAttackTechnology&) const = default;
};
template <>
const RecordTable& Wire<MissileAttackTechnology>();

struct MissileAttackResult {
    std::vector<MissileAttackParticipant> Participants;
    std::vector<MissileAttackTechnology> Technologies;

    /// Each side of the attack; nothing when the report does not name it.
    const MissileAttackParticipant* Attacker() const;
    const MissileAttackParticipant* Defender() const;
    bool IsAttacker(std::int64_t playerId, const PlayerName& name) const;
    const MissileAttackParticipant* GetOpponent(std::int64_t playerId, const PlayerName& name) const;
    std::int64_t MissileHitAmount() const;
    /// The units that the missiles hit, without those of which nothing is known.
    std::vector<MissileAttackTechnology> MissileAttackTechnologies() const;
    bool operator==(const MissileAttackResult&) const = default;

private:
    const MissileAttackParticipant* Find(CombatSide side) const;
};

}  // namespace zorna

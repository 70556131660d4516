#include "messages/records/MissileAttack.h"

#include <algorithm>

#include "api/staticdata/IdConverters.h"
#include "core/enums/Missions.h"
#include "core/json/OneLine.h"
#include "core/json/Record.h"
#include "core/values/NumberExtensions.h"

namespace zorna {

const MissileAttackParticipant* MissileAttackResult::Find(CombatSide side) const {
    const auto found = std::ranges::find(Participants, side, &MissileAttackParticipant::Side);
    return found == Participants.end() ? nullptr : &*found;
}

const MissileAttackParticipant* MissileAttackResult::Attacker() const { return Find(CombatSide::Attacker); }

const MissileAttackParticipant* MissileAttackResult::Defender() const { return Find(CombatSide::Defender); }

bool MissileAttackResult::IsAttacker(std::int64_t playerId, const PlayerName& name) const {
    const auto* attacker = Attacker();
    if (attacker == nullptr || !attacker->Player) {
        return false;
    }
    // The id decides if there is one, as the player may have changed his name since.
    const std::int64_t id = attacker->Player->Id.value_or(0);
    return id != 0 ? id == playerId : attacker->Player->Name == name.NameWithoutFlag();
}

const MissileAttackParticipant* MissileAttackResult::GetOpponent(std::int64_t playerId, const PlayerName& name) const {
    return IsAttacker(playerId, name) ? Defender() : Attacker();
}

std::int64_t MissileAttackResult::MissileHitAmount() const {
    const auto* attacker = Attacker();
    return attacker != nullptr ? NumberExtensions::SumOf(attacker->Missiles, &ResultMissile::Amount) : 0;
}

std::vector<MissileAttackTechnology> MissileAttackResult::MissileAttackTechnologies() const {
    std::vector<MissileAttackTechnology> known;
    std::ranges::copy_if(Technologies, std::back_inserter(known),
        [](const MissileAttackTechnology& hit) { return hit.Amount >= 0 || hit.Destroyed >= 0; });
    return known;
}

template <>
const RecordTable& Wire<ResultPlayer>() {
    using T = ResultPlayer;
    static const RecordTable table = TableFor<T>(
        {{"id", &T::Id}, {"name", &T::Name, OneLine()}, {"characterClass", &T::CharacterClass, SkipNull()}});
    return table;
}

template <>
const RecordTable& Wire<ResultMissile>() {
    using T = ResultMissile;
    static const RecordTable table =
        TableFor<T>({{"technologyId", &T::Technology, TechnologyConverter()}, {"amount", &T::Amount, SkipNull()}});
    return table;
}

template <>
const RecordTable& Wire<MissileAttackParticipant>() {
    using T = MissileAttackParticipant;
    static const RecordTable table = TableFor<T>({
        {"side", &T::Side},
        {"spaceObject", &T::SpaceObject},
        {"player", &T::Player},
        {"missiles", &T::Missiles},
    });
    return table;
}

template <>
const RecordTable& Wire<MissileAttackTechnology>() {
    using T = MissileAttackTechnology;
    static const RecordTable table = TableFor<T>({
        {"technologyId", &T::Technology, TechnologyConverter()},
        {"amount", &T::Amount, SkipNull()},
        {"destroyed", &T::Destroyed, SkipNull()},
    });
    return table;
}

}  // namespace zorna

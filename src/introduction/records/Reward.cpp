#include "introduction/records/Reward.h"

#include "api/staticdata/IdConverters.h"
#include "core/enums/EnumTable.h"
#include "core/enums/Shop.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<ImmersivePlayerIntroduction::TechnologyType>() {
    using enum ImmersivePlayerIntroduction::TechnologyType;
    static const EnumTable table(Unknown,
        {{Amount, "Amount", {.wire = "amount"}}, {AdditionalAmount, "AdditionalAmount", {.wire = "additionalAmount"}},
            {Level, "Level", {.wire = "level"}}, {AdditionalLevel, "AdditionalLevel", {.wire = "additionalLevel"}},
            {Unknown, "Unknown"}});
    return table;
}

template <>
const RecordTable& Wire<ImmersivePlayerIntroduction::Technology>() {
    using T = ImmersivePlayerIntroduction::Technology;
    static const RecordTable table = TableFor<T>({
        {"technologyId", &T::TechnologyDetails, TechnologyConverter()},
        {"type", &T::TechType, SkipNull()},
        {"value", &T::Value, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<ImmersivePlayerIntroduction::Reward>() {
    using T = ImmersivePlayerIntroduction::Reward;
    static const RecordTable table = TableFor<T>({
        {"type", &T::RewardType},
        {"resources", &T::Resources, SkipNull()},
        {"technologies", &T::Technologies, SkipNull()},
    });
    return table;
}

}  // namespace zorna

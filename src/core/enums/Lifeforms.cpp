/*
 * Builds the tables for lifeforms, their tiers and the ways to choose a slot's research, and
 * computes a technology's number from lifeform, build type and slot.
 */
#include "core/enums/Lifeforms.h"

#include "core/enums/EnumTable.h"
#include "core/enums/Technologies.h"

namespace zorna {

template <>
const EnumTable& TableOf<LifeformTypes>() {
    using enum LifeformTypes;
    // The Unknown row brings its own sprite category, Resources, while the table as a whole is
    // given Ui.
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown",
                {.locaKey = "LOCA_LIFEFORM_NONE", .sprite = "lifeforms", .spriteCategory = SpriteCategory::Resources}},
            {Humans, "Humans", {.sprite = "lifeform_human_1"}},
            {Lithari, "Lithari", {.sprite = "lifeform_lithari_1"}},
            {Mechas, "Mechas", {.sprite = "lifeform_mecha_1"}},
            {Ostavi, "Ostavi", {.sprite = "lifeform_ostavi_1"}},
        },
        SpriteCategory::Ui);
    return table;
}

std::int64_t GetTechnologyIdForSlot(LifeformTypes lifeform, BuildTypes buildType, std::int64_t slot) {
    // Each part has its own decimal places: Lithari (2), a build type numbered 1 and slot 3 give
    // 10000 + 2000 + 100 + 3 = 12103. The results stay distinct only for slots from 0 to 99 and
    // build types from 0 to 9; slot 100 would equal slot 0 of the next build type. Reordering
    // LifeformTypes changes the results.
    return 10'000 + 1'000 * static_cast<std::int64_t>(lifeform) + 100 * static_cast<std::int64_t>(buildType) + slot;
}

template <>
const EnumTable& TableOf<LifeformTierTypes>() {
    using enum LifeformTierTypes;
    static const EnumTable table(
        Unknown, {{Unknown, "Unknown"}, {TierOne, "TierOne"}, {TierTwo, "TierTwo"}, {TierThree, "TierThree"}});
    return table;
}

template <>
const EnumTable& TableOf<LifeformTechtreeSlotSelectionOptionTypes>() {
    using enum LifeformTechtreeSlotSelectionOptionTypes;
    static const EnumTable table(Unknown,
        {
            {Guaranteed, "Guaranteed", {.wire = "guaranteed"}},
            {Random, "Random", {.wire = "random"}},
            {Artifacts, "Artifacts", {.wire = "artifacts"}},
            {Unknown, "Unknown"},
        });
    return table;
}

}  // namespace zorna

/*
 * Builds the table of officers with their sprites.
 */
#include "core/enums/Officers.h"

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<StaticOfficerType>() {
    using enum StaticOfficerType;
    // From Commander (2) to Technocrat (6) the sprite index is the number minus 2, but
    // CommandingStaff (12) has officers_5. Take the sprite from the row and do not compute it.
    // None and Unknown have no sprite.
    static const EnumTable table(Unknown,
        {
            {None, "None"},
            {Unknown, "Unknown"},
            {Commander, "Commander", {.sprite = "officers_0"}},
            {Admiral, "Admiral", {.sprite = "officers_1"}},
            {Engineer, "Engineer", {.sprite = "officers_2"}},
            {Geologist, "Geologist", {.sprite = "officers_3"}},
            {Technocrat, "Technocrat", {.sprite = "officers_4"}},
            {CommandingStaff, "CommandingStaff", {.sprite = "officers_5"}},
        },
        SpriteCategory::Ui);
    return table;
}

}  // namespace zorna

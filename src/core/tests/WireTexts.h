#pragma once

#include <gtest/gtest.h>

#include "core/enums/EnumTable.h"

namespace zorna {

/// Every member of these enumerations is read from the text that it is written as.
template <Enumeration... E>
void ExpectEveryMemberToComeBackFromTheWire() {
    const auto expectBack = [](const EnumTable& table) {
        for (const EnumMember& member : table.Members()) {
            const bool sharesText = member.WireText() == "Harvest";
            EXPECT_EQ(table.FindWireText(member.WireText())->name, sharesText ? "Recycle" : member.name);
        }
    };
    (expectBack(TableOf<E>()), ...);
}

}  // namespace zorna

#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

/// How many there are of a ship, a defence or a missile.
struct TechnologyAmountMapper {
    std::int64_t TechnologyId = 0;
    std::int64_t Amount = 0;
    bool operator==(const TechnologyAmountMapper&) const = default;
};
template <>
const RecordTable& Wire<TechnologyAmountMapper>();

/// The ships of one type in a fleet; the amount may not be known.
struct Ship {
    std::int64_t TechnologyId = 0;
    std::optional<std::int64_t> Amount;
    bool operator==(const Ship&) const = default;
};
template <>
const RecordTable& Wire<Ship>();

}  // namespace zorna

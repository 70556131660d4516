#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

enum class SpaceObjectType : std::uint8_t;

/// The building fields of a planet.
struct Fields {
    std::int64_t Used = 0;
    std::int64_t Total = 0;

    bool HasSpaceLeftForBuildings() const { return Used < Total; }
    bool operator==(const Fields&) const = default;
};
template <>
const RecordTable& Wire<Fields>();

struct Temperature {
    std::int64_t Min = 0;
    std::int64_t Max = 0;
    bool operator==(const Temperature&) const = default;
};
template <>
const RecordTable& Wire<Temperature>();

/// The moon of a planet, or the planet of a moon.
struct SiblingSpaceObject {
    std::int64_t Id = 0;
    SpaceObjectType Type{};
    bool operator==(const SiblingSpaceObject&) const = default;
};
template <>
const RecordTable& Wire<SiblingSpaceObject>();

}  // namespace zorna

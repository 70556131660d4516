#pragma once

#include "core/json/JsonForm.h"
#include "core/values/SemanticVersion.h"

namespace zorna {

/// The version of the joined game server. Its static data change when the hash does.
struct GameVersion {
    SemanticVersion Version;
    std::string StaticDataHash;
    bool IsAttackBlockActive = false;
    bool operator==(const GameVersion&) const = default;
};

template <>
const RecordTable& Wire<GameVersion>();

}  // namespace zorna

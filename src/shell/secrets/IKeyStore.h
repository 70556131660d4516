#pragma once

#include <optional>
#include <string>

#include "core/tasks/Task.h"

namespace zorna {

/// The system's store of keys, which protects them with the device's lock or the user's password.
class IKeyStore {
public:
    virtual ~IKeyStore() = default;
    /// The entry, empty when there is none yet; nothing when no store answers.
    virtual Task<std::optional<std::string>> Read(std::string name) = 0;
    /// Whether the store has kept the entry.
    virtual Task<bool> Write(std::string name, std::string value) = 0;
};

}  // namespace zorna

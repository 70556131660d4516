#pragma once

#include <optional>
#include <string>

#include "core/tasks/Task.h"

namespace zorna {

/// Encrypts the few secrets that the device keeps. What comes out can be stored like any text.
class ISecretProtection {
public:
    virtual ~ISecretProtection() = default;
    /// Fetches the key. Nothing can be protected or revealed before its end; it never fails.
    virtual Task<> Load() = 0;
    /// The encrypted secret; empty when no key could be kept, as nobody could ever read it.
    virtual std::string Protect(const std::string& secret) = 0;
    /// The secret; nothing when its key is gone. A text that was never protected is given back as it is.
    virtual std::optional<std::string> Reveal(const std::string& stored) = 0;
    virtual bool IsProtected(const std::string& stored) const = 0;
};

}  // namespace zorna

#pragma once

#include <optional>
#include <string>

namespace zorna {

inline constexpr int kKeySize = 32;

/// AES-256-GCM: whoever changes the bytes makes them unreadable.
std::string Encrypt(const std::string& key, const std::string& secret);
std::optional<std::string> Decrypt(const std::string& key, const std::string& bytes);

}  // namespace zorna

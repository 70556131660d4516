#include "core/storage/GameInstallationProvider.h"

#include <fmt/format.h>

#include <random>

#include "core/storage/IPreferences.h"

namespace zorna {
namespace {

/// A random UUID, version 4: the version and the variant stand in the third and the fourth group.
std::string NewId() {
    std::random_device random;
    const std::uint32_t second = random();
    const std::uint32_t third = random();
    return fmt::format("{:08x}-{:04x}-4{:03x}-{:04x}-{:04x}{:08x}", random(), second >> 16, second & 0xfff,
        0x8000 | (third >> 16 & 0x3fff), third & 0xffff, random());
}

}  // namespace

const std::string& GameInstallationProvider::InstallationId() {
    if (m_instId.empty()) {
        m_instId = m_preferences.Get<std::string>(InstallationIdKey());
    }
    if (m_instId.empty()) {
        m_instId = NewId();
        m_preferences.Set(InstallationIdKey(), m_instId);
    }
    return m_instId;
}

}  // namespace zorna

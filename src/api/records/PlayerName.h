#pragma once

#include "api/records/Language.h"
#include "core/container/AppWide.h"
#include "core/values/GameplayHelpers.h"

namespace zorna {

/// Whether players' names are shown with the flags of their languages, which the joined server decides.
class IPlayerNameFlags : public AppWide<IPlayerNameFlags> {
public:
    virtual ~IPlayerNameFlags() = default;
    virtual bool AllowLiveLanguageChange() const = 0;
};

class PlayerName {
public:
    static constexpr std::size_t MinLength = GameplayHelpers::kShortestPlayerName;
    static constexpr std::size_t MaxLength = GameplayHelpers::kLongestPlayerName;

    PlayerName() = default;
    /// With the server's code of the player's language, in any case.
    PlayerName(std::string name, std::string_view wmCode = "");

    const std::string& NameWithoutFlag() const { return m_name; }
    const zorna::Language& Language() const { return m_language; }

    static bool ShouldShowFlag();
    /// The flag as it follows a name.
    static std::string GetFlagString(const zorna::Language& language);
    /// As the markup of a label: the name as the player wrote it, and the flag.
    std::string ToString() const;

    bool operator==(const PlayerName&) const = default;

private:
    std::string m_name;
    zorna::Language m_language;
};

}  // namespace zorna

#pragma once

#include <string>
#include <string_view>

#include "core/enums/App.h"
#include "core/enums/Enumeration.h"
#include "core/enums/Unknown.h"

namespace zorna {

/// What a link into the app asks for: "zrk://game?view=Game_Alliance". The default one asks for nothing.
struct DeepLink {
    /// The scene in which the command runs.
    zorna::Scene Scene = kUnknown<zorna::Scene>;
    std::string CommandName;
    std::string Parameter;

    static DeepLink FromUrl(std::string_view url);
    std::string ToString() const { return ToEnumMemberString(Scene) + " " + CommandName + "=" + Parameter; }
    bool operator==(const DeepLink&) const = default;
};

}  // namespace zorna

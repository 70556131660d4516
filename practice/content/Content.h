#pragma once

#include <map>
#include <string>

#include "practice/endpoints/Endpoint.h"

namespace zorna::practice {

/// The pictures and tables that the content server offers, by name.
struct ContentState {
    std::map<std::string, std::string> Files = {};
};

/// A catalogue with the size and digest of each file, and the files by their digests.
std::vector<Endpoint> ContentEndpoints();
inline constexpr std::string_view kContentFilePath = "zorna_zrk_assets/live/shared/{}/files/{}";

/// A chart of the stars of each sector: enough to watch them come.
std::map<std::string, std::string> SectorCharts();
/// The flickering portrait that an achievement gives.
std::string LanternFilm();

}  // namespace zorna::practice

#include <fmt/format.h>

#include <random>

#include "practice/content/Content.h"

namespace zorna::practice {

namespace {

constexpr int kSectors = 24;
constexpr int kStars = 3000;
constexpr unsigned kMapSide = 1000;

std::string Chart(unsigned sector) {
    std::minstd_rand random(sector);
    std::string chart =
        fmt::format(R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {0} {0}" fill="#EAF3FF">)", kMapSide);
    for (int star = 0; star < kStars; ++star) {
        const auto x = random() % kMapSide;
        const auto y = random() % kMapSide;
        chart += fmt::format(
            R"(<circle cx="{}" cy="{}" r="{:.1f}"/>)", x, y, 0.5 + 0.1 * static_cast<double>(random() % 15));
    }
    return chart + "</svg>\n";
}

}  // namespace

std::map<std::string, std::string> SectorCharts() {
    std::map<std::string, std::string> charts;
    for (unsigned sector = 1; sector <= kSectors; ++sector) {
        charts.emplace(fmt::format("charts/sector-{:02}.svg", sector), Chart(sector));
    }
    return charts;
}

}  // namespace zorna::practice

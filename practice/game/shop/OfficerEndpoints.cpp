/*
 * Offers officers for hire and books the time for which they serve. The price list and the hiring
 * handler read the same two tables, one with a weekly price for each officer and one with the
 * durations. A hire is paid first and then passed to Employ, which stands outside the unnamed
 * namespace so that other code can call it too.
 */
#include <algorithm>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/planets/Prices.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

struct Hire {
    int Id;
    std::int64_t AWeek;
};
constexpr Hire kHires[] = {
    {kCommander, 750}, {kAdmiral, 500}, {kEngineer, 500}, {kGeologist, 1250}, {kTechnocrat, 1000}, {kStaff, 3500}};
// The second number is the weeks charged, not the weeks served: 90 days cost ten weeks, so an
// officer at 500 a week costs 5000 for them.
constexpr std::pair<std::chrono::seconds, int> kTimes[] = {{7 * 24h, 1}, {90 * 24h, 10}};

Answer GetOfficers(const Request&, World& world) {
    Json offers = Json::array();
    for (const Hire& hire : kHires) {
        Json durations = Json::array();
        for (const auto& [time, weeks] : kTimes) {
            const std::int64_t price = hire.AWeek * weeks;
            durations.push_back({{"duration", time.count()},
                {"price", {{"currency", "darkMatter"}, {"amount", price}, {"originalAmount", price}}}});
        }
        offers.push_back({{"officerId", hire.Id}, {"durations", durations}});
        if (world.Planets.HasOfficer(hire.Id)) {
            offers.back()["expires"] = UnixTime(world.Planets.ServesUntil(hire.Id));
        }
    }
    return {200, offers};
}

Answer PostHire(const Request& request, World& world) {
    const int id = std::stoi(request.Captures[0]);
    const std::int64_t duration = request.Content().at("duration");
    const auto hire = std::ranges::find(kHires, id, &Hire::Id);
    // The duration must match a table entry to the second, 604800 or 7776000; another one is
    // refused just like an unknown officer.
    const auto time = std::ranges::find_if(kTimes, [&](const auto& each) { return each.first.count() == duration; });
    if (hire == std::end(kHires) || time == std::end(kTimes)) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "officer"}}};
    }
    PayInDarkMatter(world, hire->AWeek * time->second, Naming::Plain);
    // Hiring the staff extends the term of each one in kFiveOfficers, while another id matches
    // just its own entry.
    for (const int each : kFiveOfficers) {
        if (id == each || id == kStaff) {
            Employ(world, each, time->first);
        }
    }
    return {200};
}

}  // namespace

void Employ(World& world, int officer, std::chrono::seconds time) {
    Moment& end = world.Planets.Officers[officer];
    // Time is added to a term that still runs, and counted from now once it has lapsed: with 3
    // days left, a week more gives 10 days.
    end = std::max(end, world.Now()) + time;
}

std::vector<Endpoint> OfficerEndpoints() {
    return {
        {"GET", "player/me/shop/officers", GetOfficers},
        {"POST", "player/me/shop/officer/{}/buy", PostHire},
    };
}

}  // namespace zorna::practice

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
constexpr int kStaff = 12;
constexpr Hire kHires[] = {{2, 750}, {3, 500}, {4, 500}, {5, 1250}, {6, 1000}, {kStaff, 3500}};
constexpr std::pair<std::chrono::seconds, int> kTimes[] = {{7 * 24h, 1}, {90 * 24h, 10}};

Json& Contracts(World& world) { return world.Player.Record["officers"]; }

Json* ContractOf(World& world, int id) {
    const auto found =
        std::ranges::find_if(Contracts(world), [&](const Json& contract) { return contract.at("officerId") == id; });
    return found != Contracts(world).end() ? &*found : nullptr;
}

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
        const Json* contract = ContractOf(world, hire.Id);
        if (contract != nullptr && contract->at("expires") > UnixTime(world.Now())) {
            offers.back()["expires"] = contract->at("expires");
        }
    }
    return {200, offers};
}

Answer PostHire(const Request& request, World& world) {
    const int id = std::stoi(request.Captures[0]);
    const std::int64_t duration = request.Content().at("duration");
    const auto hire = std::ranges::find(kHires, id, &Hire::Id);
    const auto time = std::ranges::find_if(kTimes, [&](const auto& each) { return each.first.count() == duration; });
    if (hire == std::end(kHires) || time == std::end(kTimes)) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "officer"}}};
    }
    PayInDarkMatter(world, hire->AWeek * time->second, Naming::Plain);
    Employ(world, id, time->first);
    if (id == kStaff) {
        for (const Hire& each : kHires) {
            if (each.Id != kStaff) {
                Employ(world, each.Id, time->first);
            }
        }
    }
    return {200};
}

}  // namespace

void Employ(World& world, int officer, std::chrono::seconds time) {
    Json* contract = ContractOf(world, officer);
    if (contract == nullptr) {
        Contracts(world).push_back({{"officerId", officer}, {"expires", 0}});
        contract = &Contracts(world).back();
    }
    const std::int64_t from = std::max((*contract)["expires"].get<std::int64_t>(), UnixTime(world.Now()));
    (*contract)["expires"] = from + time.count();
    world.Planets.Officers[officer] = Moment(std::chrono::seconds(from) + time);
}

std::vector<Endpoint> OfficerEndpoints() {
    return {
        {"GET", "player/me/shop/officers", GetOfficers},
        {"POST", "player/me/shop/officer/{}/buy", PostHire},
    };
}

}  // namespace zorna::practice

#include "practice/steering/SteeringEndpoints.h"

#include "practice/World.h"
#include "practice/steering/Steering.h"

namespace zorna::practice {

namespace {

Answer PutClock(const Request& request, Steering& steering) {
    steering.SetClockOffset(std::chrono::seconds(request.Content().at("offset").get<std::int64_t>()));
    return {204};
}

Answer PutSpeed(const Request& request, Steering& steering) {
    const double factor = request.Content().at("factor");
    steering.Visit([=](World& world) { world.SetSpeed(factor); });
    return {204};
}

Answer PostFleets(const Request& request, Steering& steering) {
    const Json content = request.Content();
    FleetOrder order;
    order.Side = content.value("side", order.Side);
    order.PlanetId = content.value("planet", order.PlanetId);
    order.Count = content.value("count", order.Count);
    if (content.contains("way")) {
        order.Way = std::chrono::seconds(content.at("way").get<std::int64_t>());
    }
    steering.Visit([&](World& world) { OrderFleets(world, order); });
    return {204};
}

Answer PostDisturbance(const Request& request, Steering& steering) {
    const Json content = request.Content();
    Disturbance disturbance{
        .Method = content.value("method", ""),
        .Path = content.value("path", ""),
        .Times = content.value("times", 1),
        .Status = content.value("status", 0),
        .Does = content.value("does", false),
        .ErrorTypes = content.value("errorTypes", std::vector<std::string>()),
        .Empty = content.value("empty", false),
        .Delay = std::chrono::milliseconds(content.value("delay", 0)),
        .Hold = content.value("hold", false),
        .Cut = content.value("cut", false),
        .Unheard = content.value("unheard", false),
        .Endless = content.value("endless", false),
    };
    const auto headers = content.value("headers", std::map<std::string, std::string>());
    disturbance.Headers.insert(headers.begin(), headers.end());
    if (content.contains("body")) {
        disturbance.Body = content["body"];
    }
    return {201, {{"id", steering.Disturb(std::move(disturbance))}}};
}

Answer DeleteDisturbance(const Request& request, Steering& steering) {
    steering.Release(std::atoi(request.Captures[0].c_str()));
    return {204};
}

Answer GetRequests(const Request& request, Steering& steering) {
    if (const auto count = request.Parameters.find("atLeast"); count != request.Parameters.end()) {
        steering.WaitForRequests(std::strtoul(count->second.c_str(), nullptr, 10));
    }
    Json all = Json::array();
    for (const auto& each : steering.Requests()) {
        Json headers = Json::object();
        for (const auto& [name, value] : each.Headers) {
            headers[name] = value;
        }
        all.push_back({{"method", each.Method}, {"path", each.Path}, {"query", each.Query}, {"headers", headers},
            {"body", each.Body}});
    }
    return {200, all};
}

Answer DeleteRequests(const Request&, Steering& steering) {
    steering.ForgetRequests();
    return {204};
}

Answer DeleteSessions(const Request&, Steering& steering) {
    steering.EndGameSessions();
    return {204};
}

}  // namespace

std::vector<EndpointOf<Steering>> SteeringEndpoints() {
    return {
        {"PUT", "clock", PutClock},
        {"PUT", "speed", PutSpeed},
        {"POST", "fleets", PostFleets},
        {"POST", "disturbances", PostDisturbance},
        {"DELETE", "disturbances/{}", DeleteDisturbance},
        {"GET", "requests", GetRequests},
        {"DELETE", "requests", DeleteRequests},
        {"DELETE", "sessions", DeleteSessions},
    };
}

}  // namespace zorna::practice

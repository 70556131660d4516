#include "practice/PracticeServer.h"

#include <fmt/chrono.h>

#include <algorithm>

#include "practice/World.h"
#include "practice/content/Content.h"
#include "practice/endpoints/AppHeaders.h"
#include "practice/game/Endpoints.h"
#include "practice/lobby/Endpoints.h"
#include "practice/steering/SteeringEndpoints.h"

namespace zorna::practice {

namespace {

constexpr std::string_view kContentPath = "/content/";
constexpr std::string_view kLobbyPath = "/lobby/";
constexpr std::string_view kGameServersPath = "/game/";
constexpr std::string_view kGamePath = "/game/server/";
constexpr std::string_view kPicturesPath = "/game/server/static/images/";
constexpr std::string_view kStorePath = "/store/";
constexpr std::string_view kSteeringPath = "/practice/";

HeaderMap AdmitToLobby(const HttpRequest& request, World&) {
    RequireAppHeaders(request);
    return {};
}

HeaderMap AdmitAnybody(const HttpRequest&, World&) { return {}; }

struct Service {
    std::string_view Path;
    HeaderMap (*Admit)(const HttpRequest&, World&);  ///< refuses, or gives headers for the answer
    std::vector<Endpoint> Endpoints;
};

const Service* FindService(const HttpRequest& request) {
    static const std::vector<Service> services{
        {kContentPath, AdmitAnybody, ContentEndpoints()},
        {kLobbyPath, AdmitToLobby, LobbyEndpoints()},
        {kStorePath, AdmitAnybody, StoreEndpoints()},
        {kPicturesPath, AdmitAnybody, PictureEndpoints()},
        {kGamePath, AdmitToGame, GameEndpoints()},
    };
    const auto found =
        std::ranges::find_if(services, [&](const Service& each) { return request.Path.starts_with(each.Path); });
    return found == services.end() ? nullptr : &*found;
}

/// Takes the name of the universe out of the path, as all of them answer alike. Whatever is for none is the first
/// one's.
std::string TakeUniverse(std::string& path) {
    const std::size_t end = path.starts_with(kGamePath) ? path.find('/', kGamePath.size()) : std::string::npos;
    if (end == std::string::npos) {
        return kFirstUniverse;
    }
    const std::string universe = path.substr(kGamePath.size(), end - kGamePath.size());
    path.erase(kGamePath.size(), universe.size() + 1);
    return universe;
}

/// Turns refusals into answers, whether they come from a service's door or from deep in an endpoint.
template <class F>
Answer AnswerOf(F reply) {
    try {
        return reply();
    } catch (const Refusal& refusal) {
        return refusal.ToAnswer();
    } catch (const Json::exception& error) {
        const Json unreadable{{"name", "body"}, {"details", error.what()}};
        return Refusal{400, {"INPUT_VALIDATION_FAILURE"}, {{"validationErrors", {unreadable}}}}.ToAnswer();
    }
}

Answer Run(const Service& service, const HttpRequest& request, World& world) {
    const std::int64_t planet = world.Player.Record.at("currentSpaceObjectId");
    const Answer answer = Call(service.Endpoints, request, world);
    if (request.Method != "GET" && answer.Status < 300 && !answer.ChangesNothing) {
        NoticeDeed(world, {request});
        NoticeTask(world, {request});
        world.Deeds.push_back({request.Method + " " + request.Path, planet});
    }
    return answer;
}

void ClearLists(Json& body) {
    if (body.is_array()) {
        body.clear();
    } else if (body.is_object()) {
        for (Json& member : body) {
            ClearLists(member);
        }
    }
}

HttpAnswer ToHttp(const Answer& answer) {
    return {answer.Status, answer.Headers, answer.Body.is_null() ? answer.File : answer.Body.dump()};
}

}  // namespace

Addresses::Addresses(int port) {
    const auto at = [&](std::string_view path) { return fmt::format("https://127.0.0.1:{}{}", port, path); };
    Content = at(kContentPath.substr(0, kContentPath.size() - 1));
    Lobby = at(kLobbyPath);
    GameServers = at(kGameServersPath);
    Game = at(kGamePath) + kFirstUniverse + "/";
    Store = at(kStorePath);
    Steering = at(kSteeringPath);
}

PracticeServer::PracticeServer(const std::filesystem::path& folder, int port)
    : m_certificates(CertificatesIn(folder))
    , m_server(m_certificates, port, [this](HttpRequest request) { return Reply(std::move(request)); }) {
    Visit([this](World& world) { world.Lobby.GameServers = At().GameServers; });
}

PracticeServer::~PracticeServer() { Stop(); }

void PracticeServer::Stop() {
    ReleaseAll();
    m_server.Stop();
}

HttpAnswer PracticeServer::Reply(HttpRequest request) {
    if (request.Path.starts_with(kSteeringPath)) {
        request.Path.erase(0, kSteeringPath.size());
        return ToHttp(AnswerOf([&] { return Call<Steering>(SteeringEndpoints(), request, *this); }));
    }
    const std::string universe = TakeUniverse(request.Path);
    const Service* service = FindService(request);
    if (!service) {
        return {404};
    }
    request.Path.erase(0, service->Path.size());
    struct Work {
        std::atomic<int>& Count;
        explicit Work(std::atomic<int>& count)
            : Count(count) {
            ++Count;
        }
        Work(const Work&) = delete;
        Work& operator=(const Work&) = delete;
        ~Work() { --Count; }
    } const work(m_working);
    const Arrival arrival = Arrive(request);
    const Disturbance& effects = arrival.Effects;
    if (effects.Unheard) {
        if (effects.Late) {
            Visit([&](World& world) {
                world.After(*effects.Late, [service, request, universe](World& first) {
                    AnswerOf([&] {
                        World& later = first.Universes.At(universe);
                        service->Admit(request, later);
                        const Turn turn(later, later.Session.PlayerOf(request));
                        return Run(*service, request, later);
                    });
                });
            });
        }
        Await(arrival);
        return {.Body = "broken off", .Cut = true};
    }

    Answer answer;
    Visit([&](World& first) {
        HeaderMap headers;
        answer = AnswerOf([&] {
            World& world = first.Universes.At(universe);
            headers = service->Admit(request, world);
            const Turn turn(world, world.Session.PlayerOf(request));
            const Answer refusal = Refusal{effects.Status, effects.ErrorTypes}.ToAnswer();
            if (effects.Late) {
                headers.clear();
                world.After(*effects.Late, [service, request, player = world.Player.Id()](World& later) {
                    const Turn turn(later, player);
                    AnswerOf([&] { return Run(*service, request, later); });
                });
            } else if (effects.Does) {
                Run(*service, request, world);
            }
            return effects.Status ? refusal : Run(*service, request, world);
        });
        answer.Headers.merge(headers);
    });
    if (effects.Empty) {
        ClearLists(answer.Body);
    }
    Await(arrival);

    HttpAnswer sent = ToHttp(answer);
    sent.Headers.insert(effects.Headers.begin(), effects.Headers.end());
    sent.Headers.emplace("Date", fmt::format("{:%a, %d %b %Y %H:%M:%S} GMT", fmt::gmtime(Now())));
    sent.Headers.emplace("x-request-id", std::to_string(arrival.Number));
    sent.Body = effects.Body.value_or(sent.Body);
    sent.Cut = effects.Cut;
    sent.Endless = effects.Endless;
    return sent;
}

}  // namespace zorna::practice

#include <algorithm>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/introduction/Progress.h"
#include "practice/game/planets/Orders.h"

namespace zorna::practice {
namespace {

template <class Part>
const Part& Find(const std::vector<Part>& parts, const std::string& id) {
    const auto found = std::ranges::find(parts, std::stoi(id), &Part::Id);
    if (found == parts.end()) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "introduction"}}};
    }
    return *found;
}

const Chapter& ChapterOf(const Request& request) { return Find(Chapters(), request.Captures.at(0)); }
const ChapterTask& TaskOf(const Request& request) { return Find(ChapterOf(request).Tasks, request.Captures.at(1)); }
const ChapterAction& ActionOf(const Request& request) { return Find(TaskOf(request).Actions, request.Captures.at(2)); }

Answer GetStaticChapters(const Request& request, World&) {
    const std::string& locale = request.Parameter("locale");
    Json chapters = Json::array();
    for (const Chapter& chapter : Chapters()) {
        Json tasks = Json::array();
        for (const ChapterTask& task : chapter.Tasks) {
            Json actions = Json::array();
            for (const ChapterAction& action : task.Actions) {
                actions.push_back(action.Details);
                actions.back().update({{"id", action.Id}, {"name", action.Name.In(locale)}, {"type", action.Type}});
            }
            tasks.push_back({{"id", task.Id}, {"title", task.Title.In(locale)},
                {"description", task.Description.In(locale)}, {"rewards", task.Rewards}, {"actions", actions}});
        }
        chapters.push_back(
            {{"id", chapter.Id}, {"name", chapter.Name.In(locale)}, {"rewards", chapter.Rewards}, {"tasks", tasks}});
    }
    return {200, chapters};
}

Answer GetChapters(const Request&, World& world) {
    LookAround(world);
    Json chapters = Json::array();
    for (const Chapter& chapter : Chapters()) {
        const auto isClaimable = [&](const ChapterTask& task) { return StateOf(world, task) == "claimable"; };
        chapters.push_back({{"id", chapter.Id}, {"state", StateOf(world, chapter)},
            {"tasksClaimable", std::ranges::count_if(chapter.Tasks, isClaimable)},
            {"actionTracked", world.Introduction.Tracked / 100 == chapter.Id}});
    }
    return {200, chapters};
}

Answer GetTasks(const Request& request, World& world) {
    LookAround(world);
    Json tasks = Json::array();
    for (const ChapterTask& task : ChapterOf(request).Tasks) {
        Json actions = Json::array();
        for (const ChapterAction& action : task.Actions) {
            actions.push_back({{"id", action.Id}, {"state", StateOf(world, action)}});
        }
        tasks.push_back({{"id", task.Id}, {"state", StateOf(world, task)}, {"actions", actions}});
    }
    return {200, tasks};
}

Answer PatchTracking(const Request& request, World& world) {
    const ChapterAction& action = ActionOf(request);
    int& tracked = world.Introduction.Tracked;
    if (request.Content().at("track").get<bool>()) {
        if (StateOf(world, action) == "done") {
            throw Refusal{409, {"SERVICE_ERROR"}};
        }
        tracked = action.Id;
    } else if (tracked == action.Id) {
        tracked = 0;
    }
    return {204};
}

/// Marks an action as done, but only one that happens inside the client. All others have to be done.
Answer PatchDone(const Request& request, World& world) {
    const ChapterAction& action = ActionOf(request);
    if (action.Type != "visit_tech_tree" && action.Type != "set_ipi_mode") {
        throw Refusal{409, {"SERVICE_ERROR"}};
    }
    Finish(world, action);
    return {204};
}

void Give(World& world, const std::vector<Json>& rewards) {
    Planet& planet = world.CurrentPlanet();
    for (const Json& reward : rewards) {
        for (const Json& each : reward.value("resources", Json::array())) {
            if (each.at("resource") == "darkMatter") {
                world.Player.FindDarkMatter(each.at("amount"));
            } else {
                planet.Stock[each.at("resource")] += each.at("amount").get<double>();
            }
        }
        for (const Json& each : reward.value("technologies", Json::array())) {
            Give(world, planet, each.at("technologyId"), each.at("value"));
        }
    }
}

template <class Part>
Answer Claim(World& world, const Part& part, std::set<int>& claimed) {
    const std::string state = StateOf(world, part);
    if (state != "claimable") {
        throw Refusal{409, {state == "done" ? "RewardsAlreadyClaimed" : "TaskNotFinished"}};
    }
    claimed.insert(part.Id);
    Give(world, part.Rewards);
    return {204};
}

Answer PostChapterClaim(const Request& request, World& world) {
    const Answer answer = Claim(world, ChapterOf(request), world.Introduction.ClaimedChapters);
    if (world.Introduction.ClaimedChapters.size() == Chapters().size()) {
        world.Planets.Haste = 1;
    }
    return answer;
}
Answer PostTaskClaim(const Request& request, World& world) {
    return Claim(world, TaskOf(request), world.Introduction.ClaimedTasks);
}

}  // namespace

void BeginIntroduction(World& world) { world.Introduction = {.IsOver = false}; }

std::vector<Endpoint> IntroductionEndpoints() {
    return {
        {"GET", "static/immersivePlayerIntroduction/chapters", GetStaticChapters},
        {"GET", "player/me/immersivePlayerIntroduction/chapters", GetChapters},
        {"GET", "player/me/immersivePlayerIntroduction/chapters/{}/tasks", GetTasks},
        {"PATCH", "player/me/immersivePlayerIntroduction/chapters/{}/tasks/{}/actions/{}/track", PatchTracking},
        {"PATCH", "player/me/immersivePlayerIntroduction/chapters/{}/tasks/{}/actions/{}/done", PatchDone},
        {"POST", "player/me/immersivePlayerIntroduction/chapters/{}/rewards/claim", PostChapterClaim},
        {"POST", "player/me/immersivePlayerIntroduction/chapters/{}/tasks/{}/rewards/claim", PostTaskClaim},
    };
}

}  // namespace zorna::practice

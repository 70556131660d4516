/*
 * Lists, saves and deletes fleet presets, which are kept as JSON arrays in the world's plans, one
 * array for each kind named in the path. The handlers reach their array through TemplatesOf and
 * change it in place. Saving checks the officer, then the name, then either overwrites a preset or
 * adds one if a slot is free.
 */
#include <algorithm>

#include "core/collections/Texts.h"
#include "practice/World.h"
#include "practice/game/Endpoints.h"

namespace zorna::practice {
namespace {

// Gives a reference into the world, so what a caller changes in it is kept. A kind that has no
// array is refused.
Json& TemplatesOf(const Request& request, World& world) {
    const auto found = world.Plans.Templates.find(request.Captures[0]);
    if (found == world.Plans.Templates.end()) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "fleetTemplate"}}};
    }
    return found->second;
}

Answer GetTemplates(const Request& request, World& world) { return {200, TemplatesOf(request, world)}; }

void RequireOfficer(const World& world, int officer) {
    if (!world.Planets.HasOfficer(officer)) {
        throw Refusal{403, {"MISSING_OFFICER"}, {{"officerId", officer}}};
    }
}

/// Keeps a preset; one without an id is new.
Answer PostTemplate(const Request& request, World& world) {
    Json& templates = TemplatesOf(request, world);
    RequireOfficer(world, request.Captures[0] == "standard" ? kCommander : kAdmiral);
    Json saved = request.Content();
    saved["name"] = Trim(saved.at("name").get<std::string>());
    // The body has to carry the member id, because at throws without it. An id that matches no
    // preset counts as new and is replaced by a fresh number below.
    const auto isSame = [&](const Json& each) { return each.at("id") == saved.at("id"); };
    const auto existing = std::ranges::find_if(templates, isSame);
    // The preset being saved is left out of the comparison, so it can keep its own name.
    if (std::ranges::any_of(
            templates, [&](const Json& each) { return !isSame(each) && each.at("name") == saved.at("name"); })) {
        throw Refusal{409, {"NAME_ALREADY_USED"}};
    }
    if (existing != templates.end()) {
        *existing = saved;
        return {201, saved};
    }
    // Overwriting has returned by now, so a full list still lets existing presets be changed. The
    // limit holds for one kind, not for all together.
    if (templates.size() >= world.Player.Record.at("fleetTemplateSlots").get<std::size_t>()) {
        throw Refusal{409, {"FLEET_TEMPLATE_LIMIT"}};
    }
    // The counter is shared by all kinds, so two arrays do not get the same new number.
    saved["id"] = ++world.Plans.LastTemplate;
    templates.push_back(saved);
    return {201, saved};
}

Answer DeleteTemplate(const Request& request, World& world) {
    Json& templates = TemplatesOf(request, world);
    const auto id = std::stoll(request.Captures[1]);
    const auto found = std::ranges::find_if(templates, [&](const Json& each) { return each.at("id") == id; });
    if (found == templates.end()) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "fleetTemplate"}}};
    }
    templates.erase(found);
    return {204};
}

}  // namespace

std::vector<Endpoint> TemplateEndpoints() {
    return {
        {"GET", "player/me/fleetTemplates/{}", GetTemplates},
        {"POST", "player/me/fleetTemplates/{}", PostTemplate},
        {"DELETE", "player/me/fleetTemplates/{}/{}", DeleteTemplate},
    };
}

}  // namespace zorna::practice

#include "practice/endpoints/Refusal.h"

#include <algorithm>

namespace zorna::practice {

namespace {

Json MembersOf(const Refusal& refusal) {
    switch (refusal.Status) {
        case 400:
            return {{"validationErrors", Json::array()}, {"missingParameters", Json::array()}};
        case 403:
            return {{"feature", ""}, {"officerId", ""}};
        case 404:
            return {{"resourceType", ""}};
        case 409:
            if (std::ranges::count(refusal.ErrorTypes, "MISSING_RESOURCES")) {
                return {{"missingResources", Json::array()}};
            }
            [[fallthrough]];
        default:
            return Json::object();
    }
}

}  // namespace

Answer Refusal::ToAnswer() const {
    Json body = MembersOf(*this);
    body["message"] = ErrorTypes.empty() ? "" : ErrorTypes.front();
    body["errorTypes"] = ErrorTypes;
    body.update(Details);
    return {Status, body};
}

Refusal Missing(const std::vector<std::string>& names, const std::string& in) {
    Json missing = Json::array();
    for (const auto& name : names) {
        missing.push_back({{"name", name}, {"in", in}, {"details", "is required"}});
    }
    return {400, {"INPUT_VALIDATION_FAILURE"}, {{"missingParameters", missing}}};
}

}  // namespace zorna::practice

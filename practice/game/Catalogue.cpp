#include "practice/game/Catalogue.h"

#include <algorithm>

namespace zorna::practice {

namespace {

Answer ReplyByExample(const Request& request, World&) {
    return std::ranges::find_if(Catalogue(), [&](const Example& example) { return example.Fits(request); })->Reply;
}

}  // namespace

void RequireCatalogueForm(const HttpRequest& request) {
    bool isKnown = false;
    for (const Example& example : Catalogue()) {
        if (example.IsFor(request)) {
            if (example.Fits(request)) {
                return;
            }
            isKnown = true;
        }
    }
    if (isKnown) {
        const Json unlike{{"name", LineOf(request)}, {"details", "is like no example of the catalogue"}};
        throw Refusal{400, {"INPUT_VALIDATION_FAILURE"}, {{"validationErrors", {unlike}}}};
    }
}

std::vector<Endpoint> CatalogueEndpoints() {
    static const std::vector<std::string> paths = [] {
        std::vector<std::string> made;
        std::ranges::transform(Catalogue(), std::back_inserter(made), &Example::Path);
        return made;
    }();
    std::vector<Endpoint> endpoints;
    for (std::size_t i = 0; i < paths.size(); ++i) {
        const std::string_view request = Catalogue()[i].Request;
        endpoints.push_back({request.substr(0, request.find(' ')), paths[i], ReplyByExample});
    }
    std::ranges::sort(endpoints, {}, &Endpoint::Path);
    return endpoints;
}

}  // namespace zorna::practice

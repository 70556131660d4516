#include "practice/game/Catalogue.h"

#include "practice/endpoints/Refusal.h"

namespace zorna::practice {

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

}  // namespace zorna::practice

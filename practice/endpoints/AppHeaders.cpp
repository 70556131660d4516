#include "practice/endpoints/AppHeaders.h"

#include "practice/endpoints/Refusal.h"

namespace zorna::practice {

void RequireAppHeaders(const HttpRequest& request) {
    std::vector<std::string> missing;
    for (const char* name : {"accept", "wm-app-id", "wm-app-version", "wm-app-platform", "wm-installation-id"}) {
        if (request.Header(name).empty()) {
            missing.emplace_back(name);
        }
    }
    if (!missing.empty()) {
        throw Missing(missing, "header");
    }
}

}  // namespace zorna::practice

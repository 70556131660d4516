#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "practice/endpoints/Refusal.h"
#include "practice/http/Path.h"

namespace zorna::practice {

struct World;

/// What an endpoint gets to see of a request.
struct Request : HttpRequest {
    std::vector<std::string> Captures;  ///< what stands where the endpoint's path has "{}"

    /// The content of the request; one that is no JSON is refused.
    Json Content() const;
    /// A value of the query; without it the request is refused.
    const std::string& Parameter(const std::string& name) const;
};

/// One line of an endpoint table. Instead of answering, the function may throw a refusal, or let out the failure to
/// read the request's content.
template <class State>
struct EndpointOf {
    std::string_view Method;
    std::string_view Path;
    Answer (*Reply)(const Request&, State&);
};
using Endpoint = EndpointOf<World>;

/// The answer of the first endpoint that fits.
template <class State>
Answer Call(const std::vector<EndpointOf<State>>& endpoints, const HttpRequest& request, State& state) {
    for (const auto& endpoint : endpoints) {
        if (request.Method == endpoint.Method) {
            if (const auto captures = MatchPath(endpoint.Path, request.Path)) {
                return endpoint.Reply({request, *captures}, state);
            }
        }
    }
    throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", request.Method + " " + request.Path}}};
}

}  // namespace zorna::practice

#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "practice/http/Message.h"

namespace zorna::practice {

/// How the client asks an endpoint, by example.
struct Example {
    std::string Request;  ///< "POST player/me/fleet/{7}/recall"
    std::string Body;

    /// The example as it would arrive.
    std::string Line() const;
    /// Whether the request is to the same endpoint, in whatever form.
    bool IsFor(const HttpRequest& request) const;
    bool Fits(const HttpRequest& request) const;
};

/// Reads examples, one a line:
///
///     # Fleets
///     PATCH player/me/unionFleet/{7} {"name": "Strike", "members": [{"playerId": 5}]}
///     GET player/me/fleetTemplates/{standard}
///
/// What stands in braces differs from call to call, as a number or as a text, and so do the values of a body. Members
/// of a body with a "?" may be missing; "{}" is an object of any members.
std::vector<Example> ReadExamples(const std::string& text);

/// A request in the form of an example's line.
std::string LineOf(const HttpRequest& request);

}  // namespace zorna::practice

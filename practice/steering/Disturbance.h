#pragma once

#include <chrono>
#include <optional>
#include <string>
#include <vector>

#include "practice/http/Message.h"

namespace zorna::practice {

/// What happens to the next answers on a path. Several effects can be combined.
struct Disturbance {
    std::string Method = {};  ///< empty: any
    std::string Path = {};    ///< as in the endpoint tables: "player/me", "alliance/{}"; empty: any
    std::string With = {};    ///< only requests that have this in their body
    int Times = 1;

    int Status = 0;                                 ///< answers with this status; the endpoint does not run
    bool Does = false;                              ///< with a status: the endpoint runs all the same
    std::optional<std::chrono::seconds> Late = {};  ///< it runs so much after a gateway has answered in its place
    std::vector<std::string> ErrorTypes = {};
    HeaderMap Headers = {};
    std::optional<std::string> Body = {};  ///< sent in place of the answer's body, as it stands
    bool Empty = false;                    ///< the answer's lists have nothing in them

    std::chrono::milliseconds Delay{0};
    bool Hold = false;     ///< the answer waits until the disturbance is released
    bool Cut = false;      ///< the connection breaks in the middle of the answer
    bool Unheard = false;  ///< the connection breaks before the server has read the request; it reads it `Late`, if set
    bool Endless = false;  ///< the body comes again and again, until the client has enough
};

}  // namespace zorna::practice

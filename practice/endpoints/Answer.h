#pragma once

#include <nlohmann/json.hpp>

#include "practice/http/Message.h"

namespace zorna::practice {

using Json = nlohmann::json;

struct Answer {
    int Status = 200;
    Json Body = nullptr;  ///< null: no body
    HeaderMap Headers = {};
    std::string File = {};        ///< sent as it stands in place of a body
    bool ChangesNothing = false;  ///< whatever the verb of its request says
};

}  // namespace zorna::practice

#pragma once

#include <nlohmann/json.hpp>

#include "practice/http/Message.h"

namespace zorna::practice {

using Json = nlohmann::json;

struct Answer {
    int Status = 200;
    Json Body = nullptr;  ///< null: no body
    HeaderMap Headers = {};
    std::string Bytes = {};  ///< in place of a body that is JSON
};

}  // namespace zorna::practice

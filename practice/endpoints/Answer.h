#pragma once

#include <nlohmann/json.hpp>

#include "practice/http/Message.h"

namespace zorna::practice {

using Json = nlohmann::json;

struct Answer {
    int Status = 200;
    Json Body = nullptr;  ///< null: no body
    HeaderMap Headers = {};
};

}  // namespace zorna::practice

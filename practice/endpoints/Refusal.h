#pragma once

#include <string>
#include <vector>

#include "practice/endpoints/Answer.h"

namespace zorna::practice {

/// What an endpoint throws instead of answering: a status and the error names of the body. The members that belong to
/// the status ("resourceType" of a 404, "missingResources" of a 409 MISSING_RESOURCES) are there in any case;
/// the details fill them.
struct Refusal {
    int Status;
    std::vector<std::string> ErrorTypes;
    Json Details = Json::object();

    Answer ToAnswer() const;
};

/// The refusal of a request that lacks headers or parameters. "in" says where they belong.
Refusal Missing(const std::vector<std::string>& names, const std::string& in);

}  // namespace zorna::practice

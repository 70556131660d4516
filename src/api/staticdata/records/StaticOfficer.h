#pragma once

#include <string>
#include <vector>

#include "core/json/JsonForm.h"

namespace zorna {

enum class StaticOfficerType;
namespace Static {

struct OfficerBenefit {
    std::string Name;
    std::string Description;
    bool operator==(const OfficerBenefit&) const = default;
};

}  // namespace Static

/// An officer that players can hire.
struct StaticOfficer {
    std::string Name;
    std::int64_t Id = 0;
    std::string Description;
    std::vector<Static::OfficerBenefit> Benefits;

    StaticOfficerType Type() const { return static_cast<StaticOfficerType>(Id); }
    bool operator==(const StaticOfficer&) const = default;
};

template <>
const RecordTable& Wire<StaticOfficer>();

}  // namespace zorna

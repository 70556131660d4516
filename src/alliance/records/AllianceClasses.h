#pragma once

#include "player/records/ClassActivation.h"

namespace zorna {

/// How the player's alliance can switch a class now. Of several ways, the last counts.
struct AllianceClassOffer {
    AllianceClass Type = AllianceClass::Unknown;
    std::vector<ClassActivationMethod> Actions;
    bool operator==(const AllianceClassOffer&) const = default;
};
template <>
const RecordTable& Wire<AllianceClassOffer>();
using AllianceClasses = std::vector<AllianceClassOffer>;

}  // namespace zorna

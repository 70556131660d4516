#include "core/values/BuildType.h"

#include "core/collections/Texts.h"
#include "core/enums/Enumeration.h"
#include "core/enums/Technologies.h"

namespace zorna {
namespace {

constexpr std::string_view kSecondShipyard = "_2nd";

BuildType Made(BuildTypes type, ShipyardType shipyard) { return {type, IsUnit(type) ? shipyard : ShipyardType::None}; }

}  // namespace

BuildType BuildType::Parse(std::string_view text) {
    const auto type = ToEnum<zorna::BuildTypes>(text);
    if (type == zorna::BuildTypes::Unknown && text.ends_with(kSecondShipyard)) {
        const Replacement suffix{kSecondShipyard, ""};
        return Made(ToEnum<zorna::BuildTypes>(ReplaceAll(text, {&suffix, 1})), zorna::ShipyardType::MechaShipyard);
    }
    return Made(type, zorna::ShipyardType::PrimaryShipyard);
}

std::string BuildType::GetBuildTypeStringForShipyard(zorna::ShipyardType selectedShipyard) const {
    std::string text = ToEnumMemberString(BuildTypes);
    return selectedShipyard == zorna::ShipyardType::MechaShipyard ? text.append(kSecondShipyard) : text;
}

}  // namespace zorna

#include "shop/records/ReasonEnumExtensions.h"

#include "api/staticdata/records/Technology.h"
#include "core/enums/BuildLists.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/formatting/Markup.h"
#include "shop/records/ShopItem.h"

namespace zorna::ReasonEnumExtensions {
namespace {

const char* NothingUnderWayIn(BuildListType list) {
    switch (list) {
        case BuildListType::Construction:
        case BuildListType::LifeformConstruction:
            return ItemActivationNoBuildListEntryConstructionLocaKey;
        case BuildListType::Production:
        case BuildListType::ProductionExtended:
            return ItemActivationNoBuildListEntryProductionLocaKey;
        case BuildListType::Research:
        case BuildListType::LifeformResearch:
            return ItemActivationNoBuildListEntryResearchLocaKey;
        default:
            return "LOCA_UNKNOWN_ERROR";
    }
}

}  // namespace

Localizable GetReasonLocaKey(const NotBuyableReason& reason) {
    using enum NotBuyableItemReason;
    switch (reason.Reason) {
        case ItemNotActivatableOnSpaceObjectType:
            return NotActivatableAt(reason.SpaceObjectType);
        case ResourceNotFound:
            return {"General.Error.NotEnoughResources", {Localize(reason.ResourceType)}};
        case ItemActivationNoBuildListEntry:
            return {NothingUnderWayIn(reason.BuildListType)};
        case TechnologyUnderConstruction:
        case TechnologyBusy:
        case TechnologyUnderDemolition:
        case TechnologyBuildListActionInProgress:
            // Without a technology the same is said without its name.
            return reason.Technology ? Localizable(GetLocaKey(reason.Reason), {EscapeMarkup(reason.Technology->Name)})
                                     : Localizable(ToEnumMemberString(reason.Reason));
        default:
            return {GetLocaKey(reason.Reason)};
    }
}

Localizable NotActivatableAt(SpaceObjectType place) {
    switch (place) {
        case SpaceObjectType::Planet:
            return {ItemNotActivatableOnSpaceObjectTypePlanetLocaKey};
        case SpaceObjectType::Moon:
            return {ItemNotActivatableOnSpaceObjectTypeMoonLocaKey};
        default:
            return {"LOCA_UNKNOWN_ERROR"};
    }
}

}  // namespace zorna::ReasonEnumExtensions

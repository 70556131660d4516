#include "api/staticdata/StaticData.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/IGameFacts.h"
#include "core/enums/Lifeforms.h"
#include "core/enums/Resources.h"
#include "core/enums/Units.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"
#include "messages/records/ExpeditionResult.h"
#include "messages/records/Message.h"
#include "messages/reports/ReportPages.h"
#include "messages/reports/ReportTexts.h"

namespace zorna {

using namespace ReportTexts;

namespace {

std::string LifeformName(LifeformTypes type) {
    const StaticData* data = StaticData::FindCurrent();
    return data != nullptr ? data->LifeformName(type) : "";
}

/// What became of an expedition, and what it has found.
std::vector<ReportLine> ExpeditionEntries(const ExpeditionResult& result) {
    std::vector<ReportLine> entries;
    if (!result.ExpeditionLocaKey.empty()) {
        entries.push_back({Say({result.ExpeditionLocaKey})});
    }
    for (const ResourceAmount& resource : result.Resources) {
        entries.push_back(
            {Say({"ExpeditionReport.Detail.Resource", {Localize(resource.ResourceType), resource.Amount}}),
                GetSpriteName(resource.ResourceType)});
    }
    if (!result.Technologies.empty()) {
        entries.push_back({.Text = Say({"ExpeditionReport.Detail.Technology.Title"}), .IsHeading = true});
    }
    for (const TechnologyAmountMapper& unit : result.Technologies) {
        const auto technology = FindTechnology(unit.TechnologyId);
        entries.push_back({.Text = NameOf(technology),
            .Sprite = technology ? technology->GetSpriteName() : "",
            .Amount = ToStringWithCulture(unit.Amount)});
    }
    for (const ExpeditionResult::ItemAmount& found : result.Items) {
        const std::string name = found.Item ? found.Item->Name : Say({"TechLevels.Unknown"});
        entries.push_back({Say({"ExpeditionReport.Detail.Item", {name, found.Amount}}), "",
            found.Item ? std::optional(found.Item->ImageData()) : std::nullopt});
    }
    if (result.ArtifactsFound > 0) {
        entries.push_back({Say({"LOCA_MESSAGE_LIFEFORM_ARTIFACTS_FOUND", {result.ArtifactsFound}})});
    }
    if (!result.EspionageLocaKey.empty()) {
        entries.push_back({Say({result.EspionageLocaKey})});
    }
    return entries;
}

}  // namespace

ReportPage ReportPages::ExpeditionReport(const Message& message) {
    const auto& place = message.Body->SpaceObject;
    return {.Title = Say(At(place, "ExpeditionReport.Detail.Title", {NameOf(place), CoordinatesOf(place)})),
        .Lines = ExpeditionEntries(message.Body->ExpeditionResult())};
}

ReportPage ReportPages::DiscoverLifeformReport(const Message& message) {
    const ExpeditionResult result = message.Body->ExpeditionResult();
    using enum ExpeditionResult::Types;
    ReportPage page{
        .Lines = {{Say({result.ExpeditionLocaKey.empty() ? "LOCA_EXP_UNKNOWN_VALUE" : result.ExpeditionLocaKey})}}};
    if (result.Type == ArtifactsFound) {
        page.Lines.push_back({Say({"LOCA_MESSAGE_LIFEFORM_ARTIFACTS_FOUND", {result.ArtifactsFound}})});
    }
    if (result.Type == LifeformFound && result.Lifeform) {
        page.Lines.push_back({.Text = LifeformName(result.Lifeform->Type),
            .Sprite = GetSpriteName(result.Lifeform->Type),
            .IsHeading = true});
        if (result.Lifeform->GainedExperience > 0) {
            page.Lines.push_back({Say({"LOCA_LIFEFORM_FOUND_MESSAGE_NEW", {result.Lifeform->GainedExperience}})});
        }
    }
    return page;
}

}  // namespace zorna

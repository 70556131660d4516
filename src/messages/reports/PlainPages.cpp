#include "api/staticdata/StaticData.h"
#include "core/enums/Messages.h"
#include "core/enums/Players.h"
#include "core/formatting/Coordinates.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"
#include "core/localization/WordTables.h"
#include "messages/records/Message.h"
#include "messages/reports/ReportPages.h"
#include "messages/reports/ReportTexts.h"
#include "player/models/PlayerModel.h"

namespace zorna {

using namespace ReportTexts;

namespace {

std::string OfficerName(const std::string& id) {
    const StaticData* data = StaticData::FindCurrent();
    const auto number = ParseWholeNumber(id);
    const auto officer = data != nullptr && number ? data->FindOfficer(*number) : nullptr;
    return officer ? officer->Name : "";
}

}  // namespace

ReportPage ReportPages::AdminReport(const Message& message) {
    const std::string& text = message.Body->Text;
    return {.Lines = WordTables::Has(text) ? std::vector<ReportLine>{{Say({text})}} : FromForum(text)};
}

ReportPage ReportPages::BuddyReport(const Message& message) {
    return {.Lines = {{Say({"Buddy.Message.NewRequest.Content", {NameOf(message.Body->Player)}})}},
        .Actions = {ReportAction::AnswerBuddy}};
}

ReportPage ReportPages::BuffExpiringReport(const Message& message) {
    const ExpiringBuff buff = message.Body->Buff.value_or(ExpiringBuff());
    if (buff.Type == "officer") {
        const std::string name = OfficerName(buff.Id);
        return {.Lines = {{name.empty() ? Say({"LOCA_NOTIFICATION_OFFICER_EXPIRING_TITLE"})
                                        : Say({"locaNotificationOfficerExpiringText", {name}})}}};
    }
    if (buff.Type != "item") {
        return {};
    }
    const auto& place = message.Body->SpaceObject;
    return {.Lines = {{Say({place ? "locaNotificationBuffExpiringOnPlanetText" : "locaNotificationBuffExpiringText",
                {KnownItemName(buff.Id), PlaceOf(place)}})}}};
}

ReportPage ReportPages::EventNotifyReport(const Message& message) {
    const MessageBody& body = *message.Body;
    ReportPage page{
        .Lines = InPieces(body.MobileLocalizedText.empty() ? body.LocalizedText : body.MobileLocalizedText)};
    if (message.Header.From.EventType == "onboardingReward") {
        page.Actions = {ReportAction::ShowRewards};
    }
    return page;
}

Localizable ReportTopics::HonorTitle(const Message& message) {
    const bool isLost = message.Body->Type == MessageType::HonorTitleLost;
    return {isLost ? "Highscore.Message.LostTitle.Title" : "Highscore.Message.NewTitle.Title",
        {Localize(message.Body->NewRankId)}};
}

ReportPage ReportPages::HighscoreReport(const Message& message) {
    const MessageBody& body = *message.Body;
    // A report on a lost title has nothing more to say than its row.
    if (body.Type == MessageType::HonorTitleLost) {
        return {};
    }
    return {.Lines = {{Say({"Highscore.Message.NewTitle.Content", {body.NewScore, Localize(body.NewRankId)}})}}};
}

ReportPage ReportPages::WelcomeReport(const Message&) {
    return {.Lines = {{Say({"WelcomeReport.Overview.Body", {PlayerModel::Current().Name()->ToString()}})}}};
}

ReportPage ReportPages::EspionageWarning(const Message& message) {
    const MessageBody& body = *message.Body;
    const auto& spy = body.AttackerSpaceObject;
    ReportPage page{
        .Lines = {{Say({"EspionageWarning.Text",
            {PlaceOf(spy), OwnerOf(spy), PlaceOf(body.SpaceObject), std::int64_t{body.SpyResistancePercentage}}})}},
        .Target = spy};
    if (spy && spy->Owner && spy->Owner->Id != 0) {
        if (spy->Owner->Type == PlayerType::Player) {
            page.Actions = {ReportAction::Write};
        }
        if (spy->Coordinates) {
            page.Actions.push_back(ReportAction::Spy);
            page.Actions.push_back(ReportAction::Attack);
        }
    }
    return page;
}

Localizable ReportTopics::MissileAttack(const Message& message) {
    const MissileAttackResult result = message.Body->MissileResult();
    const auto nameOf = [](const MissileAttackParticipant* side) {
        const std::string name = side != nullptr && side->SpaceObject ? side->SpaceObject->Name : "";
        return name.empty() ? Say({"TechLevels.Unknown"}) : EscapeMarkup(name);
    };
    const auto placeOf = [](const MissileAttackParticipant* side) {
        const std::string place = side != nullptr && side->SpaceObject ? Format(side->SpaceObject->Coordinates) : "";
        return place.empty() ? "?:?:?" : place;
    };
    const PlayerModel& player = PlayerModel::Current();
    return {result.IsAttacker(player.PlayerId().Value(), player.Name().Value())
                ? "MissileAttackReport.Overview.Attacker.Title"
                : "MissileAttackReport.Overview.Attacked.Title",
        {nameOf(result.Attacker()), placeOf(result.Attacker()), nameOf(result.Defender()), placeOf(result.Defender()),
            result.MissileHitAmount()}};
}

ReportPage ReportPages::MissileAttackReport(const Message& message) {
    const MissileAttackResult result = message.Body->MissileResult();
    ReportPage page{.Title = Say({"Mission.MissileAttack"}), .Lines = {{Say(ReportTopics::MissileAttack(message))}}};
    for (const MissileAttackTechnology& hit : result.MissileAttackTechnologies()) {
        page.Lines.push_back({.Text = NameOf(hit.Technology),
            .Sprite = hit.Technology ? hit.Technology->GetSpriteName() : "",
            .Amount = ToStringWithCulture(hit.Amount),
            .Lost = hit.Destroyed > 0 ? ToStringWithCulture(-hit.Destroyed) : ""});
    }
    const PlayerModel& player = PlayerModel::Current();
    const auto* opponent = result.GetOpponent(player.PlayerId().Value(), player.Name().Value());
    if (opponent != nullptr && opponent->SpaceObject && opponent->SpaceObject->Coordinates) {
        page.Target.emplace();
        static_cast<ResultSpaceObject&>(*page.Target) = *opponent->SpaceObject;
        page.Actions = {ReportAction::Attack};
    }
    return page;
}

ReportPage ReportPages::ItemUnlockedReport(const Message& message) {
    const MessageBody& body = *message.Body;
    ReportPage page{.Actions = {ReportAction::ShowAchievements}};
    const std::string title = EscapeMarkup(body.Title);
    if (body.Type == MessageType::AchievementItemReceived) {
        const bool hasPicture = body.ItemType != AchievementItemType::Title;
        page.Lines = {{Say({"Items.Unlock.Message"})},
            {title.empty() && hasPicture ? Say({"TechLevels.Unknown"}) : title, "", body.ImageData()}};
        return page;
    }
    page.Lines = {{Say({"Achievements.Unlock.Message", {EscapeMarkup(body.AchievementName)}})}};
    if (body.AchievementPoints > 0) {
        page.Lines.push_back(
            {std::to_string(body.AchievementPoints) + " " + Say({"PlayerProfile.AchievementPoints.Title.Short"})});
    }
    using enum AchievementRewardType;
    if (body.AchievementType == Title) {
        page.Lines.push_back({Say({"Achievements.Unlock.TitleReward", {title}})});
    } else if (body.AchievementType != None) {
        page.Lines.push_back({Localize(body.AchievementType), "", body.ImageData()});
    }
    if (!body.LocalizedText.empty()) {
        page.Lines.push_back({body.LocalizedText});
    }
    return page;
}

}  // namespace zorna

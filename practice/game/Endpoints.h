#pragma once

#include "practice/endpoints/Endpoint.h"

namespace zorna::practice {

/// All endpoints of the game server.
std::vector<Endpoint> GameEndpoints();
/// The pictures that the game server gives to everybody.
std::vector<Endpoint> PictureEndpoints();

/// The endpoints of each feature, defined in the feature's own file.
std::vector<Endpoint> SystemEndpoints();
std::vector<Endpoint> PlayerEndpoints();
std::vector<Endpoint> ProfileEndpoints();
std::vector<Endpoint> AchievementEndpoints();
std::vector<Endpoint> PlanetEndpoints();
std::vector<Endpoint> TechnologyEndpoints();
std::vector<Endpoint> BuildListEndpoints();
std::vector<Endpoint> FleetEndpoints();
std::vector<Endpoint> UnionEndpoints();
std::vector<Endpoint> TemplateEndpoints();
std::vector<Endpoint> JumpGateEndpoints();
std::vector<Endpoint> WreckEndpoints();
std::vector<Endpoint> SystemViewEndpoints();
std::vector<Endpoint> ScanEndpoints();
std::vector<Endpoint> RelocationEndpoints();
std::vector<Endpoint> SearchEndpoints();
std::vector<Endpoint> BuddyEndpoints();
std::vector<Endpoint> ConversationEndpoints();
std::vector<Endpoint> AllianceEndpoints();
std::vector<Endpoint> AllianceMemberEndpoints();
std::vector<Endpoint> AllianceApplicationEndpoints();
std::vector<Endpoint> MailEndpoints();
std::vector<Endpoint> EventEndpoints();
std::vector<Endpoint> ClassEndpoints();
std::vector<Endpoint> HighscoreEndpoints();
std::vector<Endpoint> LifeformEndpoints();
std::vector<Endpoint> ItemEndpoints();
std::vector<Endpoint> NotesEndpoints();
std::vector<Endpoint> IntroductionEndpoints();
std::vector<Endpoint> OfficerEndpoints();
std::vector<Endpoint> PackageEndpoints();
std::vector<Endpoint> ExchangeEndpoints();
std::vector<Endpoint> ScrapEndpoints();
std::vector<Endpoint> ImportExportEndpoints();
std::vector<Endpoint> SettingsEndpoints();
std::vector<Endpoint> StaticDataEndpoints();

}  // namespace zorna::practice

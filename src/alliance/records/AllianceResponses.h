#pragma once

#include "alliance/records/AllianceApplications.h"
#include "alliance/records/AllianceClasses.h"
#include "alliance/records/AllianceErrors.h"
#include "alliance/records/AllianceInformation.h"
#include "alliance/records/AllianceMembers.h"
#include "core/results/Report.h"

namespace zorna {

// What the server tells of the player's alliance

using PlayerRankResponse =
    Report<RankResult, General::ForbiddenError, Alliances::Rank::GamePlayError, RequiredLockError, General::Error>;
using AllianceInformationResponse = Report<AllianceInformation, General::ForbiddenError, Alliances::Rank::GamePlayError,
    RequiredLockError, General::Error>;
using AllianceRanksResponse =
    Report<RankResults, General::ForbiddenError, Alliances::Rank::GamePlayError, RequiredLockError, General::Error>;
using AllianceMembersResponse = Report<AllianceMembers, Alliances::Members::ForbiddenError,
    Alliances::Rank::GamePlayError, RequiredLockError, General::Error>;
using AllianceApplicationsResponse = Report<ApplicationsResult, Alliances::Members::ForbiddenError,
    Alliances::Members::GamePlayError, RequiredLockError, General::Error>;
using AllianceClassesResponse = Report<AllianceClasses, Alliances::Members::ForbiddenError,
    Alliances::Members::GamePlayError, RequiredLockError, General::Error>;

// What the server tells of other alliances

using ExternalAllianceInformationResponse = Report<ExternalAllianceInformation, InvalidError, General::ForbiddenError,
    Alliances::Application::ResourceNotFoundError, General::Error>;

// How an order went

using AlliancePatchInformationResponse = Report<Success, Alliances::Management::GamePlayError, General::Error>;
using AlliancePatchRankResponse = Report<Success, Alliances::Rank::GamePlayError, General::Error>;
using AllianceAddRankResponse = AlliancePatchRankResponse;
using AllianceBroadcastResponse = AlliancePatchRankResponse;
using AllianceHandoverResponse = AlliancePatchRankResponse;

using AllianceDeletionResponse = Report<Success, ValidationError, General::ForbiddenError,
    Alliances::Rank::GamePlayError, RequiredLockError, General::Error>;
using AllianceRankDeletionResponse = AllianceDeletionResponse;

using AllianceMemberKickResponse = Report<Success, InvalidError, General::ForbiddenError,
    Alliances::Members::ResourceNotFoundError, Alliances::Members::GamePlayError, General::Error>;
using ChangeMemberRankResponse = Report<Success, Alliances::Members::ForbiddenError,
    Alliances::Members::ResourceNotFoundError, Alliances::Members::GamePlayError, RequiredLockError, General::Error>;
using AllianceApplicationsProcessResponse = ChangeMemberRankResponse;
using ChangeAllianceClassResponse = ChangeMemberRankResponse;

using AllianceCreateResponse =
    Report<Success, General::ForbiddenError, Alliances::SearchCreate::GamePlayError, RequiredLockError, General::Error>;
using AllianceApplyResponse = Report<Success, General::ForbiddenError, Alliances::Apply::ResourceNotFoundError,
    Alliances::Apply::GamePlayError, RequiredLockError, General::Error>;
using CancelApplicationResponse = Report<Success, General::ForbiddenError,
    Alliances::Application::ResourceNotFoundError, RequiredLockError, General::Error>;

}  // namespace zorna

#pragma once

#include "alliance/records/AllianceApplications.h"
#include "alliance/records/AllianceClasses.h"
#include "alliance/records/AllianceErrors.h"
#include "alliance/records/AllianceInformation.h"
#include "alliance/records/AllianceMembers.h"
#include "core/results/Report.h"

namespace zorna {

// What the server tells of the player's alliance

struct PlayerRankResponse
    : Report<RankResult, General::ForbiddenError, Alliances::Rank::GamePlayError, RequiredLockError, General::Error> {
    using Report::Report;
};
struct AllianceInformationResponse : Report<AllianceInformation, General::ForbiddenError,
                                         Alliances::Rank::GamePlayError, RequiredLockError, General::Error> {
    using Report::Report;
};
struct AllianceRanksResponse
    : Report<RankResults, General::ForbiddenError, Alliances::Rank::GamePlayError, RequiredLockError, General::Error> {
    using Report::Report;
};
struct AllianceMembersResponse : Report<AllianceMembers, Alliances::Members::ForbiddenError,
                                     Alliances::Rank::GamePlayError, RequiredLockError, General::Error> {
    using Report::Report;
};
struct AllianceApplicationsResponse : Report<ApplicationsResult, Alliances::Members::ForbiddenError,
                                          Alliances::Members::GamePlayError, RequiredLockError, General::Error> {
    using Report::Report;
};
struct AllianceClassesResponse : Report<AllianceClasses, Alliances::Members::ForbiddenError,
                                     Alliances::Members::GamePlayError, RequiredLockError, General::Error> {
    using Report::Report;
};

// Of another one

struct ExternalAllianceInformationResponse : Report<ExternalAllianceInformation, InvalidError, General::ForbiddenError,
                                                 Alliances::Application::ResourceNotFoundError, General::Error> {
    using Report::Report;
};

// How a command went

struct AlliancePatchInformationResponse : Report<Success, Alliances::Management::GamePlayError, General::Error> {
    using Report::Report;
};
struct AlliancePatchRankResponse : Report<Success, Alliances::Rank::GamePlayError, General::Error> {
    using Report::Report;
};
using AllianceBroadcastResponse = AlliancePatchRankResponse;
using AllianceHandoverResponse = AlliancePatchRankResponse;

struct AllianceAddRankResponse : Report<Success, Alliances::Rank::GamePlayError, General::Error> {
    using Report::Report;
    /// The rank is there, even when what it allows was refused.
    bool IsMade = false;
};

struct AllianceDeletionResponse : Report<Success, ValidationError, General::ForbiddenError,
                                      Alliances::Rank::GamePlayError, RequiredLockError, General::Error> {
    using Report::Report;
};
using AllianceRankDeletionResponse = AllianceDeletionResponse;

struct AllianceMemberKickResponse
    : Report<Success, InvalidError, General::ForbiddenError, Alliances::Members::ResourceNotFoundError,
          Alliances::Members::GamePlayError, General::Error> {
    using Report::Report;
};
struct ChangeMemberRankResponse
    : Report<Success, Alliances::Members::ForbiddenError, Alliances::Members::ResourceNotFoundError,
          Alliances::Members::GamePlayError, RequiredLockError, General::Error> {
    using Report::Report;
};
using AllianceApplicationsProcessResponse = ChangeMemberRankResponse;
using ChangeAllianceClassResponse = ChangeMemberRankResponse;

struct AllianceCreateResponse : Report<Success, General::ForbiddenError, Alliances::SearchCreate::GamePlayError,
                                    RequiredLockError, General::Error> {
    using Report::Report;
};
struct AllianceApplyResponse : Report<Success, General::ForbiddenError, Alliances::Apply::ResourceNotFoundError,
                                   Alliances::Apply::GamePlayError, RequiredLockError, General::Error> {
    using Report::Report;
};
struct CancelApplicationResponse
    : Report<Success, General::ForbiddenError, Alliances::Application::ResourceNotFoundError, RequiredLockError,
          General::Error> {
    using Report::Report;
};

}  // namespace zorna

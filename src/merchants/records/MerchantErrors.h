#pragma once

#include "api/responses/ErrorBodies.h"

namespace zorna {

/// Why a merchant refuses.
namespace Merchants {

namespace Exchange {

enum class GamePlayErrorType {
    Unknown,
    ServiceError,
    TraderNotActive,
    NotEnoughResources,
    TraderAlreadyActive,
    NoResourcesSet,
};

}  // namespace Exchange

namespace Scrap {

enum class GameplayErrorType {
    Unknown,
    ServiceError,
    InvalidApiSecurityToken,
    MaxBargainReached,
    TechnologiesNotScrapable,
    NotEnoughDarkMatterToBargain,
    NotEnoughTechnologiesToScrap,
};

}  // namespace Scrap

namespace ImportExport {

enum class GameplayErrorType {
    Unknown,
    ServiceError,
    InvalidApiSecurityToken,
    NoCurrentOffer,
    ItemAlreadyClaimed,
    MaxBargainReached,
    NotEnoughResources,
    FleetOccupied,
};

}  // namespace ImportExport

}  // namespace Merchants

template <>
const EnumTable& TableOf<Merchants::Exchange::GamePlayErrorType>();
template <>
const EnumTable& TableOf<Merchants::Scrap::GameplayErrorType>();
template <>
const EnumTable& TableOf<Merchants::ImportExport::GameplayErrorType>();

namespace Merchants {

namespace Exchange {
struct GamePlayError : EnumError<GamePlayErrorType> {};
}  // namespace Exchange

namespace Scrap {
struct GameplayError : EnumError<GameplayErrorType> {
    /// False when the merchant only refused a better offer: the one before still stands.
    bool IsFatal() const;
};
}  // namespace Scrap

namespace ImportExport {
struct GameplayError : EnumError<GameplayErrorType> {};
}  // namespace ImportExport

}  // namespace Merchants

}  // namespace zorna

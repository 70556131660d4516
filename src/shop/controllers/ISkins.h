#pragma once

#include "core/results/Report.h"
#include "core/streams/Observable.h"
#include "core/values/RemoteImageData.h"

namespace zorna {

/// Puts on what the shop sells for it. The player's profile knows how.
class ISkins {
public:
    virtual ~ISkins() = default;
    virtual Observable<SuccessOrError<>> SaveAvatarSkin(const RemoteImageData& image) = 0;
    virtual Observable<SuccessOrLocalizableError<>> SavePlanetSkin(
        std::int64_t spaceObjectId, const RemoteImageData& image) = 0;
};

}  // namespace zorna

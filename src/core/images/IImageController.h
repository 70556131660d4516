#pragma once

#include <memory>
#include <string>
#include <variant>
#include <vector>

#include "core/results/Report.h"
#include "core/streams/Observable.h"
#include "core/values/RemoteImageData.h"

namespace zorna {

class Texture;

/// A picture that has been read. Whoever shows it shares it.
using SharedTexture = std::shared_ptr<const Texture>;
using TextureResult = SuccessOrError<SharedTexture>;

/// A film on this device.
struct VideoClip {
    std::string Path;
    bool operator==(const VideoClip&) const = default;
};
using RemoteImageResult = std::variant<SharedTexture, VideoClip, General::Error>;

/// Brings the pictures that are not built into the client: from the servers, and from what is packed with the app.
/// Each stream gives one result at the end of a frame; a cancelled one ends without. A picture that nobody waits for
/// any more is not fetched to its end.
class IImageController {
public:
    virtual ~IImageController() = default;

    /// Without a name the device keeps the picture under one made from its address.
    virtual Observable<TextureResult> FetchRemoteTexture(
        std::string endpoint, RemoteImageDataDomain domain, std::string name) = 0;
    Observable<TextureResult> FetchRemoteTexture(std::string endpoint, RemoteImageDataDomain domain) {
        return FetchRemoteTexture(std::move(endpoint), domain, {});
    }
    virtual Observable<RemoteImageResult> FetchRemote(const RemoteImageData& image) = 0;
    /// Fetches the pictures that the device lacks, before anybody wants to see them. The others are not read.
    virtual Subscription BringToDevice(std::vector<RemoteImageData> images) = 0;
    /// The picture when it is at hand, so that a list which is scrolled back shows it without a flicker.
    virtual SharedTexture FindInMemory(const RemoteImageData& image) = 0;
};

}  // namespace zorna

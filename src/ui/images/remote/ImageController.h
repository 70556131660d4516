#pragma once

#include <map>

#include "core/images/IImageController.h"
#include "shell/platform/Background.h"
#include "ui/images/remote/TextureFetch.h"
#include "ui/images/remote/TextureMemory.h"

class QImage;

namespace zorna {

class DiskCache;
class DownloadClient;
class ICancellationTokenFactory;
class PackagedImages;

/// A picture is fetched once, however many show it: from memory, from the device's cache, from its server. It is read
/// off the main thread and kept only when it can be read.
class ImageController final : public IImageController {
public:
    ImageController(DownloadClient& client, ICancellationTokenFactory& cancellationTokenFactory, DiskCache& cache,
        PackagedImages& packaged, BackgroundThreads& threads);
    ~ImageController() override;

    using IImageController::FetchRemoteTexture;
    Observable<TextureResult> FetchRemoteTexture(
        std::string endpoint, RemoteImageDataDomain domain, std::string name) override;
    Observable<RemoteImageResult> FetchRemote(const RemoteImageData& image) override;
    Subscription BringToDevice(std::vector<RemoteImageData> images) override;
    SharedTexture FindInMemory(const RemoteImageData& image) override;

private:
    using Load = std::function<Task<TextureResult>(std::stop_token)>;

    Observable<TextureResult> FetchTexture(const ImageData& image, Load load);
    Task<> Fetch(ImageData image, std::shared_ptr<TextureFetch> fetch, Load load);
    Task<> FetchMissing(std::vector<RemoteImageData> images, std::stop_token token);
    Task<TextureResult> FromDiskOrServer(ImageData image, std::stop_token token);
    Task<TextureResult> FromPackage(RemoteImageData image, std::stop_token token);
    /// Runs what makes a picture on another thread; nothing when that gives none.
    Task<SharedTexture> Make(std::function<QImage()> make, std::stop_token token);

    DownloadClient& m_client;
    ICancellationTokenFactory& m_cancellationTokenFactory;
    DiskCache& m_cache;
    PackagedImages& m_packaged;
    BackgroundThreads& m_threads;
    TextureMemory m_textures;
    std::map<ImageData, std::shared_ptr<TextureFetch>> m_activeRequests;
    std::stop_source m_end;
};

}  // namespace zorna

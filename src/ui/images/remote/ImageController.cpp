#include "ui/images/remote/ImageController.h"

#include <QImageReader>

#include "api/transport/Clients.h"
#include "core/logging/Log.h"
#include "core/storage/CryptHelper.h"
#include "core/storage/DiskCache.h"
#include "core/tasks/LinkedToken.h"
#include "core/tasks/TaskExtensions.h"
#include "core/time/FrameLoop.h"
#include "core/time/ICancellationTokenFactory.h"
#include "ui/images/remote/DecodePicture.h"
#include "ui/images/remote/PackagedImages.h"
#include "ui/images/remote/Texture.h"

namespace zorna {
namespace {

constexpr std::int64_t kOk = 200;
constexpr std::size_t kMemory = 32 << 20;
/// The side of pictures that people and alliances choose, in pixels: as large as they stand on any screen, however
/// large the files are.
constexpr int kFaceSide = 384;

ImageData KeyOf(const RemoteImageData& image) { return {image.Base + image.FileName, image.Domain, image.FileName}; }

/// How much memory a picture may take while it is read. A phone ends an app that wants much more.
constexpr int kMostMegabytes = 64;

int SideOf(const ImageData& image) {
    const bool isFace =
        image.Domain == RemoteImageDataDomain::AllianceIcon || image.Domain == RemoteImageDataDomain::AvatarImages;
    return isFace ? kFaceSide : kScreenSide;
}

/// Where the device keeps a picture.
struct CacheFile {
    explicit CacheFile(const ImageData& image)
        : domain(ToEnumMemberString(image.Domain))
        , name(DiskCache::CanName(domain, image.Name) ? image.Name : CryptHelper::Md5(image.Endpoint)) {}
    std::string domain;
    std::string name;
};

/// Reads a kept picture. A file that is no picture is deleted, so that it is fetched again.
QImage ReadKept(DiskCache& cache, const CacheFile& file, int largestSide) {
    const auto bytes = cache.LoadFromCache(file.domain, file.name);
    if (!bytes) {
        return {};
    }
    QImage picture = DecodePicture(*bytes, largestSide);
    if (picture.isNull()) {
        cache.DeleteFromCache(file.domain, file.name);
    }
    return picture;
}

}  // namespace

ImageController::ImageController(DownloadClient& client, ICancellationTokenFactory& cancellationTokenFactory,
    DiskCache& cache, PackagedImages& packaged, BackgroundThreads& threads)
    : m_client(client)
    , m_cancellationTokenFactory(cancellationTokenFactory)
    , m_cache(cache)
    , m_packaged(packaged)
    , m_threads(threads)
    , m_textures(kMemory) {
    QImageReader::setAllocationLimit(kMostMegabytes);
}

ImageController::~ImageController() {
    m_end.request_stop();
    for (const auto& [image, fetch] : std::exchange(m_activeRequests, {})) {
        fetch->Cancel();
    }
}

Observable<TextureResult> ImageController::FetchRemoteTexture(
    std::string endpoint, RemoteImageDataDomain domain, std::string name) {
    const ImageData image{std::move(endpoint), domain, std::move(name)};
    return FetchTexture(image, [this, image](std::stop_token token) { return FromDiskOrServer(image, token); });
}

Observable<RemoteImageResult> ImageController::FetchRemote(const RemoteImageData& image) {
    if (image.Format == RemoteImageData::FormatType::VideoClip) {
        if (!image.IsAssetBundle()) {
            return AtEndOfFrame<RemoteImageResult>(
                General::Error("VideoClips are currently supported only in asset bundles"));
        }
        if (const auto film = m_packaged.FindFilm(image)) {
            return AtEndOfFrame<RemoteImageResult>(VideoClip{*film});
        }
    }
    const auto fetching =
        image.IsAssetBundle()
            ? FetchTexture(KeyOf(image), [this, image](std::stop_token token) { return FromPackage(image, token); })
            : FetchRemoteTexture(image.Base + image.FileName, image.Domain, image.FileName);
    return fetching.Map([](const TextureResult& result) {
        return result.IsSuccess() ? RemoteImageResult(result.Success()) : RemoteImageResult(result.Error());
    });
}

Subscription ImageController::BringToDevice(std::vector<RemoteImageData> images) {
    const std::stop_source end;
    FireAndForget(FetchMissing(std::move(images), end.get_token()));
    return Subscription(MakeLink([end] { std::stop_source(end).request_stop(); }));
}

Task<> ImageController::FetchMissing(std::vector<RemoteImageData> images, std::stop_token token) {
    const LinkedToken linked(token, m_end.get_token());
    const auto missing = std::make_shared<std::vector<RemoteImageData>>();
    co_await m_threads.Run(
        [&cache = m_cache, images = std::move(images), missing] {
            std::ranges::copy_if(images, std::back_inserter(*missing), [&cache](const RemoteImageData& image) {
                const CacheFile file(KeyOf(image));
                return !cache.LoadFromCache(file.domain, file.name);
            });
        },
        linked.Token());
    ThrowIfCancelled(linked.Token());
    for (const RemoteImageData& image : *missing) {
        FetchRemote(image).Subscribe([](const RemoteImageResult&) {}).AddTo(token);
    }
}

SharedTexture ImageController::FindInMemory(const RemoteImageData& image) { return m_textures.Find(KeyOf(image)); }

Observable<TextureResult> ImageController::FetchTexture(const ImageData& image, Load load) {
    if (const SharedTexture texture = m_textures.Find(image)) {
        return AtEndOfFrame<TextureResult>(texture);
    }
    const std::stop_token token = m_cancellationTokenFactory.Token();
    std::erase_if(m_activeRequests, [](const auto& request) { return request.second->IsOver(); });
    if (const auto running = m_activeRequests.find(image); running != m_activeRequests.end()) {
        return running->second->Join(token);
    }
    const auto fetch = m_activeRequests[image] = std::make_shared<TextureFetch>();
    const auto result = fetch->Join(token);
    FireAndForget(Fetch(image, fetch, std::move(load)));
    return result;
}

Task<> ImageController::Fetch(ImageData image, std::shared_ptr<TextureFetch> fetch, Load load) {
    const std::stop_token token = fetch->Token();
    TextureResult result = General::Error();
    try {
        result = co_await load(token);
    } catch (...) {
        // When the request was cancelled, nobody waits any more, and this controller may have gone.
        ThrowIfCancelled(token);
        result = General::Error(MessageOf(std::current_exception()));
    }
    ThrowIfCancelled(token);
    if (result.IsSuccess()) {
        m_textures.Add(image, result.Success());
    }
    m_activeRequests.erase(image);
    fetch->Publish(result);
}

Task<TextureResult> ImageController::FromDiskOrServer(ImageData image, std::stop_token token) {
    const CacheFile file(image);
    const int side = SideOf(image);
    const SharedTexture kept =
        co_await Make([&cache = m_cache, file, side] { return ReadKept(cache, file, side); }, token);
    if (kept) {
        co_return kept;
    }
    const auto answer = co_await m_client.GetAsync(image.Endpoint, {}, token);
    if (answer->Code() != kOk || answer->Payload().empty()) {
        co_return ErrorOf(*answer);
    }
    const SharedTexture texture =
        co_await Make([answer, side] { return DecodePicture(answer->Payload(), side); }, token);
    if (!texture) {
        co_return General::Error("CONVERSION_ERROR");
    }
    m_cache.WriteToCache(file.domain, file.name, answer->Payload(), Refused::Drop);
    co_return texture;
}

Task<TextureResult> ImageController::FromPackage(RemoteImageData image, std::stop_token token) {
    const SharedTexture texture = co_await Make(m_packaged.Picture(image), token);
    if (!texture) {
        LogError("[Images] there is no packaged picture " + image.FileName);
        co_return General::Error("CONVERSION_ERROR");
    }
    co_return texture;
}

Task<SharedTexture> ImageController::Make(std::function<QImage()> make, std::stop_token token) {
    const auto picture = std::make_shared<QImage>();
    co_await m_threads.Run([picture, make = std::move(make)] { *picture = make(); }, std::move(token));
    co_return picture->isNull() ? nullptr : std::make_shared<const Texture>(*picture);
}

}  // namespace zorna

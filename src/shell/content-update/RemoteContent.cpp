#include "shell/content-update/RemoteContent.h"

#include <algorithm>
#include <numeric>

#include "api/transport/ITransport.h"
#include "core/enums/SpaceObjects.h"
#include "core/tasks/TaskRunner.h"
#include "shell/platform/Background.h"

namespace zorna {
namespace {

constexpr std::size_t kParallelDownloads = 4;
constexpr std::int64_t kOk = 200;

}  // namespace

/// The files still to come, shared by those who fetch them.
struct RemoteContent::Download {
    void Add(std::int64_t bytes) {
        received += bytes;
        onProgress(static_cast<float>(static_cast<double>(received) / static_cast<double>(size)));
    }

    std::vector<ContentFile> files;
    std::function<void(float)> onProgress;
    std::function<bool()> isForNow;
    std::int64_t size = 0;
    std::int64_t received = 0;
    std::size_t next = 0;
    std::size_t lanes = kParallelDownloads;
};

Task<> RemoteContent::AddCatalogue(std::string address, std::stop_token token) {
    const Answer answer = co_await Fetch(address, {}, token);
    const auto catalogue = std::make_shared<ContentCatalogue>();
    co_await InBackground([catalogue, answer] { *catalogue = ReadCatalogue(answer->Body); }, std::move(token));
    m_catalogue = std::move(*catalogue);
    m_address = std::move(address);
    m_isFresh = true;
}

Task<bool> RemoteContent::CheckForUpdate(std::stop_token token) {
    if (m_address.empty()) {
        co_return false;
    }
    if (!m_isFresh) {
        co_await AddCatalogue(m_address, token);
    }
    m_isFresh = false;
    if (!m_store.IsInForce(m_catalogue)) {
        co_return true;
    }
    const std::vector<ContentFile> missing = co_await m_store.Missing(m_catalogue, token);
    co_return !missing.empty();
}

Task<> RemoteContent::Update(
    std::function<void(float)> onProgress, std::function<bool()> isForNow, std::stop_token token) {
    std::vector<ContentFile> missing = co_await m_store.Missing(m_catalogue, token);
    const auto download = std::make_shared<Download>(Download{std::move(missing), std::move(onProgress), isForNow});
    for (const ContentFile& file : download->files) {
        download->size += file.Size;
    }
    const std::vector<Step> lanes(kParallelDownloads,
        AsSuccessOrError([this, download](std::stop_token lane) { return FetchFiles(download, std::move(lane)); }));
    co_await TaskRunner().RunParallel(lanes, token);
    co_await m_store.Install(m_catalogue, std::move(isForNow), token);
}

Task<> RemoteContent::FetchFiles(std::shared_ptr<Download> download, std::stop_token token) {
    const std::string folder = m_address.substr(0, m_address.rfind('/')) + "/files/";
    while (download->next < download->files.size()) {
        if (download->lanes > 1 && !download->isForNow()) {
            // The player has gone on without the new content, and now the game needs the network: one file at a time
            // will do.
            --download->lanes;
            co_return;
        }
        const ContentFile file = download->files[download->next++];
        const auto onReceived = [download, before = std::int64_t()](std::int64_t received) mutable {
            download->Add(received - std::exchange(before, received));
        };
        try {
            const Answer answer = co_await Fetch(folder + file.Digest, onReceived, token);
            co_await m_store.Put(file, std::move(answer->Body), token);
        } catch (...) {
            // One file has failed, so the other lanes stop after the file that they are fetching.
            download->next = download->files.size();
            throw;
        }
    }
}

Task<RemoteContent::Answer> RemoteContent::Fetch(
    std::string address, std::function<void(std::int64_t)> onReceived, std::stop_token token) {
    if (!address.starts_with("https://")) {
        throw std::invalid_argument("content comes over HTTPS only, not from " + address);
    }
    const auto request = std::make_shared<const RequestMessage>(
        RequestMessage{.Method = "GET", .Address = address, .OnReceived = std::move(onReceived)});
    const Answer answer = co_await m_transport.Send(request, address, std::move(token));
    if (answer->StatusCode != kOk) {
        throw std::runtime_error(address + " answers " + std::to_string(answer->StatusCode));
    }
    co_return answer;
}

}  // namespace zorna

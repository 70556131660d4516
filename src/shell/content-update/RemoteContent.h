#pragma once

#include <functional>

#include "shell/content-update/ContentStore.h"

namespace zorna {

class ITransport;
struct TransportAnswer;

/// The content server's side of the content: its catalogue, and the way of its files to the device.
class RemoteContent {
public:
    RemoteContent(ITransport& transport, ContentStore& store)
        : m_transport(transport)
        , m_store(store) {}

    Task<> AddCatalogue(std::string address, std::stop_token token);
    /// Whether the server has other content than the device. Without a catalogue it has not.
    Task<bool> CheckForUpdate(std::stop_token token);
    /// Fetches the files that the device lacks; those that came before a failure need not come again. `onProgress`
    /// hears how far the update is, from 0 to 1. When all files are here, `isForNow` says whether this run shows them
    /// already.
    Task<> Update(std::function<void(float)> onProgress, std::function<bool()> isForNow, std::stop_token token);

private:
    struct Download;
    using Answer = std::shared_ptr<TransportAnswer>;

    Task<Answer> Fetch(std::string address, std::function<void(std::int64_t)> onReceived, std::stop_token token);
    Task<> FetchFiles(std::shared_ptr<Download> download, std::stop_token token);

    ITransport& m_transport;
    ContentStore& m_store;
    std::string m_address;
    ContentCatalogue m_catalogue;
    /// The catalogue has just been read, so that the next check need not ask again.
    bool m_isFresh = false;
};

}  // namespace zorna

#pragma once

#include <stop_token>

#include "core/streams/ReactiveProperty.h"
#include "core/tasks/Task.h"

namespace zorna {

class IConfigurationProvider;
class ILogger;
class RemoteContent;

enum class AddressableState { None, Downloading, Updated, Outdated, Failed };

/// Brings the remote content up to date: at the start of the app, and again whenever a scene needs it.
class AddressableManager {
public:
    AddressableManager(const IConfigurationProvider& configurationProvider, RemoteContent& content, ILogger& logger)
        : m_configurationProvider(configurationProvider)
        , m_content(content)
        , m_logger(logger) {}
    AddressableManager(const AddressableManager&) = delete;
    AddressableManager& operator=(const AddressableManager&) = delete;
    ~AddressableManager() { m_end.request_stop(); }

    const ReactiveProperty<AddressableState>& State() const { return m_state; }
    /// Whether the update has failed because the device did not take the new content.
    bool HasNoRoom() const { return m_hasNoRoom; }
    /// How much of the content has arrived, from 0 to 1.
    const ReactiveProperty<float>& DownloadProgress() const { return m_progress; }

    /// Never fails: `State` tells how it went. Ends at once while another update runs.
    Task<> TryUpdate(std::stop_token token = {});
    /// The player does not wait for the update: this run uses the content that is there, and new files are for the next
    /// one.
    void GoOnWithoutUpdate();

private:
    Task<> AddSharedAssetCatalog();
    Task<bool> CheckForAddressablesUpdates();
    Task<> DoUpdate();
    void SetState(AddressableState state);

    const IConfigurationProvider& m_configurationProvider;
    RemoteContent& m_content;
    ILogger& m_logger;
    ReactiveProperty<AddressableState> m_state;
    ReactiveProperty<float> m_progress;
    bool m_hasNoRoom = false;
    bool m_inProgress = false;
    bool m_hasGoneOn = false;
    bool m_isSharedCatalogAdded = false;
    std::stop_source m_end;
};

}  // namespace zorna

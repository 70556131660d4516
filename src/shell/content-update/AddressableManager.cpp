#include "shell/content-update/AddressableManager.h"

#include <QtGlobal>
#include <system_error>

#include "core/configuration/IConfigurationProvider.h"
#include "core/logging/ILogger.h"
#include "core/logging/Log.h"
#include "core/streams/Subscription.h"
#include "core/tasks/AsyncUtils.h"
#include "shell/content-update/RemoteContent.h"

namespace zorna {
namespace {

constexpr const char* kEnvironment = "live";
constexpr const char* kCatalogOverrideVersion = "5.0";
#if defined(Q_OS_ANDROID)
constexpr const char* kPlatform = "Android";
#elif defined(Q_OS_IOS)
constexpr const char* kPlatform = "iOS";
#else
constexpr const char* kPlatform = "Desktop";
#endif

/// How long the start waits to hear whether there is new content. After that, what the device has will do.
constexpr Milliseconds kPatience = std::chrono::seconds(5);

std::string SharedCatalogueAt(const std::string& contentServer) {
    return contentServer + "/zorna_zrk_assets/" + kEnvironment + "/shared/" + kPlatform + "/catalog_" +
           kCatalogOverrideVersion + ".json";
}

}  // namespace

Task<> AddressableManager::TryUpdate(std::stop_token token) {
    if (m_inProgress) {
        co_return;
    }
    m_inProgress = true;
    m_hasGoneOn = false;
    const Subscription patience = Clock::Current().After(kPatience, [this] { GoOnWithoutUpdate(); });
    try {
        co_await AddSharedAssetCatalog();
        ThrowIfCancelled(token);
        const bool isOutdated = co_await CheckForAddressablesUpdates();
        ThrowIfCancelled(token);
        patience.Dispose();
        if (isOutdated) {
            m_progress = 0.0F;
            co_await DoUpdate();
        }
    } catch (const OperationCancelled&) {
        m_logger.Debug("[AddressableManager] The update has been left.");
    } catch (...) {
        m_logger.Exception(std::current_exception());
    }
    m_inProgress = false;
}

void AddressableManager::GoOnWithoutUpdate() {
    m_hasGoneOn = true;
    m_state = AddressableState::Updated;
}

/// Once the player has gone on without the update, its state does not change any more.
void AddressableManager::SetState(AddressableState state) {
    if (!m_hasGoneOn) {
        m_state = state;
    }
}

Task<> AddressableManager::AddSharedAssetCatalog() {
    if (m_isSharedCatalogAdded) {
        co_return;
    }
    try {
        const auto address = SharedCatalogueAt(m_configurationProvider.Config()->ContentUrl);
        co_await m_content.AddCatalogue(address, m_end.get_token());
        m_isSharedCatalogAdded = true;
    } catch (const OperationCancelled&) {
        throw;
    } catch (const std::exception& error) {
        m_logger.Error("[AddressableManager] Failed to add shared catalog: {0}", {error.what()});
    }
}

Task<bool> AddressableManager::CheckForAddressablesUpdates() {
    m_logger.Debug("[AddressableManager] Checking for catalog updates...");
    bool isOutdated = false;
    try {
        isOutdated = co_await m_content.CheckForUpdate(m_end.get_token());
    } catch (const OperationCancelled&) {
        throw;
    } catch (const std::exception& error) {
        LogWarning("[AddressableManager] " + std::string(error.what()));
    }
    m_logger.Debug(
        isOutdated ? "[AddressableManager] Found updated catalogs." : "[AddressableManager] No updates found. ");
    SetState(isOutdated ? AddressableState::Outdated : AddressableState::Updated);
    co_return isOutdated;
}

Task<> AddressableManager::DoUpdate() {
    SetState(AddressableState::Downloading);
    try {
        co_await m_content.Update(
            [this](float progress) { m_progress = progress; }, [this] { return !m_hasGoneOn; }, m_end.get_token());
    } catch (const OperationCancelled&) {
        throw;
    } catch (const std::exception& error) {
        LogWarning("[AddressableManager] " + std::string(error.what()));
        m_logger.Error("[AddressableManager] Failed to update addressables");
        m_hasNoRoom = dynamic_cast<const std::system_error*>(&error) != nullptr;
        SetState(AddressableState::Failed);
        co_return;
    }
    m_logger.Information("[AddressableManager] Catalogs updated. Loading scene with progress...");
    SetState(AddressableState::Updated);
}

}  // namespace zorna

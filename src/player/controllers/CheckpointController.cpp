#include "player/controllers/CheckpointController.h"

#include <algorithm>

#include "core/enums/PanelEnum.h"
#include "core/json/Record.h"
#include "core/logging/ILogger.h"
#include "core/storage/CryptHelper.h"
#include "core/storage/DiskCache.h"
#include "player/models/PlayerModel.h"

namespace zorna {
namespace {

constexpr std::string_view kDomain = "Settings/UI/Checkpoints";

}  // namespace

template <>
const RecordTable& Wire<Checkpoint>() {
    static const RecordTable table = TableFor<Checkpoint>({
        {"Key", &Checkpoint::Key},
        {"Value", &Checkpoint::Value},
    });
    return table;
}

CheckpointController::CheckpointController(const PlayerModel& player, DiskCache& cache, ILogger& logger)
    : m_cache(cache)
    , m_logger(logger) {
    player.Player()
        .Subscribe([this](const std::optional<Player>& arrived) { Load(arrived ? arrived->PlatformAccountId : ""); })
        .AddTo(m_lifetime);
}

void CheckpointController::Load(const std::string& platformAccountId) {
    const std::string file = platformAccountId.empty() ? "" : CryptHelper::Md5(platformAccountId) + ".bin";
    if (std::exchange(m_checkpointFile, file) == file) {
        return;
    }
    m_panelCheckpointEntries.clear();
    if (!file.empty()) {
        m_panelCheckpointEntries =
            m_cache.LoadFromCache<std::vector<Checkpoint>>(kDomain, file).value_or(std::vector<Checkpoint>());
    }
}

bool CheckpointController::IsReady(const char* caller) const {
    if (m_checkpointFile.empty()) {
        m_logger.Error("[CheckpointController] Trying to call {0} while player is not initialized", {caller});
    }
    return !m_checkpointFile.empty();
}

bool CheckpointController::PageVisited(PanelEnum panel, const std::optional<std::string>& additionalData) const {
    const Checkpoint asked{static_cast<std::int64_t>(panel), additionalData};
    return IsReady("PageVisited") &&
           std::ranges::find(m_panelCheckpointEntries, asked) != m_panelCheckpointEntries.end();
}

void CheckpointController::AddPanelCheckpoint(PanelEnum panel, std::optional<std::string> additionalData) {
    if (!IsReady("AddPanelCheckpoint")) {
        return;
    }
    m_logger.Debug("[CheckpointController] AddPanelCheckpoint: {0}", {ToEnumMemberString(panel)});
    Checkpoint reached{static_cast<std::int64_t>(panel), std::move(additionalData)};
    if (std::ranges::find(m_panelCheckpointEntries, reached) == m_panelCheckpointEntries.end()) {
        m_panelCheckpointEntries.push_back(std::move(reached));
        m_cache.WriteToCache(kDomain, m_checkpointFile, ToJson(m_panelCheckpointEntries).value_or(""));
    }
}

}  // namespace zorna

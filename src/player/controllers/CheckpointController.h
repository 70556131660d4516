#pragma once

#include <optional>
#include <string>
#include <vector>

#include "core/json/JsonForm.h"
#include "core/streams/Subscription.h"

namespace zorna {

enum class PanelEnum : std::int32_t;

class DiskCache;
class ILogger;
class PlayerModel;

/// A screen that the player has been to, and what it showed, such as the id of a technology.
struct Checkpoint {
    std::int64_t Key = 0;
    std::optional<std::string> Value;
    bool operator==(const Checkpoint&) const = default;
};
template <>
const RecordTable& Wire<Checkpoint>();

/// Remembers on the device where each player has been. The introduction asks for it.
class CheckpointController {
public:
    CheckpointController(const PlayerModel& player, DiskCache& cache, ILogger& logger);

    bool PageVisited(PanelEnum panel, const std::optional<std::string>& additionalData = {}) const;
    void AddPanelCheckpoint(PanelEnum panel, std::optional<std::string> additionalData = {});

private:
    void Load(const std::string& platformAccountId);
    bool IsReady(const char* caller) const;

    DiskCache& m_cache;
    ILogger& m_logger;
    /// The name of the player's file; empty without a player.
    std::string m_checkpointFile;
    std::vector<Checkpoint> m_panelCheckpointEntries;
    Lifetime m_lifetime;
};

}  // namespace zorna

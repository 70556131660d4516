#pragma once

#include "core/storage/DiskCache.h"

namespace zorna {

class PlayerModel;

/// What the player has written and the server does not have yet, as the device keeps it for each of his accounts.
class DraftFile final {
public:
    /// Each kind of drafts has a domain of its own.
    DraftFile(const PlayerModel& player, std::string domain)
        : m_player(player)
        , m_domain(std::move(domain)) {}

    template <class Draft>
    std::vector<Draft> Load() const {
        const std::string name = Name();
        return name.empty() ? std::vector<Draft>()
                            : DiskCache::Current()
                                  .LoadFromCache<std::vector<Draft>>(m_domain, name)
                                  .value_or(std::vector<Draft>());
    }
    template <class Draft>
    void Store(const std::vector<Draft>& drafts) const {
        const std::string name = Name();
        if (name.empty()) {
            return;
        }
        if (drafts.empty()) {
            DiskCache::Current().DeleteFromCache(m_domain, name);
        } else {
            DiskCache::Current().WriteToCache(m_domain, name, ToJson(drafts).value_or("[]"));
        }
    }

private:
    /// Empty before the player is known.
    std::string Name() const;

    const PlayerModel& m_player;
    std::string m_domain;
};

}  // namespace zorna

#pragma once

#include "core/storage/DiskCache.h"
#include "core/time/WithinASecond.h"

namespace zorna {

class PlayerModel;

/// The name under which the device keeps this player's drafts.
std::string AccountOf(const PlayerModel& player);

/// What the player has written and the server does not have yet, as the device keeps it for each of his accounts. The
/// disk has it a second after he has typed it, and at once when the app pauses.
template <class Draft>
class DraftFile final {
public:
    /// Each kind of drafts has a domain of its own.
    DraftFile(const PlayerModel& player, std::string domain)
        : m_player(player)
        , m_domain(std::move(domain)) {}
    DraftFile(const DraftFile&) = delete;
    DraftFile& operator=(const DraftFile&) = delete;
    ~DraftFile() { Write(); }

    /// The drafts; none before the player is known.
    const std::vector<Draft>& All() {
        if (std::string account = AccountOf(m_player); account != m_account) {
            Write();
            m_account = std::move(account);
            auto known = m_account.empty()
                             ? std::nullopt
                             : DiskCache::Current().LoadFromCache<std::vector<Draft>>(m_domain, m_account);
            m_drafts = std::move(known).value_or(std::vector<Draft>());
        }
        return m_drafts;
    }

    void Store(std::vector<Draft> drafts) {
        if (All() == drafts || m_account.empty()) {
            return;
        }
        m_drafts = std::move(drafts);
        m_writing.Begin();
    }

    /// Writes the drafts to the disk at once when they must not wait.
    void Write() { m_writing.Finish(); }

private:
    void WriteAll() const {
        auto* disk = DiskCache::FindCurrent();
        if (disk == nullptr) {
            return;
        }
        if (m_drafts.empty()) {
            disk->DeleteFromCache(m_domain, m_account);
        } else {
            disk->WriteToCache(m_domain, m_account, ToJson(m_drafts).value_or("[]"));
        }
    }

    const PlayerModel& m_player;
    std::string m_domain;
    /// The account whose drafts these are.
    std::string m_account;
    std::vector<Draft> m_drafts;
    WithinASecond m_writing{[this] { WriteAll(); }};
};

}  // namespace zorna

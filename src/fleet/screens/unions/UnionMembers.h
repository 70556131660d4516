#pragma once

#include <vector>

#include "api/records/Language.h"
#include "fleet/records/Unions.h"
#include "social/records/Buddies.h"

namespace zorna {

/// Whom a union invites: its members, who stay, and any others whom the player picks among friends and found players.
class UnionMembers {
public:
    /// So many can be picked from the list.
    static constexpr std::size_t MaxCount = 5;

    struct Row {
        zorna::Buddy Buddy;
        bool IsMember = false;
        bool IsSelected = false;
        /// Known only of players who were searched for.
        zorna::Language Language;
        bool operator==(const Row&) const = default;
    };

    explicit UnionMembers(std::int64_t playerId = 0)
        : m_playerId(playerId) {}

    const std::vector<Row>& Rows() const { return m_rows; }
    /// Players who are in the list already keep their place, and whether they are chosen.
    void SetMembers(const std::vector<Unions::Member>& members);
    void AddBuddies(const std::vector<Buddy>& buddies);
    /// Selects a player who was searched for.
    void Add(const Buddy& found, const Language& language = {});
    /// Does nothing for a member, nor for one more than can be picked.
    void Toggle(std::size_t row);
    bool CanToggle(const Row& row) const;

    /// How many players are invited, without the player himself.
    std::size_t Count() const;
    std::vector<std::int64_t> SelectedIds() const;

private:
    Row& Find(const Buddy& buddy);

    std::int64_t m_playerId;
    std::vector<Row> m_rows;
};

}  // namespace zorna

#include "fleet/screens/unions/UnionMembers.h"

#include <algorithm>

namespace zorna {

UnionMembers::Row& UnionMembers::Find(const Buddy& buddy) {
    const auto found = std::ranges::find(m_rows, buddy.Id, [](const Row& row) { return row.Buddy.Id; });
    return found != m_rows.end() ? *found : m_rows.emplace_back(Row{buddy});
}

void UnionMembers::SetMembers(const std::vector<Unions::Member>& members) {
    for (const Unions::Member& member : members) {
        Row& row = Find({.Id = member.Id, .Name = member.Name});
        row.IsMember = true;
        row.IsSelected = true;
    }
    std::ranges::stable_partition(m_rows, &Row::IsMember);
}

void UnionMembers::AddBuddies(const std::vector<Buddy>& buddies) {
    for (const Buddy& buddy : buddies) {
        Find(buddy).Buddy = buddy;
    }
}

void UnionMembers::Add(const Buddy& found, const Language& language) {
    Row& row = Find(found);
    row.IsSelected = true;
    row.Language = language;
}

bool UnionMembers::CanToggle(const Row& row) const { return !row.IsMember && (row.IsSelected || Count() < MaxCount); }

void UnionMembers::Toggle(std::size_t row) {
    if (row < m_rows.size() && CanToggle(m_rows[row])) {
        m_rows[row].IsSelected = !m_rows[row].IsSelected;
    }
}

std::size_t UnionMembers::Count() const {
    return static_cast<std::size_t>(
        std::ranges::count_if(m_rows, [this](const Row& row) { return row.IsSelected && row.Buddy.Id != m_playerId; }));
}

std::vector<std::int64_t> UnionMembers::SelectedIds() const {
    std::vector<std::int64_t> ids;
    for (const Row& row : m_rows) {
        if (row.IsSelected) {
            ids.push_back(row.Buddy.Id);
        }
    }
    return ids;
}

}  // namespace zorna

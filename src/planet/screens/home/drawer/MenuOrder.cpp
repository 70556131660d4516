#include "planet/screens/home/drawer/MenuOrder.h"

#include <algorithm>
#include <ranges>

#include "core/json/Record.h"
#include "core/storage/DiskCache.h"

namespace zorna {
namespace {

constexpr const char* kDomain = "Settings/UI";
constexpr const char* kFile = "NavigationDrawer";

void MoveTo(std::vector<MenuOrder>& entries, std::size_t from, std::size_t to) {
    MenuOrder moved = std::move(entries[from]);
    entries.erase(entries.begin() + static_cast<std::ptrdiff_t>(from));
    entries.insert(entries.begin() + static_cast<std::ptrdiff_t>(std::min(to, entries.size())), std::move(moved));
}

}  // namespace

template <>
const RecordTable& Wire<MenuOrder>() {
    static const RecordTable table = TableFor<MenuOrder>(
        {{"Name", &MenuOrder::Name}, {"Pos", &MenuOrder::Pos}, {"IsVisible", &MenuOrder::IsVisible}});
    return table;
}

MenuOrders::MenuOrders(std::vector<std::string> names)
    : m_names(std::move(names)) {
    std::ranges::transform(
        m_names, std::back_inserter(m_entries), [](const std::string& name) { return MenuOrder{name}; });
    if (auto stored = DiskCache::Current().LoadFromCache<std::vector<MenuOrder>>(kDomain, kFile)) {
        Apply(std::move(*stored));
    } else {
        Save();
    }
    m_saved = m_entries;
}

/// Takes over a stored order. Entries that are new since then come last.
void MenuOrders::Apply(std::vector<MenuOrder> stored) {
    std::ranges::stable_sort(stored, {}, &MenuOrder::Pos);
    for (std::size_t place = 0; place < stored.size(); ++place) {
        const auto entry = std::ranges::find(m_entries, stored[place].Name, &MenuOrder::Name);
        if (entry != m_entries.end()) {
            entry->IsVisible = stored[place].IsVisible;
            MoveTo(m_entries, static_cast<std::size_t>(entry - m_entries.begin()), place);
        }
    }
}

void MenuOrders::Move(std::size_t from, std::size_t to) {
    if (from < m_entries.size()) {
        MoveTo(m_entries, from, to);
    }
}

void MenuOrders::ToggleVisibility(const std::string& name) {
    const auto entry = std::ranges::find(m_entries, name, &MenuOrder::Name);
    if (entry != m_entries.end()) {
        entry->IsVisible = !entry->IsVisible;
    }
}

void MenuOrders::Save() {
    for (std::size_t place = 0; place < m_entries.size(); ++place) {
        m_entries[place].Pos = static_cast<std::int32_t>(place);
    }
    m_saved = m_entries;
    std::vector<MenuOrder> stored;
    for (const std::string& name : m_names) {
        stored.push_back(*std::ranges::find(m_entries, name, &MenuOrder::Name));
    }
    DiskCache::Current().WriteToCache(kDomain, kFile, ToJson(stored).value_or("[]"));
}

void MenuOrders::Discard() { m_entries = m_saved; }

void MenuOrders::RestoreDefaults(std::string_view lacking) {
    for (std::size_t place = 0; place < m_names.size(); ++place) {
        const auto entry = std::ranges::find(m_entries, m_names[place], &MenuOrder::Name);
        entry->IsVisible = entry->IsVisible || entry->Name != lacking;
        MoveTo(m_entries, static_cast<std::size_t>(entry - m_entries.begin()), place);
    }
}

bool MenuOrders::IsDefault(std::string_view lacking) const {
    const auto arranged = std::views::filter([this](const std::string& name) { return name != m_names.back(); });
    return std::ranges::equal(m_saved | std::views::transform(&MenuOrder::Name) | arranged, m_names | arranged) &&
           std::ranges::all_of(
               m_saved, [lacking](const MenuOrder& entry) { return entry.IsVisible || entry.Name == lacking; });
}

}  // namespace zorna

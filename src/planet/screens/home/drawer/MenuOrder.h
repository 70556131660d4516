#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

/// Where an entry of the side menu stands, and whether the player wants to see it.
struct MenuOrder {
    std::string Name;
    std::int32_t Pos = 0;
    bool IsVisible = true;
    bool operator==(const MenuOrder&) const = default;
};
template <>
const RecordTable& Wire<MenuOrder>();

/// The entries of the side menu in the order that the player has given them, which the device keeps.
class MenuOrders {
public:
    /// Takes the names of the entries in the order that they have at first. The last one stands below the others,
    /// whatever its place is.
    explicit MenuOrders(std::vector<std::string> names);

    /// The entries in their current order, also if that has not been saved yet.
    const std::vector<MenuOrder>& Entries() const { return m_entries; }
    void Move(std::size_t from, std::size_t to);
    void ToggleVisibility(const std::string& name);

    void Save();
    /// Goes back to the order that was saved last.
    void Discard();
    /// Goes back to the order that the entries have at first. An entry that this universe lacks is shown or hidden in
    /// the others as before.
    void RestoreDefaults(std::string_view lacking);
    bool IsDefault(std::string_view lacking) const;

private:
    void Apply(std::vector<MenuOrder> stored);

    std::vector<std::string> m_names;
    std::vector<MenuOrder> m_entries;
    std::vector<MenuOrder> m_saved;
};

}  // namespace zorna

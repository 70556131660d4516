#pragma once

#include <array>
#include <string>

#include "core/streams/ReactiveProperty.h"

namespace zorna {

class IPreferences;

/// The two tasks that the player keeps in sight. The device remembers them.
class Starred final {
public:
    explicit Starred(IPreferences& preferences);

    using Ids = std::array<std::string, 2>;
    /// The ids of the starred tasks; empty where there is room for one.
    const ReactiveProperty<Ids>& Slots() const { return m_slots; }
    bool IsStarred(const std::string& taskId) const;
    /// Stars a task. False when both places are taken.
    bool Star(const std::string& taskId);
    void UnStar(const std::string& taskId);

private:
    void Put(const std::string& before, const std::string& now);

    IPreferences& m_preferences;
    ReactiveProperty<Ids> m_slots;
};

}  // namespace zorna

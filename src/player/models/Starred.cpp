#include "player/models/Starred.h"

#include <algorithm>

#include "core/storage/IPreferences.h"

namespace zorna {
namespace {

constexpr const char* kKeys[] = {"starredTaskFirst", "starredTaskSecond"};

}  // namespace

Starred::Starred(IPreferences& preferences)
    : m_preferences(preferences)
    , m_slots({preferences.Get<std::string>(kKeys[0]), preferences.Get<std::string>(kKeys[1])}) {}

bool Starred::IsStarred(const std::string& taskId) const {
    return !taskId.empty() && std::ranges::count(m_slots.Value(), taskId) > 0;
}

bool Starred::Star(const std::string& taskId) {
    if (!IsStarred(taskId)) {
        Put("", taskId);
    }
    return IsStarred(taskId);
}

void Starred::UnStar(const std::string& taskId) {
    if (!taskId.empty()) {
        Put(taskId, "");
    }
}

void Starred::Put(const std::string& before, const std::string& now) {
    Ids tasks = m_slots.Value();
    const auto slot = std::ranges::find(tasks, before);
    if (slot != tasks.end()) {
        *slot = now;
        m_preferences.Set(kKeys[slot - tasks.begin()], now);
        m_slots = tasks;
    }
}

}  // namespace zorna

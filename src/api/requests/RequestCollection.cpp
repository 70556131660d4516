/*
 * Keeps the list of calls in flight: Record appends an entry, Find scans for an equal one that may
 * still be joined, and Invalidate bars new callers while the entries stay until their removers
 * run.
 */
#include "api/requests/RequestCollection.h"

#include <algorithm>

namespace zorna {

std::shared_ptr<const void> RequestCollection::Find(const Call& call) const {
    const auto running = std::ranges::find_if(*m_records,
        [&](const std::shared_ptr<Running>& record) { return !record->isInvalidated && record->call == call; });
    return running != m_records->end() ? (*running)->stream : nullptr;
}

std::function<void()> RequestCollection::Record(Call call, std::shared_ptr<const void> stream) {
    const auto record = std::make_shared<Running>(Running{std::move(call), std::move(stream)});
    m_records->push_back(record);
    // The raw pointer only identifies the entry by comparison, and the weak list turns a late
    // removal into nothing.
    return [records = std::weak_ptr(m_records), record = record.get()] {
        if (const auto held = records.lock()) {
            std::erase_if(*held, [record](const auto& other) { return other.get() == record; });
        }
    };
}

void RequestCollection::Invalidate() {
    for (const auto& record : *m_records) {
        record->isInvalidated = true;
    }
}

}  // namespace zorna

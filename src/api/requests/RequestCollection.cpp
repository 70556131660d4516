#include "api/requests/RequestCollection.h"

#include <algorithm>

namespace zorna {

bool RequestCollection::Join(const Subject<Result>& subject, Call call) {
    const auto running = std::ranges::find_if(*m_records,
        [&](const std::shared_ptr<Record>& record) { return !record->isInvalidated && record->call == call; });
    if (running != m_records->end()) {
        (*running)
            ->stream
            .SubscribeOnce([subject](const Result& result) { subject.OnNext(result); },
                [subject](const std::exception_ptr& error) { subject.OnError(error); },
                [subject] { subject.OnCompleted(); })
            .UntilItEnds();
        return true;
    }
    const auto record = std::make_shared<Record>(Record{std::move(call), subject});
    const auto remove = [records = std::weak_ptr(m_records), record = record.get()] {
        if (const auto held = records.lock()) {
            std::erase_if(*held, [record](const auto& other) { return other.get() == record; });
        }
    };
    m_records->push_back(record);
    subject.SubscribeOnce([](const Result&) {}, [remove](const std::exception_ptr&) { remove(); }, remove)
        .UntilItEnds();
    return false;
}

void RequestCollection::Invalidate() {
    for (const auto& record : *m_records) {
        record->isInvalidated = true;
    }
}

}  // namespace zorna

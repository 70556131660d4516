#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <tuple>
#include <typeindex>
#include <vector>

#include "core/streams/Subject.h"

namespace zorna {

/// Merges equal operations while they are in flight: a second caller gets the result of the first one's.
class RequestCollection : public std::enable_shared_from_this<RequestCollection> {
public:
    /// Texts are kept by value.
    template <class P>
    using Kept = std::conditional_t<std::convertible_to<P, std::string_view>, std::string, std::decay_t<P>>;

    /// True when an equal call is under way: `subject` receives its result and the caller sends nothing. False when
    /// there is none: the call is recorded until `subject` ends, and the caller sends its request. Calls are equal when
    /// the name of the operation and all parameters are.
    template <class R, class... P>
    bool IsActive(const Subject<R>& subject, std::string memberName, const P&... parameters) {
        using Key = std::tuple<Kept<P>...>;
        Call call{std::move(memberName), typeid(std::pair<R, Key>), std::make_shared<Key>(parameters...),
            [](const void* left, const void* right) {
                return *static_cast<const Key*>(left) == *static_cast<const Key*>(right);
            }};
        if (const auto running = Find(call)) {
            static_cast<const Subject<R>*>(running.get())
                ->SubscribeOnce([subject](const R& result) { subject.OnNext(result); },
                    [subject](const std::exception_ptr& error) { subject.OnError(error); },
                    [subject] { subject.OnCompleted(); })
                .UntilItEnds();
            return true;
        }
        const auto remove = Record(std::move(call), std::make_shared<Subject<R>>(subject));
        subject.SubscribeOnce([](const R&) {}, [remove](const std::exception_ptr&) { remove(); }, remove).UntilItEnds();
        return false;
    }

    /// From now on, new callers do not join the calls that are in flight.
    void Invalidate();
    /// The calls in flight, invalidated ones too.
    std::size_t Count() const { return m_records->size(); }

private:
    struct Call {
        std::string name;
        std::type_index type;
        std::shared_ptr<const void> parameters;
        bool (*areEqual)(const void* left, const void* right);
        bool operator==(const Call& other) const {
            return name == other.name && type == other.type && areEqual(parameters.get(), other.parameters.get());
        }
    };
    struct Running {
        Call call;
        /// A subject of the call's results.
        std::shared_ptr<const void> stream;
        bool isInvalidated = false;
    };
    using Records = std::vector<std::shared_ptr<Running>>;

    /// The stream of an equal call; nothing when there is none.
    std::shared_ptr<const void> Find(const Call& call) const;
    /// Keeps the call on record until the returned function is called.
    std::function<void()> Record(Call call, std::shared_ptr<const void> stream);

    std::shared_ptr<Records> m_records = std::make_shared<Records>();
};

}  // namespace zorna

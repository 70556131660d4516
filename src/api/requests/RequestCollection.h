#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <tuple>
#include <typeindex>
#include <vector>

#include "core/results/Report.h"
#include "core/streams/Subject.h"

namespace zorna {

/// Merges equal refreshes while they are in flight: a second caller gets the result of the first one's request.
class RequestCollection : public std::enable_shared_from_this<RequestCollection> {
public:
    using Result = SuccessOrError<>;

    /// Texts are kept by value.
    template <class P>
    using Kept = std::conditional_t<std::convertible_to<P, std::string_view>, std::string, std::decay_t<P>>;

    /// True when an equal call is under way: `subject` receives its result and the caller sends nothing. False when
    /// there is none: the call is recorded until `subject` ends, and the caller sends its request. Calls are equal when
    /// the name of the operation and all parameters are.
    template <class... P>
    bool IsActive(const Subject<Result>& subject, std::string memberName, const P&... parameters) {
        using Key = std::tuple<Kept<P>...>;
        auto key = std::make_shared<Key>(parameters...);
        return Join(subject, {std::move(memberName), typeid(Key), key, [](const void* left, const void* right) {
                                  return *static_cast<const Key*>(left) == *static_cast<const Key*>(right);
                              }});
    }

    /// What is in flight answers nobody new from now on.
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
    struct Record {
        Call call;
        Subject<Result> stream;
        bool isInvalidated = false;
    };
    using Records = std::vector<std::shared_ptr<Record>>;

    bool Join(const Subject<Result>& subject, Call call);

    std::shared_ptr<Records> m_records = std::make_shared<Records>();
};

}  // namespace zorna

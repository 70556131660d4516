#pragma once

#include <memory>
#include <vector>

#include "core/container/TypeKey.h"
#include "core/streams/Subject.h"

namespace zorna {

/// Carries signals between services that don't know each other. A signal is a plain record and its type is its name;
/// everybody who follows it has received it when `Fire` returns.
class SignalBus {
public:
    template <class Signal>
    void Fire(const Signal& signal) const {
        if (const void* subject = Find(KeyOf<Signal>())) {
            static_cast<const Subject<Signal>*>(subject)->OnNext(signal);
        }
    }
    template <class Signal, std::invocable<const Signal&> F>
    [[nodiscard]] Subscription Subscribe(F handler) {
        if (Find(KeyOf<Signal>()) == nullptr) {
            m_streams.push_back({KeyOf<Signal>(), std::make_shared<Subject<Signal>>()});
        }
        return static_cast<const Subject<Signal>*>(Find(KeyOf<Signal>()))->Subscribe(std::move(handler));
    }

private:
    struct Stream {
        TypeKey signal;
        std::shared_ptr<const void> subject;
    };
    const void* Find(TypeKey signal) const;

    std::vector<Stream> m_streams;
};

}  // namespace zorna

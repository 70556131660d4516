#pragma once

#include <algorithm>
#include <memory>
#include <vector>

namespace zorna {

/// Receivers that are asked in order until one deals with the request. Each stands in it at most once.
template <class T>
class ChainOfResponsibilities {
public:
    class IReceiver {
    public:
        virtual ~IReceiver() = default;
        virtual bool Handle(T& request) = 0;
    };
    using Receiver = std::shared_ptr<IReceiver>;

    void AddLast(Receiver receiver) {
        Remove(receiver);
        m_receivers.push_back(std::move(receiver));
    }
    void Remove(const Receiver& receiver) { std::erase(m_receivers, receiver); }

    bool Handle(T& request) const {
        const auto receivers = m_receivers;
        return std::ranges::any_of(receivers, [&](const Receiver& receiver) { return receiver->Handle(request); });
    }

private:
    std::vector<Receiver> m_receivers;
};

}  // namespace zorna

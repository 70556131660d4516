#include "api/transport/ServerContact.h"

#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"

namespace zorna {

class ServerContact::Outage {
public:
    explicit Outage(std::shared_ptr<ReactiveProperty<bool>> isLost)
        : m_isLost(std::move(isLost)) {}
    Outage(const Outage&) = delete;
    Outage& operator=(const Outage&) = delete;
    ~Outage() { End(); }

    void End() {
        if (const auto isLost = std::exchange(m_isLost, nullptr)) {
            *isLost = false;
        }
    }

private:
    std::shared_ptr<ReactiveProperty<bool>> m_isLost;
};

ServerContact::ServerContact(SignalBus& signalBus) {
    signalBus.Subscribe<StaticDataLoaded>([this](const auto&) { m_isPlaying = true; }).AddTo(m_lifetime);
    signalBus.Subscribe<OnSceneLoading>([this](const auto&) { m_isPlaying = false; }).AddTo(m_lifetime);
}

std::shared_ptr<const ServerContact::Outage> ServerContact::Lose() {
    auto outage = m_outage.lock();
    if (!outage) {
        outage = std::make_shared<Outage>(m_isLost);
        m_outage = outage;
        *m_isLost = true;
    }
    return outage;
}

void ServerContact::Find() {
    ++m_answers;
    if (const auto outage = m_outage.lock()) {
        outage->End();
        m_outage.reset();
    }
}

}  // namespace zorna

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

void ServerContact::Find(Milliseconds taken) {
    ++m_answers;
    m_usual = (m_usual + taken) / 2;
    if (const auto outage = m_outage.lock()) {
        outage->End();
        m_outage.reset();
    }
    if (std::exchange(m_isSilent, false)) {
        m_asking.reset();
        m_onBack.OnNext({});
    }
}

bool ServerContact::LetAskAgain(const std::shared_ptr<const void>& read) {
    m_isSilent = true;
    if (m_asking.expired()) {
        m_asking = read;
    }
    return m_asking.lock() == read;
}

}  // namespace zorna

#include "core/time/CancellationTokenFactory.h"

#include "core/logging/Log.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/tasks/AsyncUtils.h"
#include "core/time/ApplicationEvent.h"

namespace zorna {

CancellationTokenFactory::CancellationTokenFactory(SignalBus& signalBus, const ApplicationEvent& applicationEvent) {
    Log("Creating CancellationTokenFactory");
    const auto cancel = [this](const auto&) { Cancel(); };
    applicationEvent.OnApplicationPausing()
        .Subscribe([this](const Unit&) {
            if (!IsHeld()) {
                Cancel();
            }
        })
        .AddTo(m_lifetime);
    applicationEvent.OnApplicationQuitting().Subscribe(cancel).AddTo(m_lifetime);
    signalBus.Subscribe<SigningOut>(cancel).AddTo(m_lifetime);
    signalBus.Subscribe<OnSceneLoading>(cancel).AddTo(m_lifetime);
}

void CancellationTokenFactory::Dispose() {
    if (m_cancellationTokenSource.stop_requested()) {
        return;
    }
    Log("Disposing CancellationTokenFactory");
    m_lifetime.Clear();
    m_cancellationTokenSource.request_stop();
}

void CancellationTokenFactory::Cancel() {
    Log("Cancelling web requests");
    Renew(m_cancellationTokenSource);
}

}  // namespace zorna

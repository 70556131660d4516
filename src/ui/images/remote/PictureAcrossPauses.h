#pragma once

#include "core/streams/FirstOrNone.h"
#include "core/time/ApplicationEvent.h"

namespace zorna {

namespace detail {

template <class T>
class PictureLoad {
public:
    PictureLoad(std::function<Observable<T>()> load, Observer<std::optional<T>> observer)
        : m_load(std::move(load))
        , m_observer(std::move(observer)) {}

    void Begin() {
        const auto* device = ApplicationEvent::FindCurrent();
        const int pauses = device != nullptr ? device->Pauses() : 0;
        m_running = FirstOrNone(m_load()).Subscribe(Observer<std::optional<T>>{
            [this, device, pauses](const std::optional<T>& result) {
                if (result || device == nullptr || device->Pauses() == pauses) {
                    // A copy of the observer, as whoever hears of the picture may end this.
                    const auto observer = m_observer;
                    observer.OnNext(result);
                    observer.Complete();
                } else {
                    m_running = device->WhenBack().SubscribeOnce([this](Unit) { Begin(); });
                }
            },
            m_observer.OnError, {}});
    }
    void End() const { m_running.Dispose(); }

private:
    std::function<Observable<T>()> m_load;
    Observer<std::optional<T>> m_observer;
    Subscription m_running;
};

}  // namespace detail

/// The picture that `load` fetches, or nothing. What a pause has ended without one is fetched again when the player is
/// back, as operations are by themselves.
template <std::invocable Load>
auto PictureAcrossPauses(Load load) {
    using T = typename std::invoke_result_t<Load>::Value;
    return Observable<std::optional<T>>::Create([load = std::move(load)](Observer<std::optional<T>> observer) {
        const auto loading = std::make_shared<detail::PictureLoad<T>>(load, std::move(observer));
        loading->Begin();
        return MakeLink([loading] { loading->End(); });
    });
}

}  // namespace zorna

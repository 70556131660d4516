#include "core/time/EverySecond.h"

#include "core/streams/Followers.h"
#include "core/time/ServerDateTime.h"
#include "core/time/Visibility.h"

namespace zorna {
namespace {

using std::chrono::seconds;

class SecondHand {
public:
    Link Follow(Observer<Unit> observer) {
        if (!m_followers.HasAny()) {
            WaitForNext();
        }
        return MakeLink([this, follower = m_followers.Add(std::move(observer))] {
            follower->Dispose();
            if (!m_followers.HasAny()) {
                m_next.Dispose();
            }
        });
    }

private:
    void WaitForNext() {
        const auto* player = Visibility::FindCurrent();
        if (player != nullptr && !player->IsVisible.Value()) {
            m_next = player->IsVisible.WhenTrue().SubscribeOnce([this](bool) { Tell(); });
            return;
        }
        const auto sinceLast = ServerDateTime::UtcNow().time_since_epoch() % seconds(1);
        m_next = Clock::Current().After(seconds(1) - sinceLast, [this] { Tell(); });
    }
    void Tell() {
        WaitForNext();
        m_followers.Deliver([](const Observer<Unit>& follower) { follower.OnNext({}); });
    }

    Followers<Unit> m_followers;
    Subscription m_next;
};

}  // namespace

Observable<Unit> EverySecond() {
    static SecondHand hand;
    return Observable<Unit>::Create([](Observer<Unit> observer) { return hand.Follow(std::move(observer)); });
}

}  // namespace zorna

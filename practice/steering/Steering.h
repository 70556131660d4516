#pragma once

#include <atomic>
#include <chrono>
#include <condition_variable>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <set>
#include <vector>

#include "core/tests/Patience.h"
#include "practice/steering/Disturbance.h"

namespace zorna::practice {

struct World;

/// How a test directs the practice server and sees what reached it, from any thread.
class Steering {
public:
    Steering();
    Steering(const Steering&) = delete;
    Steering& operator=(const Steering&) = delete;
    virtual ~Steering();

    /// How far the server's clock is ahead of the device's. Its planets live by that clock.
    void SetClockOffset(std::chrono::seconds offset);
    /// From now on the server's time passes only when the offset is set.
    void StopClock();

    /// Disturbs requests from now on; of several disturbances that fit one request, the oldest counts. Gives the number
    /// to release it by.
    int Disturb(Disturbance disturbance);
    /// Ends a disturbance and lets its answers go. False when no request has met it.
    bool Release(int disturbance);
    /// Lets every answer go that is held now.
    void ReleaseHeld();

    /// All requests in the order of their arrival, with paths relative to the address of the lobby or the game.
    std::vector<HttpRequest> Requests() const;
    /// Gives the requests and forgets them; none gets lost in between.
    std::vector<HttpRequest> TakeRequests();
    void ForgetRequests() { TakeRequests(); }
    /// Waits until so many requests are recorded; false when the time has passed before. Blocks: a client that lives on
    /// the calling thread needs RunLoopDuring.
    bool WaitForRequests(std::size_t count, std::chrono::milliseconds timeout = kPatience) const;

    /// The requests whose answers wait: they are held, or delayed.
    std::vector<HttpRequest> Held() const;
    int Waiting() const { return static_cast<int>(Held().size()); }
    /// Whether the server still works on a request, also on one whose sender is gone. One whose answer waits is done.
    bool IsWorking() const { return m_working > Waiting(); }

    /// Refuses every game session from now on.
    void EndGameSessions();

    /// Hands the world of the first universe to a function. All universes stand still meanwhile.
    void Visit(const std::function<void(World&)>& visitor);

protected:
    struct Arrival {
        std::size_t Number;
        HttpRequest Request;
        int DisturbedBy;
        Disturbance Effects;
        std::chrono::steady_clock::time_point Time = std::chrono::steady_clock::now();
    };

    /// Records a request and tells what is to happen to its answer.
    Arrival Arrive(HttpRequest request);
    /// Waits until the answer to a request may go.
    void Await(const Arrival& arrival) const;
    std::chrono::sys_seconds Now() const;
    std::atomic<int> m_working{0};
    /// Ends all waiting, now and later.
    void ReleaseAll();

private:
    bool MayGo(const Arrival& arrival) const;

    mutable std::mutex m_mutex;
    mutable std::condition_variable m_changed;
    std::chrono::seconds m_clockOffset{0};
    std::optional<std::chrono::sys_seconds> m_stoppedAt;
    std::map<int, Disturbance> m_disturbances;
    std::set<int> m_met;
    int m_lastDisturbance = 0;
    std::vector<HttpRequest> m_requests;
    std::size_t m_arrived = 0;
    mutable std::set<const Arrival*> m_waiting;
    bool m_released = false;

    std::mutex m_worldMutex;
    std::unique_ptr<World> m_world;
};

}  // namespace zorna::practice

#include "practice/steering/Steering.h"

#include <utility>

#include "practice/World.h"
#include "practice/http/Path.h"

namespace zorna::practice {

namespace {

bool Fits(const Disturbance& disturbance, const HttpRequest& request) {
    return disturbance.Times > 0 && (disturbance.Method.empty() || disturbance.Method == request.Method) &&
           (disturbance.Path.empty() || MatchPath(disturbance.Path, request.Path)) &&
           request.Body.find(disturbance.With) != std::string::npos;
}

}  // namespace

Steering::Steering()
    : m_world(std::make_unique<World>()) {}

Steering::~Steering() = default;

void Steering::SetClockOffset(std::chrono::seconds offset) {
    std::scoped_lock lock(m_mutex);
    m_clockOffset = offset;
}

void Steering::StopClock() {
    std::scoped_lock lock(m_mutex);
    m_stoppedAt = DeviceTime();
}

std::chrono::sys_seconds Steering::Now() const {
    std::scoped_lock lock(m_mutex);
    return m_stoppedAt.value_or(DeviceTime()) + m_clockOffset;
}

int Steering::Disturb(Disturbance disturbance) {
    std::scoped_lock lock(m_mutex);
    m_disturbances.emplace(++m_lastDisturbance, std::move(disturbance));
    return m_lastDisturbance;
}

bool Steering::Release(int disturbance) {
    std::scoped_lock lock(m_mutex);
    m_disturbances.erase(disturbance);
    m_changed.notify_all();
    return m_met.contains(disturbance);
}

void Steering::ReleaseHeld() {
    std::scoped_lock lock(m_mutex);
    m_disturbances.clear();
    m_changed.notify_all();
}

void Steering::ReleaseAll() {
    std::scoped_lock lock(m_mutex);
    m_released = true;
    m_changed.notify_all();
}

std::vector<HttpRequest> Steering::Requests() const {
    std::scoped_lock lock(m_mutex);
    return m_requests;
}

std::vector<HttpRequest> Steering::TakeRequests() {
    std::scoped_lock lock(m_mutex);
    return std::exchange(m_requests, {});
}

bool Steering::WaitForRequests(std::size_t count, std::chrono::milliseconds timeout) const {
    std::unique_lock lock(m_mutex);
    m_changed.wait_for(lock, timeout, [&] { return m_released || m_requests.size() >= count; });
    return m_requests.size() >= count;
}

void Steering::EndGameSessions() {
    Visit([](World& world) {
        world.Session.Open.clear();
        for (auto& [server, younger] : world.Universes.Younger) {
            younger->Session.Open.clear();
        }
    });
}

void Steering::Visit(const std::function<void(World&)>& visitor) {
    std::scoped_lock lock(m_worldMutex);
    m_world->LiveUntil(Now());
    for (auto& [server, younger] : m_world->Universes.Younger) {
        younger->LiveUntil(Now());
    }
    visitor(*m_world);
}

Steering::Arrival Steering::Arrive(HttpRequest request) {
    std::scoped_lock lock(m_mutex);
    Arrival arrival{++m_arrived, request, 0, {}};
    for (auto& [number, disturbance] : m_disturbances) {
        if (Fits(disturbance, request)) {
            --disturbance.Times;
            m_met.insert(number);
            arrival.DisturbedBy = number;
            arrival.Effects = disturbance;
            break;
        }
    }
    m_requests.push_back(std::move(request));
    m_changed.notify_all();
    return arrival;
}

bool Steering::MayGo(const Arrival& arrival) const {
    const bool isOverdue =
        !arrival.Effects.Hold && std::chrono::steady_clock::now() >= arrival.Time + arrival.Effects.Delay;
    return isOverdue || m_released || !m_disturbances.contains(arrival.DisturbedBy);
}

void Steering::Await(const Arrival& arrival) const {
    const auto mayGo = [&] { return MayGo(arrival); };
    std::unique_lock lock(m_mutex);
    m_waiting.insert(&arrival);
    if (arrival.Effects.Hold) {
        m_changed.wait(lock, mayGo);
    } else {
        m_changed.wait_until(lock, arrival.Time + arrival.Effects.Delay, mayGo);
    }
    m_waiting.erase(&arrival);
}

std::vector<HttpRequest> Steering::Held() const {
    std::scoped_lock lock(m_mutex);
    std::vector<HttpRequest> held;
    for (const Arrival* arrival : m_waiting) {
        if (!MayGo(*arrival)) {
            held.push_back(arrival->Request);
        }
    }
    return held;
}

}  // namespace zorna::practice

#include "ui/images/remote/TextureFetch.h"

#include <functional>

#include "core/time/FrameLoop.h"

namespace zorna {
namespace {

/// What the followers of a stream hold together. It goes with the last one.
struct Following {
    explicit Following(std::function<void()> left)
        : onLeft(std::move(left)) {}
    Following(const Following&) = delete;
    Following& operator=(const Following&) = delete;
    ~Following() { onLeft(); }
    std::function<void()> onLeft;
};

}  // namespace

struct TextureFetch::Waiting {
    Subject<TextureResult> result;
    std::weak_ptr<Following> followers;
    std::optional<std::stop_callback<std::function<void()>>> onCancel;
};

Observable<TextureResult> TextureFetch::Join(const std::stop_token& token) {
    const auto waiting = m_waiting.emplace_back(std::make_shared<Waiting>());
    const auto leave = [fetch = weak_from_this(), leaving = std::weak_ptr(waiting)] {
        const auto held = fetch.lock();
        const auto who = leaving.lock();
        if (held && who) {
            held->Leave(who);
        }
    };
    waiting->onCancel.emplace(token, leave);
    return Observable<TextureResult>::Create([waiting, leave](Observer<TextureResult> observer) {
        auto followers = waiting->followers.lock();
        if (!followers) {
            followers = std::make_shared<Following>(leave);
            waiting->followers = followers;
        }
        observer.OnNext = [followers, onNext = std::move(observer.OnNext)](const TextureResult& result) {
            onNext(result);
        };
        return waiting->result.Connect(std::move(observer));
    });
}

void TextureFetch::Publish(const TextureResult& result) {
    for (const auto& waiting : std::exchange(m_waiting, {})) {
        OnNextOnce(waiting->result, result);
    }
}

void TextureFetch::Cancel() {
    for (const auto& waiting : std::vector(m_waiting)) {
        Leave(waiting);
    }
}

void TextureFetch::Leave(const std::shared_ptr<Waiting>& leaving) {
    if (std::erase(m_waiting, leaving) == 0) {
        return;
    }
    if (m_waiting.empty()) {
        m_stop.request_stop();
    }
    leaving->result.OnCompleted();
}

}  // namespace zorna

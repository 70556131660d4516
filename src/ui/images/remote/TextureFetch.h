#pragma once

#include <memory>
#include <optional>
#include <stop_token>
#include <vector>

#include "core/images/IImageController.h"
#include "core/streams/Subject.h"

namespace zorna {

/// Fetches one picture for all who wait for it. It goes on for as long as somebody does.
class TextureFetch : public std::enable_shared_from_this<TextureFetch> {
public:
    /// Lets one more wait, until the token is cancelled or the last follower of the stream has left.
    Observable<TextureResult> Join(const std::stop_token& token);
    /// Everybody gets the result at the end of the next frame.
    void Publish(const TextureResult& result);
    /// Everybody's stream ends without a result.
    void Cancel();

    bool IsOver() const { return m_waiting.empty(); }
    /// The token of the request, which is cancelled when nobody waits any more.
    std::stop_token Token() const { return m_stop.get_token(); }

private:
    struct Waiting;

    void Leave(const std::shared_ptr<Waiting>& leaving);

    std::vector<std::shared_ptr<Waiting>> m_waiting;
    std::stop_source m_stop;
};

}  // namespace zorna

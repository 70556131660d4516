#include "account/lobby/AskUntil.h"

namespace zorna {

ApiTask AskUntil(std::function<ApiTask(std::stop_token)> ask, std::stop_source end, std::stop_token token) {
    const std::stop_callback onCancel(token, [end] { std::stop_source(end).request_stop(); });
    co_return co_await ask(end.get_token());
}

}  // namespace zorna

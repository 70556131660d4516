#include "api/requests/AskUntil.h"

#include "core/tasks/LinkedToken.h"

namespace zorna {

ApiTask AskUntil(std::stop_token first, std::stop_token second, std::function<ApiTask(std::stop_token)> ask) {
    const LinkedToken either(first, second);
    co_return co_await ask(either.Token());
}

}  // namespace zorna

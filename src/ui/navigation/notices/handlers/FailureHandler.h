#pragma once

#include <functional>

#include "api/interceptors/ResponseHandlers.h"
#include "api/responses/ApiResponseExtensions.h"

namespace zorna {

/// Takes the failures that its test knows and deals with them for the whole app: the sender of the request gets no
/// result. A handler without a reaction lets its failures pass in silence. Each handler has its place in the list of
/// its scene's installer: the first one that knows a failure takes it.
class FailureHandler : public IResponseHandler {
public:
    using Test = std::function<bool(const ApiResponse&)>;

    bool Handle(ApiResponse& response) final {
        if (!m_isMine(response)) {
            return false;
        }
        React(response);
        return true;
    }

protected:
    explicit FailureHandler(Test isMine)
        : m_isMine(std::move(isMine)) {}

private:
    virtual void React(const ApiResponse&) {}

    Test m_isMine;
};

}  // namespace zorna

#pragma once

#include <stop_token>
#include <string>

#include "api/requests/RequestBody.h"
#include "api/responses/ApiResponse.h"
#include "core/tasks/Task.h"

namespace zorna {

/// Extra headers of one request.
using RequestHeader = std::vector<std::pair<std::string, std::string>>;
using ApiTask = Task<std::shared_ptr<ApiResponse>>;

/// Sends requests to one remote service. Every outcome is an answer, also a failure in the client or the network; only
/// a cancellation reaches the caller as a failure.
class IAsyncClient {
public:
    virtual ~IAsyncClient() = default;

    virtual const std::string& BaseUrl() const = 0;
    virtual void SetBaseUrl(std::string address) = 0;
    virtual ApiTask SendAsync(
        Verb verb, std::string endpoint, RequestBody payload, RequestHeader headers, std::stop_token token) = 0;

    ApiTask GetAsync(std::string endpoint, RequestHeader headers, std::stop_token token) {
        return SendAsync("GET", std::move(endpoint), {}, std::move(headers), std::move(token));
    }
    ApiTask DeleteAsync(std::string endpoint, RequestHeader headers, std::stop_token token) {
        return SendAsync("DELETE", std::move(endpoint), {}, std::move(headers), std::move(token));
    }
    ApiTask DeleteAsync(std::string endpoint, RequestBody payload, RequestHeader headers, std::stop_token token) {
        return SendAsync("DELETE", std::move(endpoint), std::move(payload), std::move(headers), std::move(token));
    }
    ApiTask PostAsync(std::string endpoint, RequestBody payload, RequestHeader headers, std::stop_token token) {
        return SendAsync("POST", std::move(endpoint), std::move(payload), std::move(headers), std::move(token));
    }
    ApiTask PutAsync(std::string endpoint, RequestBody payload, RequestHeader headers, std::stop_token token) {
        return SendAsync("PUT", std::move(endpoint), std::move(payload), std::move(headers), std::move(token));
    }
    ApiTask PatchAsync(std::string endpoint, RequestBody payload, RequestHeader headers, std::stop_token token) {
        return SendAsync("PATCH", std::move(endpoint), std::move(payload), std::move(headers), std::move(token));
    }
};

/// A query of names and values as they are, in their order; empty without any.
std::string ToUrlParams(const std::vector<std::pair<std::string, std::string>>& parameters);
/// A text as one segment of a path or one value of a query.
std::string PercentEncode(std::string_view text);

}  // namespace zorna

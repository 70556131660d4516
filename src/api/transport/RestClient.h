#pragma once

#include <vector>

#include "api/interceptors/IInterceptor.h"
#include "api/transport/IAsyncClient.h"
#include "api/transport/ITransport.h"

namespace zorna {

/// The client of one remote service: a chain of interceptors with the network at its end.
class RestClient : public IAsyncClient, public IInterceptable {
public:
    RestClient(ApiType api, ITransport& transport);
    RestClient(const RestClient&) = delete;
    RestClient& operator=(const RestClient&) = delete;
    /// Cancels what is still under way.
    ~RestClient() override;

    void AddInterceptor(std::shared_ptr<IInterceptor> interceptor) override;

    const std::string& BaseUrl() const override { return m_baseUrl; }
    void SetBaseUrl(std::string address) override { m_baseUrl = std::move(address); }
    ApiTask SendAsync(
        Verb verb, std::string endpoint, RequestBody payload, RequestHeader headers, std::stop_token token) override;

protected:
    /// Cancels what is under way, and all that comes later.
    void End() { m_end.request_stop(); }

private:
    using Chain = std::vector<std::shared_ptr<IInterceptor>>;

    Task<Answer> SendThroughChain(std::shared_ptr<RequestMessage> request, std::stop_token token);
    Task<Answer> Fetch(std::shared_ptr<RequestMessage> request, std::stop_token token);

    ITransport& m_transport;
    std::shared_ptr<const Chain> m_interceptors = std::make_shared<Chain>();
    std::string m_baseUrl;
    std::stop_source m_end;
    ApiType m_api;
};

}  // namespace zorna

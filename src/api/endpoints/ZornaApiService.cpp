#include "api/endpoints/ZornaApiService.h"

namespace zorna {

ZornaApiService::ZornaApiService(
    INetworkModel& networkModel, IConfigurationProvider& configurationProvider, IAsyncClient& client)
    : m_configurationProvider(configurationProvider)
    , m_client(client) {
    networkModel.BaseUrl()
        .Subscribe([&client](const std::string& address) { client.SetBaseUrl(address); })
        .AddTo(m_lifetime);
}

ApiTask ZornaApiService::Get(std::string path, std::stop_token ct) {
    return m_client.GetAsync(std::move(path), {}, std::move(ct));
}
ApiTask ZornaApiService::Post(std::string path, RequestBody body, std::stop_token ct) {
    return m_client.PostAsync(std::move(path), std::move(body), {}, std::move(ct));
}
ApiTask ZornaApiService::Put(std::string path, RequestBody body, std::stop_token ct) {
    return m_client.PutAsync(std::move(path), std::move(body), {}, std::move(ct));
}
ApiTask ZornaApiService::Patch(std::string path, RequestBody body, std::stop_token ct) {
    return m_client.PatchAsync(std::move(path), std::move(body), {}, std::move(ct));
}
ApiTask ZornaApiService::Delete(std::string path, std::stop_token ct) {
    return m_client.DeleteAsync(std::move(path), {}, std::move(ct));
}
ApiTask ZornaApiService::Delete(std::string path, RequestBody body, std::stop_token ct) {
    return m_client.DeleteAsync(std::move(path), std::move(body), {}, std::move(ct));
}

}  // namespace zorna

#include "api/endpoints/ZornaApiService.h"

#include "core/enums/BuildLists.h"
#include "core/enums/Classes.h"
#include "core/enums/Galaxy.h"
#include "core/enums/Highscores.h"
#include "core/enums/Lifeforms.h"
#include "core/enums/Messages.h"
#include "core/enums/Missions.h"
#include "core/enums/Players.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Technologies.h"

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
ApiTask ZornaApiService::Post(std::string path, RequestBody body, std::stop_token ct, Purpose purpose) {
    return Send({"POST", purpose}, std::move(path), std::move(body), std::move(ct));
}
ApiTask ZornaApiService::Put(std::string path, RequestBody body, std::stop_token ct, Purpose purpose) {
    return Send({"PUT", purpose}, std::move(path), std::move(body), std::move(ct));
}
ApiTask ZornaApiService::Patch(std::string path, RequestBody body, std::stop_token ct, Purpose purpose) {
    return Send({"PATCH", purpose}, std::move(path), std::move(body), std::move(ct));
}
ApiTask ZornaApiService::Delete(std::string path, std::stop_token ct) {
    return Send("DELETE", std::move(path), {}, std::move(ct));
}
ApiTask ZornaApiService::Delete(std::string path, RequestBody body, std::stop_token ct) {
    return Send("DELETE", std::move(path), std::move(body), std::move(ct));
}

ApiTask ZornaApiService::Send(Verb verb, std::string path, RequestBody body, std::stop_token ct) {
    if (verb.Purpose == Purpose::Do && path.starts_with("player/me/spaceObject/current")) {
        verb.Purpose = Purpose::DoHere;
    }
    if ((!IsQuestion(verb.Purpose) || IsOnce(verb.Purpose)) && !ct.stop_requested()) {
        // No pause takes back what the player has ordered or pays for: it ends with its answer or with its client.
        ct = {};
    }
    return m_client.SendAsync(std::move(verb), std::move(path), std::move(body), {}, std::move(ct));
}

}  // namespace zorna

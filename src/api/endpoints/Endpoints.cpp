#include "api/endpoints/Endpoints.h"

namespace zorna {

ApiTask Endpoints::Get(std::string path, std::stop_token ct) {
    return m_client.GetAsync(std::move(path), {}, std::move(ct));
}
ApiTask Endpoints::Post(std::string path, RequestBody body, std::stop_token ct, Purpose purpose) {
    return Send({"POST", purpose}, std::move(path), std::move(body), std::move(ct));
}
ApiTask Endpoints::PostHere(std::string path, RequestBody body, std::stop_token ct, Purpose purpose) {
    return Send({"POST", purpose, true}, std::move(path), std::move(body), std::move(ct));
}
ApiTask Endpoints::Put(std::string path, RequestBody body, std::stop_token ct, Purpose purpose) {
    return Send({"PUT", purpose}, std::move(path), std::move(body), std::move(ct));
}
ApiTask Endpoints::Patch(std::string path, RequestBody body, std::stop_token ct, Purpose purpose) {
    return Send({"PATCH", purpose}, std::move(path), std::move(body), std::move(ct));
}
ApiTask Endpoints::Delete(std::string path, std::stop_token ct, Purpose purpose) {
    return Send({"DELETE", purpose}, std::move(path), {}, std::move(ct));
}
ApiTask Endpoints::Delete(std::string path, RequestBody body, std::stop_token ct) {
    return Send({"DELETE", Purpose::Do}, std::move(path), std::move(body), std::move(ct));
}

ApiTask Endpoints::Send(Verb verb, std::string path, RequestBody body, std::stop_token ct) {
    verb.IsHere = verb.IsHere || path.starts_with("player/me/spaceObject/current");
    if (verb.Purpose != Purpose::Ask && !ct.stop_requested()) {
        // A pause of the app cancels no order: it ends with its answer or with the client.
        ct = {};
    }
    return m_client.SendAsync(std::move(verb), std::move(path), std::move(body), {}, std::move(ct));
}

}  // namespace zorna

#pragma once

#include "api/transport/IAsyncClient.h"

namespace zorna {

/// The base of the endpoints of every topic. Each endpoint builds its request and returns the answer as it is; what an
/// answer means is the controllers' business. Bodies that a feature writes itself come as a `RequestBody`, which any
/// record turns into.
class Endpoints {
public:
    explicit Endpoints(IAsyncClient& client)
        : m_client(client) {}

protected:
    ApiTask Get(std::string path, std::stop_token ct);
    // Each endpoint says what its request is for.
    ApiTask Post(std::string path, RequestBody body, std::stop_token ct, Purpose purpose = Purpose::Do);
    /// For orders about the current planet whose path does not say so.
    ApiTask PostHere(std::string path, RequestBody body, std::stop_token ct, Purpose purpose = Purpose::Do);
    ApiTask Put(std::string path, RequestBody body, std::stop_token ct, Purpose purpose = Purpose::Do);
    ApiTask Patch(std::string path, RequestBody body, std::stop_token ct, Purpose purpose = Purpose::Do);
    ApiTask Delete(std::string path, std::stop_token ct, Purpose purpose = Purpose::Do);
    ApiTask Delete(std::string path, RequestBody body, std::stop_token ct);

private:
    ApiTask Send(Verb verb, std::string path, RequestBody body, std::stop_token ct);

    IAsyncClient& m_client;
};

}  // namespace zorna

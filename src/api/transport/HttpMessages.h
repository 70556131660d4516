#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <stop_token>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace zorna {

class ApiResponse;

/// The remote services that the app talks to, each through a client of its own.
enum class ApiType {
    /// Pictures, by absolute address.
    None,
    /// The lobby: accounts, sessions, servers.
    Vad,
    /// The game server of the selected account.
    Zorna,
};

/// Headers by name, in the order in which they were added. Names are found whatever their case.
class HttpHeaders {
public:
    /// Fails for a name or a value that no header can hold.
    void Add(std::string name, std::string value);
    /// Takes over what a server sent, unchecked.
    void AddUnchecked(std::string name, std::string value);
    /// The first value of a header, or nothing.
    const std::string* Find(std::string_view name) const;

    auto begin() const { return m_entries.begin(); }
    auto end() const { return m_entries.end(); }

private:
    std::vector<std::pair<std::string, std::string>> m_entries;
};

/// A request on its way out through a client's chain.
struct RequestMessage {
    ApiType Api = ApiType::None;
    std::string Method;
    /// As the caller gave it: relative to the client's base address, or absolute for pictures.
    std::string Address;
    HttpHeaders Headers;
    /// JSON text; absent when no body is sent.
    std::optional<std::string> Content;
    /// Hears how many bytes of the answer's body have come so far.
    std::function<void(std::int64_t)> OnReceived = {};
    /// Of whoever sends it: what the chain does for it ends with it.
    std::stop_token Cancellation = {};

    bool IsGet() const { return Method == "GET"; }
};

/// An answer on its way back. Its status may be of the client's own making: 408 when an answer was given up, 444 after
/// the session has ended, 500 for a failure in the client, 510 when there is no connection.
struct ResponseMessage {
    std::int64_t StatusCode = 0;
    HttpHeaders Headers;

    bool IsSuccess() const { return StatusCode >= 200 && StatusCode < 300; }
    /// The standard phrase of the status, or its digits when there is none.
    std::string ReasonPhrase() const;
};

/// What travels back through the chain.
struct Answer {
    ResponseMessage Message;
    std::shared_ptr<ApiResponse> Response;
};

}  // namespace zorna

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

#include "core/time/Clock.h"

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

/// What a request is to do, whatever its method. `requests/Fate.h` tells how an order goes.
enum class Purpose : std::uint8_t {
    /// Asks for something that costs nothing.
    Ask,
    /// Asks for something that has its price each time, so it goes out once. It is no order.
    AskOnce,
    /// Notes what the player never gave as an order, such as what he has read.
    Note,
    /// Sets what the player wants, with the same outcome however often it is sent.
    Set,
    /// Carries out an order of the player, or asks for something at its price. From here on, a request goes out once,
    /// as `AskOnce` does.
    Do,
    /// Relies on something that the player has seen, but the request does not name: the price of an offer
    /// (`OrdersAsShown`), the text that he has changed. Never goes out again.
    Deal,
};

/// A request's method, and what it is for: by itself a GET asks, and all others do something.
struct Verb {
    Verb(std::string method)
        : Verb(method, method == "GET" ? Purpose::Ask : Purpose::Do) {}
    Verb(const char* method)
        : Verb(std::string(method)) {}
    Verb(std::string method, zorna::Purpose purpose, bool isHere = false)
        : Method(std::move(method))
        , Purpose(purpose)
        , IsHere(isHere) {}

    std::string Method;
    zorna::Purpose Purpose;
    /// The request is about the current planet, without saying which one that is.
    bool IsHere;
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
    /// The sender's token: once it is cancelled, the chain stops working on the request.
    std::stop_token Cancellation = {};
    zorna::Purpose Purpose = Purpose::Ask;
    bool IsHere = false;
    /// When the player gave the order, and the planet that he saw then.
    TimePoint Given;
    std::int64_t PlanetId = 0;
    /// The order was refused for its security token, and goes out once more.
    bool IsRepeated = false;

    /// Requests with any other method need a security token.
    bool IsGet() const { return Method == "GET"; }
    bool IsOrder() const { return Purpose >= Purpose::Set; }
    /// Whether it would make a difference to carry out the request twice.
    bool IsOnce() const { return Purpose >= Purpose::Do || Purpose == Purpose::AskOnce; }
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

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

/// What a request is to do, whatever its method.
enum class Purpose : std::uint8_t {
    /// It only asks, and can be asked again.
    Ask,
    /// The same, where the answer depends on the current planet.
    AskHere,
    /// It asks, and the answer may have its price.
    AskOnce,
    /// It notes what the player never gave as an order, such as what he has read.
    Note,
    /// It brings about what the player wants, which is the same however often it is sent.
    Set,
    /// It does once what costs the player nothing, such as calling a fleet home.
    Free,
    /// It does what the player has ordered, and does it once.
    Do,
    /// The same, on the planet that the player sees and on no other.
    DoHere,
    /// It takes an offer whose price or contents it does not name. It goes out again only after a new look at it.
    Deal,
    DealHere,
};

constexpr bool IsQuestion(Purpose purpose) { return purpose <= Purpose::AskOnce; }
/// Whether it is sent again by itself only once it is clear that nothing was done.
constexpr bool IsOnce(Purpose purpose) { return purpose == Purpose::AskOnce || purpose >= Purpose::Free; }
constexpr bool IsDeal(Purpose purpose) { return purpose >= Purpose::Deal; }
/// Whether it is about the current planet, without saying which one that is.
constexpr bool IsHere(Purpose purpose) {
    return purpose == Purpose::AskHere || purpose == Purpose::DoHere || purpose == Purpose::DealHere;
}

/// How a request is sent: by itself a GET asks, and all others do something.
struct Verb {
    Verb(std::string method)
        : Verb(method, method == "GET" ? Purpose::Ask : Purpose::Do) {}
    Verb(const char* method)
        : Verb(std::string(method)) {}
    Verb(std::string method, zorna::Purpose purpose)
        : Method(std::move(method))
        , Purpose(purpose) {}

    std::string Method;
    zorna::Purpose Purpose;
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
    zorna::Purpose Purpose = Purpose::Ask;
    /// What went out before was refused for its token.
    bool IsRepeated = false;

    /// All others need a security token.
    bool IsGet() const { return Method == "GET"; }
    bool IsQuestion() const { return zorna::IsQuestion(Purpose); }
    bool IsOrder() const { return Purpose >= Purpose::Set; }
    /// Whether it goes out again by itself when another device has used up its token. What costs something does not:
    /// the player may have ordered just that on the other device.
    bool OutlivesToken() const { return !IsOrder() || (Purpose < Purpose::Do && !IsRepeated); }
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

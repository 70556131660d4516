#pragma once

#include <concepts>
#include <optional>
#include <string>

#include "core/json/Json.h"

namespace zorna {

/// A body that writes itself.
class IJsonConvertible {
public:
    virtual ~IJsonConvertible() = default;
    /// The whole JSON text; nothing when it cannot be written.
    virtual std::optional<std::string> ToJson() const = 0;
};

/// What a request carries, as text: nothing, a record, or whatever writes itself.
class RequestBody {
public:
    RequestBody() = default;
    RequestBody(const IJsonConvertible& body)
        : RequestBody(body.ToJson()) {}
    template <Record T>
    RequestBody(const T& record)
        : RequestBody(ToJson(record)) {}

    /// Whether the request has no body at all.
    bool IsAbsent() const { return m_isAbsent; }
    /// Absent when the body could not be written; such a request is not sent.
    const std::optional<std::string>& Text() const { return m_text; }

private:
    explicit RequestBody(std::optional<std::string> text)
        : m_text(std::move(text))
        , m_isAbsent(false) {}

    std::optional<std::string> m_text;
    bool m_isAbsent = true;
};

}  // namespace zorna

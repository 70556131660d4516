#pragma once

#include <optional>
#include <stdexcept>
#include <type_traits>
#include <utility>
#include <variant>

#include "core/results/Error.h"

namespace zorna {

/// "Succeeded, nothing to return."
struct Success {
    bool operator==(const Success&) const = default;
};

template <class... F>
struct Overloaded : F... {
    using F::operator()...;
};
template <class... F>
Overloaded(F...) -> Overloaded<F...>;

/// The outcome of an operation: its success value, or one of the errors that it can end in. Each operation names its
/// cases: `using BuyItemResponse = Report<Success, InvalidError, BuyItemError, General::Error>;`
template <class S, class... Errors>
class Report {
    static_assert((IsError<Errors> && ...) && !IsError<S>, "the first case is the success, all others are errors");

public:
    using SuccessType = S;

    template <class Case>
        requires(std::same_as<std::remove_cvref_t<Case>, S> || (std::same_as<std::remove_cvref_t<Case>, Errors> || ...))
    Report(Case&& value)
        : m_held(std::forward<Case>(value)) {}

    bool IsSuccess() const { return m_held.index() == 0; }
    const S& Success() const {
        if (!IsSuccess()) {
            throw std::logic_error("the result is an error: " + LocalizedError().Key);
        }
        return std::get<0>(m_held);
    }
    Localizable LocalizedError() const {
        return Resolve([](const S&) -> Localizable { throw std::logic_error(kNoError); },
            [](const auto& error) -> Localizable { return error.LocalizedError(); });
    }

    template <class Case>
    const Case* Get() const {
        return std::get_if<Case>(&m_held);
    }
    /// Calls the one function that takes the held case.
    template <class... F>
    decltype(auto) Resolve(F&&... functions) const {
        return std::visit(Overloaded{std::forward<F>(functions)...}, m_held);
    }
    bool operator==(const Report&) const = default;

private:
    static constexpr const char* kNoError = "Response succeeded, but you're trying to get an error.";
    std::variant<S, Errors...> m_held;
};

/// The outcome of an operation that can only fail in the general way.
template <class T = Success>
class SuccessOrError : public Report<T, General::Error> {
    using Base = Report<T, General::Error>;

public:
    using Base::Base;
    template <std::same_as<bool> B>
    SuccessOrError(B isSuccess)
        : Base(isSuccess ? Base(zorna::Success{}) : Base(General::Error())) {}

    const General::Error& Error() const {
        if (this->IsSuccess()) {
            throw std::logic_error("the result is a success");
        }
        return *this->template Get<General::Error>();
    }
    /// The error's text alone: what fills its placeholders is not passed on.
    Localizable LocalizedError() const { return {Error().LocalizedError().Key}; }
    bool operator==(const SuccessOrError&) const = default;
};

/// Any error, by the text that the player sees.
class AnyError : public IError {
public:
    template <ErrorValue E>
    AnyError(const E& error)
        : m_localized(error.LocalizedError()) {}
    explicit AnyError(Localizable localized)
        : m_localized(std::move(localized)) {}
    const Localizable& LocalizedError() const { return m_localized; }
    bool operator==(const AnyError&) const = default;

private:
    Localizable m_localized;
};

/// The outcome of an operation whose error may be of any kind.
template <class T = Success>
class SuccessOrLocalizableError : public Report<T, AnyError> {
public:
    using Report<T, AnyError>::Report;
    template <ErrorValue E>
    SuccessOrLocalizableError(const E& error)
        : Report<T, AnyError>(AnyError(error)) {}
    bool operator==(const SuccessOrLocalizableError&) const = default;
};

template <class R>
concept Succeedable = requires(const R& result) {
    { result.IsSuccess() } -> std::same_as<bool>;
};

template <class R>
concept ResultWithError = Succeedable<R> && LocalizableError<R>;

/// False for an absent result.
template <Succeedable R>
bool IsSuccess(const std::optional<R>& result) {
    return result && result->IsSuccess();
}

}  // namespace zorna

#pragma once

#include <concepts>
#include <memory>
#include <optional>
#include <stdexcept>
#include <type_traits>
#include <utility>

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

/// What all reports do alike, whatever they hold. It is compiled once, and copies share the value.
class AnyReport {
public:
    bool IsSuccess() const { return m_case == 0; }
    Localizable LocalizedError() const;

protected:
    struct Held {
        virtual ~Held() = default;
        virtual Localizable LocalizedError() const = 0;
    };

    template <class Case>
    struct Value final : Held {
        template <class From>
        explicit Value(From&& from)
            : value(std::forward<From>(from)) {}
        Localizable LocalizedError() const override {
            if constexpr (LocalizableError<Case>) {
                return value.LocalizedError();
            } else {
                return {};
            }
        }
        Case value;
    };

    AnyReport(std::size_t which, const Held* held)
        : m_held(held)
        , m_case(which) {}
    void RequireSuccess() const;

    std::shared_ptr<const Held> m_held;
    std::size_t m_case;
};

/// The outcome of an operation: its success value, or one of the errors that it can end in. Each operation names its
/// cases: `using BuyItemResponse = Report<Success, InvalidError, BuyItemError, General::Error>;`
template <class S, class... Errors>
class Report : public AnyReport {
    static_assert((IsError<Errors> && ...) && !IsError<S>, "the first case is the success, all others are errors");

public:
    using SuccessType = S;

    template <class Case>
        requires(std::same_as<std::remove_cvref_t<Case>, S> || (std::same_as<std::remove_cvref_t<Case>, Errors> || ...))
    Report(Case&& value)
        : AnyReport(
              kNumber<std::remove_cvref_t<Case>>, new Value<std::remove_cvref_t<Case>>(std::forward<Case>(value))) {}

    const S& Success() const {
        RequireSuccess();
        return As<S>();
    }
    template <class Case>
    const Case* Get() const {
        return m_case == kNumber<Case> ? &As<Case>() : nullptr;
    }
    /// Calls the one function that takes the held case.
    template <class... F>
    decltype(auto) Resolve(F&&... functions) const {
        return Visit<S, Errors...>(Overloaded{std::forward<F>(functions)...});
    }
    bool operator==(const Report& other) const
        requires(std::equality_comparable<S> && (std::equality_comparable<Errors> && ...))
    {
        return m_case == other.m_case &&
               Resolve([&]<class Case>(const Case& held) { return held == other.template As<Case>(); });
    }

private:
    template <class Case>
    static constexpr std::size_t kNumber = [] {
        std::size_t number = 0;
        (void)((std::same_as<Case, Errors> || (++number, false)) || ...);
        return std::same_as<Case, S> ? 0 : number + 1;
    }();

    template <class Case>
    const Case& As() const {
        return static_cast<const Value<Case>&>(*m_held).value;
    }
    template <class Case, class... Others, class F>
    decltype(auto) Visit(F&& visitor) const {
        if constexpr (sizeof...(Others) == 0) {
            return visitor(As<Case>());
        } else {
            return m_case == kNumber<Case> ? visitor(As<Case>()) : Visit<Others...>(visitor);
        }
    }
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

#pragma once

#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <stdexcept>
#include <type_traits>
#include <utility>
#include <vector>

namespace zorna {

/// The failure of a task whose work was called off. It is no error: nobody logs it.
class OperationCancelled : public std::exception {
public:
    const char* what() const noexcept override { return "the operation was cancelled"; }
};

std::exception_ptr CancelledException();
bool IsCancelled(const std::exception_ptr& exception);
/// Raises `OperationCancelled` when the token is cancelled.
template <class Token>
void ThrowIfCancelled(const Token& token) {
    if (token.stop_requested()) {
        throw OperationCancelled();
    }
}

template <class T = void>
class Task;
template <class T = void>
class TaskSource;

/// What a task and those who wait for it share.
class TaskState {
public:
    bool IsFinished() const { return m_isFinished; }
    const std::exception_ptr& Exception() const { return m_exception; }
    /// Called when the task has finished; at once when it already has.
    void WhenFinished(std::function<void()> action);

protected:
    ~TaskState() = default;
    void Finish(std::exception_ptr exception);

private:
    std::vector<std::function<void()>> m_waiting;
    std::exception_ptr m_exception;
    bool m_isFinished = false;
};

namespace detail {

struct Nothing {};
template <class T>
using Stored = std::conditional_t<std::is_void_v<T>, Nothing, T>;

template <class T>
class TypedTaskState final : public TaskState {
public:
    void Succeed(Stored<T> value) {
        m_value = std::move(value);
        Finish(nullptr);
    }
    void Fail(std::exception_ptr exception) { Finish(std::move(exception)); }

    const Stored<T>& Result() const {
        if (Exception()) {
            std::rethrow_exception(Exception());
        }
        return *m_value;
    }

private:
    std::optional<Stored<T>> m_value;
};

template <class T>
struct PromiseBase {
    std::shared_ptr<TypedTaskState<T>> state = std::make_shared<TypedTaskState<T>>();
    std::optional<Stored<T>> result;
    std::exception_ptr exception;

    /// The coroutine is gone before those who wait for it go on, so all that it held is released by then.
    struct End {
        bool await_ready() noexcept { return false; }
        template <class Promise>
        void await_suspend(std::coroutine_handle<Promise> coroutine) noexcept {
            const auto ended = std::move(coroutine.promise().state);
            auto value = std::move(coroutine.promise().result);
            auto failure = std::move(coroutine.promise().exception);
            coroutine.destroy();
            if (failure) {
                ended->Fail(std::move(failure));
            } else {
                ended->Succeed(std::move(*value));
            }
        }
        void await_resume() noexcept {}
    };

    std::suspend_never initial_suspend() noexcept { return {}; }
    End final_suspend() noexcept { return {}; }
    void unhandled_exception() { exception = std::current_exception(); }
};

}  // namespace detail

/// Work that ends once, with a value, a failure or a cancellation. It starts when it is called and runs to its end
/// whether or not anybody waits; `co_await` gives its value or raises its failure. Everything happens on the main
/// thread.
template <class T>
class [[nodiscard]] Task {
public:
    struct promise_type : detail::PromiseBase<T> {
        Task get_return_object() { return Task(this->state); }
        template <class U = T>
        void return_value(U&& value) {
            this->result.emplace(std::forward<U>(value));
        }
    };

    bool IsFinished() const { return m_state->IsFinished(); }
    const std::exception_ptr& Exception() const { return m_state->Exception(); }
    /// The value of a finished task; raises its failure.
    const T& Result() const { return m_state->Result(); }
    void WhenFinished(std::function<void()> action) const { m_state->WhenFinished(std::move(action)); }

    auto operator co_await() const {
        struct Awaiter {
            std::shared_ptr<detail::TypedTaskState<T>> state;
            bool await_ready() const { return state->IsFinished(); }
            void await_suspend(std::coroutine_handle<> waiting) const {
                state->WhenFinished([waiting] { waiting.resume(); });
            }
            T await_resume() const { return state->Result(); }
        };
        return Awaiter{m_state};
    }

private:
    friend class TaskSource<T>;
    explicit Task(std::shared_ptr<detail::TypedTaskState<T>> state)
        : m_state(std::move(state)) {}
    std::shared_ptr<detail::TypedTaskState<T>> m_state;
};

template <>
class [[nodiscard]] Task<void> {
public:
    struct promise_type : detail::PromiseBase<void> {
        Task get_return_object() { return Task(state); }
        void return_void() { result.emplace(); }
    };

    bool IsFinished() const { return m_state->IsFinished(); }
    const std::exception_ptr& Exception() const { return m_state->Exception(); }
    void Result() const { m_state->Result(); }
    void WhenFinished(std::function<void()> action) const { m_state->WhenFinished(std::move(action)); }

    auto operator co_await() const {
        struct Awaiter {
            std::shared_ptr<detail::TypedTaskState<void>> state;
            bool await_ready() const { return state->IsFinished(); }
            void await_suspend(std::coroutine_handle<> waiting) const {
                state->WhenFinished([waiting] { waiting.resume(); });
            }
            void await_resume() const { state->Result(); }
        };
        return Awaiter{m_state};
    }

private:
    friend class TaskSource<void>;
    explicit Task(std::shared_ptr<detail::TypedTaskState<void>> state)
        : m_state(std::move(state)) {}
    std::shared_ptr<detail::TypedTaskState<void>> m_state;
};

/// The hand that ends a task from outside, for calls that answer through callbacks. Copies end the same task, the first
/// one wins; when the last copy goes without having ended it, the task is cancelled, so that nobody waits for ever.
template <class T>
class TaskSource {
public:
    TaskSource()
        : m_end(std::make_shared<End>()) {}

    Task<T> GetTask() const { return Task<T>(m_end->state); }

    template <class U = detail::Stored<T>>
    void SetResult(U&& value) const {
        const auto end = m_end;
        if (!end->state->IsFinished()) {
            end->state->Succeed(std::forward<U>(value));
        }
    }
    void SetResult() const
        requires std::is_void_v<T>
    {
        SetResult(detail::Nothing{});
    }
    void SetException(std::exception_ptr exception) const {
        const auto end = m_end;
        if (!end->state->IsFinished()) {
            end->state->Fail(std::move(exception));
        }
    }
    void SetCancelled() const { SetException(CancelledException()); }

private:
    struct End {
        std::shared_ptr<detail::TypedTaskState<T>> state = std::make_shared<detail::TypedTaskState<T>>();
        End() = default;
        End(const End&) = delete;
        End& operator=(const End&) = delete;
        ~End() {
            if (!state->IsFinished()) {
                state->Fail(CancelledException());
            }
        }
    };
    std::shared_ptr<End> m_end;
};

/// A task that has already ended with a value.
template <class T>
Task<T> FromSync(T result) {
    const TaskSource<T> source;
    source.SetResult(std::move(result));
    return source.GetTask();
}

}  // namespace zorna

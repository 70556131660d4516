#pragma once

#include <cstdint>
#include <utility>

namespace zorna {

/// Keeps a slow answer from overwriting what a later request has already brought:
///
///     .StoreNewest(m_answers, m_model.NotesResponse)
class AnswersInOrder {
public:
    /// Wraps `keep` for the answer to a request that begins now: it is left out if a later one was answered before.
    template <class F>
    auto Newest(F keep) {
        return [this, number = Begin(), keep = std::move(keep)]<class T>(T&& answer) {
            if (Take(number)) {
                keep(std::forward<T>(answer));
            }
        };
    }

    /// The number of a request that begins now, for answers whose parts are kept in an order of their own.
    std::int64_t Begin() { return ++m_begun; }
    /// Takes the answer to the request with this number, unless that of a later one has been taken.
    bool Take(std::int64_t number) {
        if (number < m_answered) {
            return false;
        }
        m_answered = number;
        return true;
    }

    /// The answer to the latest request is still to come, or never came.
    bool IsAwaited() const { return m_begun > m_answered; }

    /// Drops the answers to all requests so far: they are older than what is known now.
    void Outdate() { m_answered = Begin(); }

private:
    std::int64_t m_begun = 0;
    std::int64_t m_answered = 0;
};

}  // namespace zorna

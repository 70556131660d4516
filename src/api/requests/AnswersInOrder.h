#pragma once

#include <cstdint>
#include <utility>

namespace zorna {

/// Keeps a slow answer from overwriting what a later request has already brought:
///
///     .StoreNewest(m_answers, m_model.NotesResponse)
class AnswersInOrder {
public:
    /// `keep` for the answer to a request that begins now. It is not called when that of a later one is there.
    template <class F>
    auto Newest(F keep) {
        return [this, number = Begin(), keep = std::move(keep)]<class T>(T&& answer) {
            if (Take(number)) {
                keep(std::forward<T>(answer));
            }
        };
    }

    /// The number of a request that begins now, where the parts of its answer have an order each.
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

    /// What has been asked for so far is older than what is known now.
    void Outdate() { m_answered = Begin(); }

private:
    std::int64_t m_begun = 0;
    std::int64_t m_answered = 0;
};

}  // namespace zorna

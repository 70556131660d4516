#pragma once

#include <functional>
#include <vector>

#include "core/streams/Combine.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// Something that the player changes before he saves it: what is stored, and what he has made of it. As long as he has
/// changed nothing it follows what is stored; what he has entered survives a refresh and a refusal. It remembers the
/// version that he began from, so that nobody saves over what somebody else has written meanwhile.
template <std::equality_comparable T>
class Draft {
public:
    explicit Draft(T stored = {})
        : m_stored(stored)
        , m_begun(stored)
        , m_value(std::move(stored)) {}

    const ReactiveProperty<T>& Value() const { return m_value; }
    /// Whether the value differs from what is stored, so that it is worth saving.
    const ReactiveProperty<bool>& IsModified() const { return m_isModified; }

    void Edit(T value) {
        if (!m_isModified.Value()) {
            m_begun = m_stored;
        }
        m_value = std::move(value);
        Compare();
    }
    /// Goes on with a value that the player had entered before, when `begun` was stored. He may save over that.
    void Resume(T value, T begun) {
        Edit(std::move(value));
        m_begun = std::move(begun);
    }
    /// Takes over what the server has now.
    void Store(T stored) {
        m_stored = std::move(stored);
        if (m_isModified.Value()) {
            Compare();
        } else {
            m_value = T(m_stored);
        }
    }
    /// Takes over a value that has just been saved.
    void Save(T saved) {
        m_begun = saved;
        Store(std::move(saved));
    }
    void Discard() { Edit(T(m_stored)); }

    const T& Stored() const { return m_stored; }
    const T& Begun() const { return m_begun; }
    /// Whether somebody else has changed the stored value since the player began. Saving would wipe out what he has
    /// never seen.
    bool IsOvertaken() const { return m_isModified.Value() && m_stored != m_begun; }

private:
    void Compare() { m_isModified = m_value.Value() != m_stored; }

    T m_stored;
    T m_begun;
    ReactiveProperty<T> m_value;
    ReactiveProperty<bool> m_isModified;
};

/// The drafts of a screen that are saved and discarded together. They live as long as it does.
class Drafts {
public:
    template <class T>
    void Add(Draft<T>& draft) {
        m_discards.push_back([&draft] { draft.Discard(); });
        m_flags.push_back(draft.IsModified());
        m_savings.push_back([&draft]() -> std::function<void()> {
            if (!draft.IsModified().Value()) {
                return [] {};
            }
            return [&draft, sent = T(draft.Value().Value())] {
                // The draft ends even if the server has stored something else than what was sent, as that has been read
                // by now.
                if (draft.Value().Value() == sent) {
                    draft.Discard();
                }
            };
        });
    }
    Observable<bool> AreModified() const { return CombineLatestValuesIsAnyTrue(m_flags); }
    void Discard() const { RunAll(m_discards); }
    /// Gives what to call once all that is entered now has been saved. What the player changes meanwhile stays to be
    /// saved.
    std::function<void()> Saving() const {
        std::vector<std::function<void()>> saved;
        for (const auto& save : m_savings) {
            saved.push_back(save());
        }
        return [saved = std::move(saved)] { RunAll(saved); };
    }

private:
    static void RunAll(const std::vector<std::function<void()>>& actions) {
        for (const auto& run : actions) {
            run();
        }
    }

    std::vector<std::function<void()>> m_discards;
    std::vector<std::function<std::function<void()>()>> m_savings;
    std::vector<Observable<bool>> m_flags;
};

}  // namespace zorna

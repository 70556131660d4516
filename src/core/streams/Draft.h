#pragma once

#include <functional>
#include <vector>

#include "core/streams/Combine.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// Something that the player changes before he saves it: what is stored, and what he has made of it. As long as he has
/// changed nothing it follows what is stored; what he has entered survives a refresh and a refusal.
template <std::equality_comparable T>
class Draft {
public:
    explicit Draft(T stored = {})
        : m_stored(stored)
        , m_value(std::move(stored)) {}

    const ReactiveProperty<T>& Value() const { return m_value; }
    /// It would make a difference to save it.
    const ReactiveProperty<bool>& IsModified() const { return m_isModified; }

    void Edit(T value) {
        m_value = std::move(value);
        Compare();
    }
    /// What the server has now.
    void Store(T stored) {
        m_stored = std::move(stored);
        if (m_isModified.Value()) {
            Compare();
        } else {
            m_value = T(m_stored);
        }
    }
    void Discard() { Edit(T(m_stored)); }

private:
    void Compare() { m_isModified = m_value.Value() != m_stored; }

    T m_stored;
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
            return [&draft, sent = T(draft.Value().Value())] { draft.Store(sent); };
        });
    }
    Observable<bool> AreModified() const { return CombineLatestValuesIsAnyTrue(m_flags); }
    void Discard() const { RunAll(m_discards); }
    /// What to run once all that is entered now has been saved. What the player changes meanwhile stays to be saved.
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

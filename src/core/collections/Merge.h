#pragma once

#include <algorithm>
#include <functional>
#include <numeric>
#include <stdexcept>
#include <type_traits>
#include <utility>
#include <vector>

namespace zorna {

/// What a merge has changed in a list.
template <class T>
struct ReplaceData {
    std::vector<T> Updated;
    std::vector<T> Added;
    std::vector<T> Removed;

    bool IsEmpty() const { return Updated.empty() && Added.empty() && Removed.empty(); }
    bool operator==(const ReplaceData&) const = default;
    /// The updated elements, then the added, then the removed.
    template <class F>
    void ForEach(F visit) const {
        for (const auto* elements : {&Updated, &Added, &Removed}) {
            std::ranges::for_each(*elements, std::ref(visit));
        }
    }
};

template <class T>
using ReplaceHandler = std::function<void(const ReplaceData<T>&)>;

namespace detail {

inline constexpr const char* kNoOldValue = "Cannot find index for old value";

/// The places of a list's elements, sorted by key; those of one key stand in the list's order.
template <class T, class Key>
class KeyIndex {
public:
    KeyIndex(const std::vector<T>& list, const Key& key)
        : m_list(list)
        , m_key(key)
        , m_places(list.size()) {
        std::iota(m_places.begin(), m_places.end(), std::size_t{0});
        std::ranges::stable_sort(m_places, {}, KeyAt());
    }

    auto PlacesOf(const T& element) const {
        return std::ranges::equal_range(m_places, std::invoke(m_key, element), {}, KeyAt());
    }
    bool Holds(const T& element) const { return !PlacesOf(element).empty(); }
    bool IsFirstOfItsKey(std::size_t place) const { return PlacesOf(m_list[place]).front() == place; }

private:
    auto KeyAt() const {
        return [this](std::size_t place) -> decltype(auto) { return std::invoke(m_key, m_list[place]); };
    }

    const std::vector<T>& m_list;
    const Key& m_key;
    std::vector<std::size_t> m_places;
};

template <class T, class Key>
bool Merge(std::vector<T>& collection, const std::vector<T>& newCollection, const Key& key, bool removesMissing,
    const ReplaceHandler<T>& replaced) {
    const KeyIndex held(collection, key);
    const KeyIndex incoming(newCollection, key);
    ReplaceData<T> changes;
    std::vector<std::size_t> updatedPlaces;
    std::vector<std::size_t> removedPlaces;

    for (std::size_t place = 0; place < newCollection.size(); ++place) {
        const T& element = newCollection[place];
        const auto places = held.PlacesOf(element);
        const bool isHeld = std::ranges::any_of(places, [&](std::size_t same) { return collection[same] == element; });
        if (isHeld || !incoming.IsFirstOfItsKey(place)) {
            continue;
        }
        if (places.empty()) {
            changes.Added.push_back(element);
        } else {
            changes.Updated.push_back(element);
            updatedPlaces.push_back(places.front());
        }
    }
    for (std::size_t place = 0; removesMissing && place < collection.size(); ++place) {
        if (!incoming.Holds(collection[place]) && held.IsFirstOfItsKey(place)) {
            changes.Removed.push_back(collection[place]);
            removedPlaces.push_back(place);
        }
    }

    for (std::size_t i = 0; i < updatedPlaces.size(); ++i) {
        collection[updatedPlaces[i]] = changes.Updated[i];
    }
    std::size_t next = 0;
    std::erase_if(collection, [&](const T&) { return std::ranges::binary_search(removedPlaces, next++); });
    collection.insert(collection.end(), changes.Added.begin(), changes.Added.end());
    if (replaced) {
        replaced(changes);
    }
    return !changes.IsEmpty();
}

}  // namespace detail

/// Makes a list hold the keys of a freshly fetched one: elements that stay keep their place, changed ones are
/// overwritten where they stand, new ones follow at the end. Tells whether anything changed.
template <class T, class Key>
bool Replace(std::vector<T>& collection, const std::vector<T>& newCollection, Key key,
    const std::type_identity_t<ReplaceHandler<T>>& replaced = {}) {
    return detail::Merge(collection, newCollection, key, true, replaced);
}

/// As `Replace`, but elements whose key is missing from the new list stay.
template <class T, class Key>
bool AddOrReplace(std::vector<T>& collection, const std::vector<T>& newCollection, Key key,
    const std::type_identity_t<ReplaceHandler<T>>& replaced = {}) {
    return detail::Merge(collection, newCollection, key, false, replaced);
}

/// Overwrites the first element that has the old value's key and returns its position. Fails when there is none.
template <class T, class Key>
int Replace(
    std::vector<T>& source, const std::type_identity_t<T>& oldValue, std::type_identity_t<T> newValue, Key key) {
    const auto found = std::ranges::find(source, std::invoke(key, oldValue), key);
    if (found == source.end()) {
        throw std::invalid_argument(detail::kNoOldValue);
    }
    *found = std::move(newValue);
    return static_cast<int>(found - source.begin());
}

/// Overwrites the first element of each new element's key. Fails at the first key that the list does not hold.
template <class T, class Key>
void ReplaceRange(std::vector<T>& collection, const std::vector<T>& newCollection, Key key) {
    const detail::KeyIndex held(collection, key);
    for (const T& element : newCollection) {
        const auto places = held.PlacesOf(element);
        if (places.empty()) {
            throw std::invalid_argument(detail::kNoOldValue);
        }
        collection[places.front()] = element;
    }
}

}  // namespace zorna

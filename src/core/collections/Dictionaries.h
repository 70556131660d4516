#pragma once

#include <utility>

namespace zorna {

/// Adds an item to the list under a key, which begins with it when the key is new. Tells whether the key was there.
template <class Dictionary>
bool AddOrCreate(Dictionary& dictionary, const typename Dictionary::key_type& key,
    typename Dictionary::mapped_type::value_type item) {
    const auto [entry, isNew] = dictionary.try_emplace(key);
    entry->second.push_back(std::move(item));
    return !isNew;
}

}  // namespace zorna

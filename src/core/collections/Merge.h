#pragma once

#include <algorithm>
#include <functional>
#include <vector>

namespace zorna {

/// Takes a freshly fetched part of a list into the list: changed elements are overwritten where they stand, those with
/// a new key follow at the end. Tells whether anything has changed.
template <class T, class Key>
bool AddOrReplace(std::vector<T>& collection, const std::vector<T>& newCollection, Key key) {
    bool hasChanged = false;
    for (const T& element : newCollection) {
        const auto held = std::ranges::find(collection, std::invoke(key, element), key);
        if (held == collection.end()) {
            collection.push_back(element);
        } else if (*held != element) {
            *held = element;
        } else {
            continue;
        }
        hasChanged = true;
    }
    return hasChanged;
}

}  // namespace zorna

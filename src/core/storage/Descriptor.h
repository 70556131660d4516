/*
 * Closes a descriptor at the end of its scope; a negative number, as from a failed open, is
 * skipped.
 */
#pragma once

#include <unistd.h>

namespace zorna {

/// An open file or folder.
struct Descriptor {
    explicit Descriptor(int opened)
        : number(opened) {}
    // A copy would close the same number twice.
    Descriptor(const Descriptor&) = delete;
    Descriptor& operator=(const Descriptor&) = delete;
    ~Descriptor() {
        if (number >= 0) {
            ::close(number);
        }
    }
    int number;
};

}  // namespace zorna

/*
 * Replaces the global operator new and delete of the whole program with malloc and free, and
 * counts each call of new in a thread-local counter that AllocationCount reads.
 */
#include "Allocations.h"

#include <cstdlib>
#include <new>

namespace {
thread_local std::int64_t t_count = 0;
}  // namespace

void* operator new(std::size_t size) {
    ++t_count;
    if (void* memory = std::malloc(size)) {
        return memory;
    }
    throw std::bad_alloc();
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, std::size_t /*size*/) noexcept { std::free(memory); }

namespace zorna {

std::int64_t AllocationCount() { return t_count; }

}  // namespace zorna

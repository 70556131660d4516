#include "benchmarks/hours/Leftovers.h"

#include <malloc.h>

#include <algorithm>
#include <array>
#include <atomic>
#include <bit>
#include <cerrno>
#include <cstdint>
#include <limits>

// The C library's own, under the names that it keeps for who replaces them.
extern "C" {
void* LibraryMalloc(std::size_t size) asm("__libc_malloc");
void* LibraryCalloc(std::size_t count, std::size_t size) asm("__libc_calloc");
void* LibraryRealloc(void* block, std::size_t size) asm("__libc_realloc");
void* LibraryMemalign(std::size_t alignment, std::size_t size) asm("__libc_memalign");
void LibraryFree(void* block) asm("__libc_free");
}

namespace {

constexpr std::uint32_t kMostPeriods = 200;
constexpr std::uint32_t kSign = 0x5A4F524E;
constexpr int kSizesAnOctave = 8;
constexpr int kSizes = kSizesAnOctave * 64;
/// From 16 kilobytes on there are mostly pictures, of which caches keep some for hours.
constexpr int kSizesThatTell = kSizesAnOctave * 14;

using Bytes = std::array<std::atomic<std::int64_t>, kSizes>;

/// Stands at the end of each block.
struct Mark {
    std::uint32_t Sign;
    std::uint32_t Period;
};

// There before anything else is made.
constinit std::array<Bytes, kMostPeriods> s_left{};
constinit std::atomic<std::uint32_t> s_period = 0;

std::atomic<std::int64_t>& LeftOf(std::uint32_t period, std::size_t size) {
    const int octave = std::bit_width(size);
    return s_left[period][(octave - 1) * kSizesAnOctave + (size >> (octave - 4)) % kSizesAnOctave];
}

Mark& MarkOf(void* block, std::size_t size) {
    return *reinterpret_cast<Mark*>(static_cast<char*>(block) + size - sizeof(Mark));
}

void* Taken(void* block) {
    if (block != nullptr) {
        const std::size_t size = malloc_usable_size(block);
        const std::uint32_t period = s_period;
        MarkOf(block, size) = {kSign, period};
        LeftOf(period, size) += static_cast<std::int64_t>(size);
    }
    return block;
}

void* Returned(void* block) {
    if (block != nullptr) {
        const std::size_t size = malloc_usable_size(block);
        if (Mark& mark = MarkOf(block, size); mark.Sign == kSign) {
            mark.Sign = 0;
            LeftOf(mark.Period, size) -= static_cast<std::int64_t>(size);
        }
    }
    return block;
}

}  // namespace

extern "C" {
void* malloc(std::size_t size) { return Taken(LibraryMalloc(size + sizeof(Mark))); }
void* calloc(std::size_t count, std::size_t size) {
    // As many more as hold the mark.
    return Taken(LibraryCalloc(count + (size < sizeof(Mark) ? sizeof(Mark) : 1), std::max<std::size_t>(size, 1)));
}
void* realloc(void* block, std::size_t size) { return Taken(LibraryRealloc(Returned(block), size + sizeof(Mark))); }
void* memalign(std::size_t alignment, std::size_t size) {
    return Taken(LibraryMemalign(alignment, size + sizeof(Mark)));
}
void* aligned_alloc(std::size_t alignment, std::size_t size) { return memalign(alignment, size); }
int posix_memalign(void** block, std::size_t alignment, std::size_t size) {
    *block = memalign(alignment, size);
    return *block != nullptr ? 0 : ENOMEM;
}
void free(void* block) { LibraryFree(Returned(block)); }
}

namespace zorna {

void Leftovers::BeginPeriod() { s_period = std::min(s_period + 1, kMostPeriods - 1); }

double Leftovers::LeftByEach(int first, int end) {
    std::int64_t all = 0;
    for (int size = 0; size < kSizesThatTell; ++size) {
        std::int64_t least = std::numeric_limits<std::int64_t>::max();
        for (int period = first; period < end; ++period) {
            least = std::min<std::int64_t>(least, s_left[period][size]);
        }
        all += least;
    }
    return static_cast<double>(all) / (1 << 20);
}

}  // namespace zorna

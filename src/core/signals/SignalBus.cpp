/*
 * Finds a signal's stream by its type key; a signal without a subscriber so far gives null.
 */
#include "core/signals/SignalBus.h"

#include <algorithm>

namespace zorna {

const void* SignalBus::Find(TypeKey signal) const {
    const auto stream = std::ranges::find(m_streams, signal, &Stream::signal);
    return stream != m_streams.end() ? stream->subject.get() : nullptr;
}

}  // namespace zorna

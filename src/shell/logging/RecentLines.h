#pragma once

#include <deque>
#include <mutex>

#include "core/container/AppWide.h"
#include "core/logging/Log.h"

namespace zorna {

/// Remembers the last lines of the log, for whoever tries the app without a computer beside it.
class RecentLines final : public AppWide<RecentLines> {
public:
    RecentLines();
    ~RecentLines();

    /// The latest last, a line each.
    std::string Text() const;

private:
    struct Recorder;
    std::shared_ptr<ILogHandler> m_before;
    std::shared_ptr<Recorder> m_recorder;
};

}  // namespace zorna

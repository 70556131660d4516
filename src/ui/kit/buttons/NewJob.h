#pragma once

#include <optional>
#include <string>

#include "core/time/Clock.h"

namespace zorna {

/// For a button whose job or price changes while it is in sight: the tap that comes just then was meant for the one
/// before, and does nothing.
class NewJob {
public:
    /// What the button does now. The first job is no change.
    void Is(std::string job) {
        const bool isChange = m_job && *m_job != job;
        m_job = std::move(job);
        if (Clock* clock = isChange ? Clock::FindCurrent() : nullptr) {
            m_isSeen = false;
            m_glance = clock->After(kGlance, [this] { m_isSeen = true; });
        }
    }
    bool IsSeen() const { return m_isSeen; }

private:
    static constexpr Milliseconds kGlance{400};

    std::optional<std::string> m_job;
    Subscription m_glance;
    bool m_isSeen = true;
};

}  // namespace zorna

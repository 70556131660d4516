#include "ui/motion/Looper.h"

#include "core/time/Clock.h"

namespace zorna {

void Looper::OnEnabled() {
    Timer(std::chrono::seconds(m_delay), std::chrono::seconds(m_period))
        .Subscribe([this](std::int64_t) { emit Action(); })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_Looper.cpp"

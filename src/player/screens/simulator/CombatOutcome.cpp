#include "player/screens/simulator/CombatOutcome.h"

#include "core/time/Clock.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr Milliseconds kLoadingTime = 2s;

}  // namespace

void CombatOutcome::OnEnabled() {
    m_isLoading = true;
    emit Changed();
    Timer(kLoadingTime)
        .Subscribe([this](std::int64_t) {
            m_isLoading = false;
            emit Changed();
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_CombatOutcome.cpp"

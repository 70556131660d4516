#include "ui/navigation/toasts/ToolTipSimple.h"

#include "core/enums/App.h"
#include "core/logging/CrashHandler.h"
#include "core/time/FrameLoop.h"
#include "ui/navigation/toasts/FreePlace.h"

namespace zorna {
namespace {

constexpr Milliseconds kLook{250};

}  // namespace

void ToolTipSimple::SetContentFromLocaKey(const Localizable& text) { m_localizedContent->Localize(text); }

void ToolTipSimple::Show(ToolTipType type, std::function<void()> onShown, Milliseconds timeBeforeHide) {
    if (!IsEnabledInHierarchy()) {
        return;
    }
    m_type = type;
    FindPlace();
    // Whoever has shown it may close his dialog right after.
    m_settling = EndOfFrame().Subscribe([this](std::int64_t) { FindPlace(); });
    m_watch = Timer(kLook, kLook).Subscribe([this](std::int64_t) { StayClear(); });
    SetActive(true);
    m_display =
        Subscription(Clock::Current().After(timeBeforeHide, [this, onShown = std::move(onShown)] { Hide(onShown); }));
}

void ToolTipSimple::Hide(const std::function<void()>& onShown) {
    if (!m_isActive) {
        return;
    }
    // The callback belongs to the display that ends here.
    const auto display = std::exchange(m_display, {});
    m_settling.Dispose();
    m_watch.Dispose();
    SetActive(false);
    try {
        if (onShown) {
            onShown();
        }
    } catch (...) {
        CrashHandler::CaptureException(std::current_exception());
    }
    m_onIdle.OnNext({});
}

void ToolTipSimple::FindPlace() {
    const auto inUse = PlacesInUse(*this);
    const auto tryOut = [&](bool isNarrow) {
        m_isNarrow = isNarrow;
        emit Changed();
        // Its height follows from the lines that it has now.
        m_localizedContent->forceLayout();
        const QRectF place = FreePlace({x(), m_lowestPlace - height(), width(), height()}, inUse);
        m_place = place.top();
        return WorthCovered(place, inUse);
    };
    m_covered = tryOut(false);
    // Narrow, but no column of words.
    const int covered = m_covered > 0 ? tryOut(true) : 0;
    if (covered < m_covered && m_localizedContent->lineCount() <= 2) {
        m_covered = covered;
    } else if (m_isNarrow) {
        tryOut(false);
    }
    emit Changed();
}

void ToolTipSimple::StayClear() {
    if (WorthCovered({x(), m_place, width(), height()}, PlacesInUse(*this)) > m_covered) {
        FindPlace();
    }
}

void ToolTipSimple::SetActive(bool isActive) {
    m_isActive = isActive;
    emit Changed();
}

}  // namespace zorna

#include "moc_ToolTipSimple.cpp"

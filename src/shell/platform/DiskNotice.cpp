#include "shell/platform/DiskNotice.h"

#include "core/results/IErrorToast.h"
#include "core/time/Clock.h"

namespace zorna {

void DiskNotice::Report() {
    QMetaObject::invokeMethod(&m_mainThread, [this] { Tell(); }, Qt::QueuedConnection);
}

void DiskNotice::Tell() {
    if (m_isTold) {
        return;
    }
    if (auto* toast = IErrorToast::FindCurrent()) {
        m_isTold = true;
        toast->ShowErrorToast({"Storage.Refused"});
    } else {
        // The app has only just begun and cannot show toasts yet.
        m_later = Timer(std::chrono::seconds(1)).Subscribe([this](std::int64_t) { Tell(); });
    }
}

}  // namespace zorna

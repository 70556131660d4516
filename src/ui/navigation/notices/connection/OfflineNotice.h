#pragma once

#include <QPointer>

#include "shell/connectivity/IOfflineNotice.h"
#include "ui/navigation/notices/connection/NoInternetModal.h"

namespace zorna {

class ModalFactory;
class ToolTipController;

/// Shows a modal for as long as the device is offline.
class OfflineNotice final : public IOfflineNotice {
public:
    OfflineNotice(ModalFactory& modalFactory, ToolTipController& toasts)
        : m_modalFactory(modalFactory)
        , m_toasts(toasts) {}

    void Show() override;
    void Close() override;
    void Tell(const Localizable& text) override;
    void SetWaiting(bool isWaiting) override;

private:
    ModalFactory& m_modalFactory;
    ToolTipController& m_toasts;
    QPointer<NoInternetModal> m_modal;
};

}  // namespace zorna

#pragma once

#include <QPointer>

#include "shell/connectivity/IOfflineNotice.h"
#include "ui/navigation/notices/connection/NoInternetModal.h"

namespace zorna {

class ModalFactory;

/// Shows a modal for as long as the device is offline.
class OfflineNotice final : public IOfflineNotice {
public:
    explicit OfflineNotice(ModalFactory& modalFactory)
        : m_modalFactory(modalFactory) {}

    void Show() override;
    void Close() override;
    void Tell(const Localizable& text) override;
    void SetWaiting(bool isWaiting) override;

private:
    ModalFactory& m_modalFactory;
    QPointer<NoInternetModal> m_modal;
};

}  // namespace zorna

#pragma once

#include "alliance/records/AllianceRanks.h"
#include "core/streams/ReactiveProperty.h"
#include "messages/records/Message.h"
#include "messages/records/Recipients.h"
#include "messages/screens/detail/OpenReport.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

class AllianceController;
class AllianceModel;
class BuddiesController;
class BuddiesModel;
class Dropdown;
class MessageController;
class PlainInput;
class ToolTipController;
class WaitableButton;

/// Lets buddies and allies read a report, with a comment.
class ShareReportModal : public BaseModalWindow<ShareReportModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::Dropdown* recipients MEMBER m_recipients)
    Q_PROPERTY(zorna::PlainInput* comment MEMBER m_comment)
    Q_PROPERTY(zorna::WaitableButton* sendButton MEMBER m_sendButton)
    Q_PROPERTY(zorna::OpenReport report MEMBER m_report NOTIFY Changed)
    /// There is nobody to share the report with.
    Q_PROPERTY(bool alone READ IsAlone NOTIFY Changed)

public:
    ShareReportModal& WithMessage(const Message& message, const OpenReport& report);
    Q_INVOKABLE void Send();

protected:
    void OnEnabled() override;

private:
    bool IsAlone() const;
    template <class R>
    void ShowFailure(const std::optional<R>& result);
    void FillRecipients();

    Service<BuddiesController> m_buddies{this};
    Service<const BuddiesModel> m_buddyList{this};
    Service<AllianceController> m_alliance{this};
    Service<const AllianceModel> m_allianceModel{this};
    Service<MessageController> m_messages{this};
    Service<ToolTipController> m_toasts{this};
    Dropdown* m_recipients = nullptr;
    PlainInput* m_comment = nullptr;
    WaitableButton* m_sendButton = nullptr;
    Message m_message;
    OpenReport m_report;
    /// The server has told the current buddies and ranks.
    bool m_isLoaded = false;
};

}  // namespace zorna

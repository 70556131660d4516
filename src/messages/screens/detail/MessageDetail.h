#pragma once

#include <map>

#include "messages/records/Message.h"
#include "messages/screens/detail/MessageNavigation.h"
#include "messages/screens/detail/OpenReport.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class BoundedScrollRect;
class MessageActions;
class ModalFactory;
class PanelSlot;
class ReportCommands;
class StaticSettingsModel;
struct BodyFleet;
struct ReportCommand;

/// An open message in the look of its kind, and the way to the messages beside it.
class MessageDetail : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::PanelSlot* stage MEMBER m_stage)
    Q_PROPERTY(zorna::BoundedScrollRect* scroll MEMBER m_scroll)
    Q_PROPERTY(zorna::OpenReport report MEMBER m_report NOTIFY ReportChanged)
    /// `reportButton` each.
    Q_PROPERTY(QVariantList commands READ Commands NOTIFY CommandsChanged)
    /// The numbers of the fleets to whose planets probes are being sent.
    Q_PROPERTY(QVariantList spying READ Spying NOTIFY CommandsChanged)
    /// This message is on its way into the trash, or out of it for good.
    Q_PROPERTY(bool trashing READ IsTrashing NOTIFY CommandsChanged)
    Q_PROPERTY(bool hasNewer READ HasNewer NOTIFY MarksChanged)
    Q_PROPERTY(bool hasOlder READ HasOlder NOTIFY MarksChanged)
    // While a message is neither the newest nor has a newer one, it is not known yet which it is; the same holds for
    // older ones.
    Q_PROPERTY(bool newest READ IsNewest NOTIFY MarksChanged)
    Q_PROPERTY(bool oldest READ IsOldest NOTIFY MarksChanged)
    Q_PROPERTY(bool favourite READ IsFavourite NOTIFY MarksChanged)
    /// The message can be marked as a favourite and shared.
    Q_PROPERTY(bool canBeKept READ CanBeKept NOTIFY MarksChanged)
    Q_PROPERTY(bool hasKey READ HasKey NOTIFY MarksChanged)
    /// The message lies in the trash that the player sees. From there it is deleted for good.
    Q_PROPERTY(bool trashed READ IsTrashed NOTIFY MarksChanged)

public:
    void UpdateHeader(BaseHeader& header) override;

    // Does nothing while the message before is still coming in
    Q_INVOKABLE void ShowNewer();
    Q_INVOKABLE void ShowOlder();
    Q_INVOKABLE void Trash();
    Q_INVOKABLE void ToggleFavourite();
    Q_INVOKABLE void Share();
    Q_INVOKABLE void CopyKey();
    Q_INVOKABLE void Do(int command);
    // What the player does about a fleet of a combat report
    Q_INVOKABLE void SpyFleet(int fleet);
    Q_INVOKABLE void WriteToFleet(int fleet);
    Q_INVOKABLE void AttackFleet(int fleet);

signals:
    void ReportChanged();
    void CommandsChanged();
    void MarksChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    bool HasNewer() const { return m_navigation && m_navigation->Newer().Found; }
    bool HasOlder() const { return m_navigation && m_navigation->Older().Found; }
    bool IsNewest() const { return m_navigation && m_navigation->Newer().Place < 0; }
    bool IsOldest() const { return m_navigation && m_navigation->Older().Place < 0; }
    bool IsFavourite() const { return m_message.IsFavourite; }
    bool CanBeKept() const;
    bool HasKey() const;
    bool IsTrashed() const;
    QVariantList Commands() const;
    QVariantList Spying() const;
    bool IsTrashing() const;

    std::int64_t Count() const;
    void ShowMessage(std::int64_t id);
    void SayTopic(const Message& message);
    void Fill();
    void Run(const ReportCommand& command);
    const BodyFleet& FleetAt(int fleet) const;

    Service<MessageController> m_controller{this};
    Service<const MessageModel> m_model{this};
    Service<MessageViewArguments> m_view{this};
    Service<const StaticSettingsModel> m_settings{this};
    Service<ReportCommands> m_reportCommands{this};
    Service<MessageActions> m_actions{this};
    Service<ModalFactory> m_modals{this};
    std::unique_ptr<MessageNavigation> m_navigation;
    PanelSlot* m_stage = nullptr;
    BoundedScrollRect* m_scroll = nullptr;
    std::int64_t m_count = 0;
    Message m_message;
    OpenReport m_report;
    std::vector<ReportCommand> m_commands;
    /// Commands under way, by their message and lock.
    std::map<std::pair<std::int64_t, std::string>, std::string> m_busy;
    /// While the screen is open, the next message comes in from the side.
    bool m_isOpen = false;
    Lifetime m_lifetime;
};

}  // namespace zorna

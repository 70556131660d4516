#pragma once

#include <functional>

#include "account/records/SettingsUpdateResponse.h"
#include "core/streams/Observable.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class GenericYesNoModal;
class ModalFactory;
class SettingsController;
class SettingsModel;
class ToldOperations;
class ToolTipController;

/// Something that holds for the whole game account, such as a vacation: the player begins and ends it here, each after
/// a question.
class AccountStatePanel : public BaseSubPanel {
    Q_OBJECT
    /// The server has told whether it holds.
    Q_PROPERTY(bool known MEMBER m_isKnown NOTIFY Changed)
    Q_PROPERTY(bool active MEMBER m_isActive NOTIFY Changed)
    /// When the vacation, or whatever it is, ends or may end.
    Q_PROPERTY(QString date MEMBER m_date NOTIFY Changed)

protected:
    void OnEnabled() override;

    using Change = std::function<Observable<SettingsUpdateResponse>()>;

    /// Asks the player before the change; gives the question, or none while another one is open. Who has left the
    /// screen before the answer is told only what went wrong.
    GenericYesNoModal* AskFor(const char* question, Change change, const char* done);
    void ShowState(bool isActive, const std::string& date = {});

    SettingsController& Controller() const { return *m_controller; }
    const SettingsModel& Model() const { return *m_model; }

private:
    Service<SettingsController> m_controller{this};
    Service<const SettingsModel> m_model{this};
    Service<ModalFactory> m_modals{this};
    Service<ToldOperations> m_told{this};
    Service<ToolTipController> m_toasts{this};
    bool m_isKnown = false;
    bool m_isActive = false;
    QString m_date;
};

}  // namespace zorna

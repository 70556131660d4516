#pragma once

#include "ui/cells/people/IPeopleWindow.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

class PeopleActions;
class ProfileOverview;
class Strangers;
class ToolTipController;

/// Another player's profile, with what can be done with him.
class AvatarsProfileModal : public BaseModalWindow<AvatarsProfileModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::ProfileOverview* profile MEMBER m_profile)
    /// The player is in this universe, so that one can write to him.
    Q_PROPERTY(bool canWrite MEMBER m_canWrite NOTIFY Changed)
    Q_PROPERTY(bool canAdd MEMBER m_canAdd NOTIFY Changed)

public:
    using BaseModalWindow::Show;
    void Show(const ProfileViewArguments& player);

    Q_INVOKABLE void Write();
    Q_INVOKABLE void AddBuddy();

private:
    Service<Strangers> m_strangers{this};
    Service<PeopleActions> m_people{this};
    Service<ToolTipController> m_toasts{this};
    ProfileOverview* m_profile = nullptr;
    ProfileViewArguments m_player;
    bool m_canWrite = false;
    bool m_canAdd = false;
};

}  // namespace zorna

#include "ui/cells/people/PersonLink.h"

#include "ui/cells/people/IPeopleWindow.h"

namespace zorna {

void PersonLink::SetPerson(const PersonFace& person) {
    m_person = person;
    setVisible(person.IsKnown());
    emit PersonChanged();
}

void PersonLink::OnButtonClicked() {
    IPeopleWindow::Current().ShowPlayer({m_person.PlayerId, m_person.ProfileId, m_person.Name.toStdString(),
        m_person.IsGlobal ? ProfileVisibilityType::Global : ProfileVisibilityType::Local});
}

}  // namespace zorna

#include "moc_PersonLink.cpp"

#include "ui/cells/people/AllianceLink.h"

#include "ui/cells/people/IPeopleWindow.h"

namespace zorna {

void AllianceLink::SetFace(const AllianceFace& face) {
    m_face = face;
    setVisible(face.Record.Id != 0);
    emit FaceChanged();
}

void AllianceLink::OnButtonClicked() { IAllianceWindow::Current().ShowAlliance(m_face.Record); }

}  // namespace zorna

#include "moc_AllianceLink.cpp"

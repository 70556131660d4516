#include "alliance/screens/applications/Applications.h"

#include <QtQuick/private/qquickitemview_p.h>
#include <algorithm>

#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "alliance/screens/AllianceActions.h"
#include "alliance/screens/applications/ApplicationFace.h"
#include "core/time/FrameLoop.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {

Applications::Applications(QQuickItem* parent)
    : AllianceSection(parent)
    , m_rows(&ApplicationResult::Id, [this](const ApplicationResult& application) { return FaceOf(application); }) {}

bool Applications::IsActivatable() const {
    const auto& applications = m_model->Applications.Value();
    return m_model->HasAlliance.Value() && m_model->HasPermission(RankResult::Options::SeeApplications) &&
           IsSuccess(applications) && !applications->Success().empty();
}

QVariant Applications::FaceOf(const ApplicationResult& application) const {
    ApplicationFace face(application);
    face.IsOpen = application.Id == m_opened;
    face.IsBusy = m_busy.Contains(application.Id);
    return QVariant::fromValue(face);
}

void Applications::OnCreated() {
    m_list->LeaveWith([this](const Localizable& problem) { m_actions->GoBack(problem); });
    m_list->LoadWith([this] { return m_alliances->UpdateApplications(); });
}

void Applications::OnEnabled() {
    m_model->Applications.Subscribe([this](const auto&) { Show(); }).WhileEnabled(this);
}

void Applications::Show() {
    const auto& response = m_model->Applications.Value();
    const ApplicationsResult open = response ? response->Success() : ApplicationsResult();
    // The first application opens when none is open yet, or when the open one has been answered.
    if (!open.empty() && std::ranges::count(open, m_opened, &ApplicationResult::Id) == 0) {
        m_opened = open.front().Id;
    }
    m_rows.Show(open);
}

void Applications::Open(int row) {
    m_rows.With(row, [this](const ApplicationResult& application) {
        m_opened = application.Id;
        Show();
    });
    m_placing = EndOfFrame().Subscribe([this, row](auto) {
        auto* list = static_cast<QQuickItemView*>(m_list->Content());
        // The one that has folded may have taken others out of the list's reach, where their rows are used again.
        list->forceLayout();
        if (const QQuickItem* entry = list->itemAtIndex(row)) {
            ScrollRectExtensions::KeepItemInViewport(*m_list, *entry);
        }
    });
}

void Applications::Process(int row, ApplicationAction action) {
    m_rows.With(row, [this, action](const ApplicationResult& application) {
        if (!m_busy.Contains(application.Id)) {
            m_busy.Await(application.Id, m_actions->Process(application, action));
        }
    });
}

}  // namespace zorna

#include "moc_Applications.cpp"

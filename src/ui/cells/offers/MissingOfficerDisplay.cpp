#include "ui/cells/offers/MissingOfficerDisplay.h"

#include "api/staticdata/records/StaticOfficer.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Officers.h"
#include "shop/models/OfficersModel.h"

namespace zorna {

void MissingOfficerDisplay::OnCreated() {
    // There is no such model in galleries of looks. The subscription lasts while this is hidden, as it has to appear
    // when the officer leaves.
    if (const auto* officers = OfficersModel::FindCurrent()) {
        officers->OnDuty().Subscribe([this](const auto&) { Show(); }).AddTo(m_lifetime);
    }
}

void MissingOfficerDisplay::SetRequirement(StaticOfficerType officer) {
    m_officer = officer;
    Show();
}

void MissingOfficerDisplay::SetOfficer(const QString& officer) {
    SetRequirement(ToEnum(officer.toStdString(), StaticOfficerType::Unknown));
}

void MissingOfficerDisplay::Show() {
    m_sprite = QString::fromStdString(GetSpriteName(m_officer));
    if (const auto* officers = OfficersModel::FindCurrent()) {
        const auto known = officers->GetStaticOfficer(m_officer);
        m_name = QString::fromStdString(known ? known->Name : "");
        m_isMissing = !officers->IsOnDuty(m_officer);
    }
    emit Changed();
}

}  // namespace zorna

#include "moc_MissingOfficerDisplay.cpp"

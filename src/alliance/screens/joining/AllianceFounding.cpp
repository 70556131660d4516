#include "alliance/screens/joining/AllianceFounding.h"

#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "ui/cells/forms/Form.h"
#include "ui/inputs/fields/PlainInput.h"

namespace zorna {
namespace {

std::string Trim(PlainInput& input) {
    input.SetValue(QString::fromStdString(input.Value()).trimmed().toStdString());
    return input.Value();
}

}  // namespace

bool AllianceFounding::IsActivatable() const {
    return !m_model->HasAlliance.Value() && !m_model->PendingApplication.Value();
}

void AllianceFounding::OnCreated() {
    m_form->SendWith([this] {
        const std::string name = Trim(*m_name);
        return m_alliances->CreateAlliance(name, Trim(*m_tag));
    });
}

void AllianceFounding::OnEnabled() {
    m_name->Reset();
    m_tag->Reset();
}

}  // namespace zorna

#include "moc_AllianceFounding.cpp"

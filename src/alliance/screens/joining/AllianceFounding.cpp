#include "alliance/screens/joining/AllianceFounding.h"

#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "core/streams/Combine.h"
#include "ui/cells/forms/Form.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/kit/components/Injects.h"

namespace zorna {
namespace {

const Injects<AllianceFounding> kInjects;

std::string Trim(PlainInput& input) {
    input.SetValue(QString::fromStdString(input.Value()).trimmed().toStdString());
    return input.Value();
}

}  // namespace

bool AllianceFounding::IsActivatable() const {
    return !m_model->HasAlliance.Value() && !m_model->PendingApplication.Value();
}

void AllianceFounding::OnCreated() {
    WhenAny(m_name->Field()->OnValueChanged(), m_tag->Field()->OnValueChanged())
        .Subscribe([this](Unit) { Judge(); })
        .AddTo(m_lifetime);
    Judge();
    m_form->SendWith([this] {
        const std::string name = Trim(*m_name);
        return m_alliances->CreateAlliance(name, Trim(*m_tag));
    });
}

void AllianceFounding::Judge() {
    m_button->SetInteractable(m_name->IsValidInputLength() && m_tag->IsValidInputLength());
}

}  // namespace zorna

#include "moc_AllianceFounding.cpp"

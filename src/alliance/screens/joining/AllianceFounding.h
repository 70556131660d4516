#pragma once

#include "alliance/screens/AllianceSection.h"

namespace zorna {

class AllianceController;
class AllianceModel;
class Form;
class PlainInput;

/// Founds an alliance. Its members' pages take the place of this one then.
class AllianceFounding : public AllianceSection {
    Q_OBJECT
    QML_NAMED_ELEMENT(AllianceFoundingBase)
    Q_PROPERTY(zorna::Form* form MEMBER m_form)
    Q_PROPERTY(zorna::PlainInput* name MEMBER m_name)
    Q_PROPERTY(zorna::PlainInput* tag MEMBER m_tag)

public:
    Localizable Localization() const override { return {"Alliance.SubPanel.Create"}; }
    bool IsActivatable() const override;

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    Service<AllianceController> m_alliances{this};
    Service<const AllianceModel> m_model{this};
    Form* m_form = nullptr;
    PlainInput* m_name = nullptr;
    PlainInput* m_tag = nullptr;
};

}  // namespace zorna

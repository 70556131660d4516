#pragma once

#include "alliance/records/AllianceInformation.h"
#include "alliance/records/AllianceResponses.h"
#include "core/streams/Draft.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class AllianceController;
class AllianceModel;
class Form;
class ModalFactory;
class TextDrafts;
struct AllianceChange;

/// The alliance's texts, each saved by itself. What the player is writing stays until he saves or discards it,
/// also when the app ends.
class TextManagement : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(TextManagementBase)
    Q_PROPERTY(zorna::Form* internalText MEMBER m_internalForm)
    Q_PROPERTY(zorna::Form* externalText MEMBER m_externalForm)
    Q_PROPERTY(zorna::Form* applicationText MEMBER m_applicationForm)

public:
    Q_INVOKABLE void DiscardInternal() { m_internal.Discard(); }
    Q_INVOKABLE void DiscardExternal() { m_external.Discard(); }
    Q_INVOKABLE void DiscardApplication() { m_application.Discard(); }

protected:
    void OnCreated() override;

private:
    using Change = AllianceChange (*)(const std::string&);

    void Edit(Form& form, Draft<std::string>& draft, Change change, const char* name);
    /// Saves a text after a look at the one that the server has now, for other leaders write, too.
    Observable<AlliancePatchInformationResponse> Save(Form& form, Draft<std::string>& draft, Change change);

    Service<AllianceController> m_alliances{this};
    Service<const AllianceModel> m_model{this};
    Service<TextDrafts> m_drafts{this};
    Service<ModalFactory> m_modals{this};
    Form* m_internalForm = nullptr;
    Form* m_externalForm = nullptr;
    Form* m_applicationForm = nullptr;
    Draft<std::string> m_internal;
    Draft<std::string> m_external;
    Draft<std::string> m_application;
    Lifetime m_lifetime;
};

}  // namespace zorna

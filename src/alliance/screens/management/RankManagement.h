#pragma once

#include "alliance/screens/management/RankEntry.h"
#include "ui/kit/components/FilledItems.h"

namespace zorna {

class AllianceModel;
class ModalFactory;

/// The alliance's ranks, of which one is open at a time.
class RankManagement : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(RankManagementBase)
    Q_PROPERTY(QQmlComponent* entryLook MEMBER m_entryLook)
    Q_PROPERTY(QQuickItem* place MEMBER m_place)

public:
    Q_INVOKABLE void OnCreateClicked();
    void HideAllDetails(const RankEntry* except = nullptr);

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    Service<const AllianceModel> m_model{this};
    Service<ModalFactory> m_modals{this};
    QQmlComponent* m_entryLook = nullptr;
    QQuickItem* m_place = nullptr;
    FilledItems<RankEntry> m_entries;
    Lifetime m_lifetime;
};

}  // namespace zorna

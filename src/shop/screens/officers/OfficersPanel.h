#pragma once

#include <QVariant>

#include "ui/navigation/panels/FullGameHeaderSubPanel.h"

namespace zorna {

class LoadedList;
class OfficersModel;
class ShopController;

/// Whom the player can hire.
class OfficersPanel : public FullGameHeaderSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LoadedList* list MEMBER m_list)
    /// `OfficerFace` each.
    Q_PROPERTY(QVariantList officers MEMBER m_faces NOTIFY Changed)

public:
    void UpdateHeader(BaseHeader& header) override;

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    void DisplayOfficers();

    Service<const OfficersModel> m_officers{this};
    Service<ShopController> m_shop{this};
    LoadedList* m_list = nullptr;
    QVariantList m_faces;
};

}  // namespace zorna

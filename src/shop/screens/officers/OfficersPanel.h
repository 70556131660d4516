#pragma once

#include <QVariant>

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class LoadedList;
class OfficersModel;
class ShopController;

/// Whom the player can hire.
class OfficersPanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LoadedList* list MEMBER m_list)
    /// `OfficerFace` each.
    Q_PROPERTY(QVariantList officers MEMBER m_faces NOTIFY Changed)

public:
    void UpdateHeader(BaseHeader& header) override { ShowBasicHeader(header, {"BottomPanel.Officers"}); }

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

#pragma once

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class DescriptionBase;
class ItemModel;
class LoadedList;
class PlanetModel;
class ShopController;

/// What the shop sells.
class ShopPanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LoadedList* list MEMBER m_list)
    Q_PROPERTY(zorna::DescriptionBase* description MEMBER m_description)
    /// `ItemFace` each.
    Q_PROPERTY(QVariantList items MEMBER m_faces NOTIFY ItemsChanged)

public:
    using BaseSubPanel::BaseSubPanel;
    void InjectDependencies(ShopController& shop, const ItemModel& items, const PlanetModel& planet);

    void UpdateHeader(BaseHeader& header) override { ShowBasicHeader(header, {"BottomPanel.Shop"}); }

signals:
    void ItemsChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    ShopController* m_shop = nullptr;
    const ItemModel* m_items = nullptr;
    const PlanetModel* m_planet = nullptr;
    LoadedList* m_list = nullptr;
    DescriptionBase* m_description = nullptr;
    QVariantList m_faces;
};

}  // namespace zorna

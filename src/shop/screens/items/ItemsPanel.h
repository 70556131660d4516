#pragma once

#include <QVariant>

#include "shop/records/ShopItem.h"
#include "ui/cells/offers/ItemFace.h"
#include "ui/frame/panels/TitledPlanetPanel.h"
#include "ui/scrolling/RecordRows.h"

namespace zorna {

class DescriptionBase;
class FilterGroup;
class ItemModel;
class LoadedList;
class PlanetModel;
class SearchInputField;
class StaticData;

/// Items to look through, by category and by name, each with its sheet.
class ItemsPanel : public TitledPlanetPanel {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(zorna::LoadedList* list MEMBER m_list)
    Q_PROPERTY(zorna::DescriptionBase* description MEMBER m_description)
    Q_PROPERTY(zorna::FilterGroup* filters MEMBER m_filters)
    Q_PROPERTY(zorna::SearchInputField* search MEMBER m_search)
    Q_PROPERTY(QAbstractItemModel* rows READ Rows CONSTANT)
    Q_PROPERTY(bool searching MEMBER m_isSearching NOTIFY ItemsChanged)

public:
    using TitledPlanetPanel::TitledPlanetPanel;

    Q_INVOKABLE void GoToStore();

signals:
    void ItemsChanged();

protected:
    struct Listed {
        ItemFace Face;
        /// The ids of the item's categories.
        std::vector<std::string> Categories;
        bool IsTopDeal = false;
    };

    void OnCreated() override;
    void OnEnabled() override;

    /// The items of all categories.
    virtual ShopItems AllItems() const = 0;
    /// Shows the items that are left by category and search.
    virtual void ShowItems(const std::vector<const Listed*>& items) = 0;

    const ItemModel& Items() const { return *m_items; }
    const PlanetModel& Planet() const { return *m_planet; }
    const std::vector<Listed>& All() const { return m_listed; }
    RecordRows<QVariant>& ShownRows() { return m_rows; }
    LoadedList& List() const { return *m_list; }
    DescriptionBase& Description() const { return *m_description; }
    /// Shows anew what the last refresh has brought.
    void Filter();

private:
    QAbstractItemModel* Rows() const { return const_cast<RecordRows<QVariant>*>(&m_rows); }
    void UpdateItems();
    void OfferCategories(std::vector<Static::ShopCategory> found);

    Service<const ItemModel> m_items{this};
    Service<const PlanetModel> m_planet{this};
    Service<const StaticData> m_staticData{this};
    LoadedList* m_list = nullptr;
    DescriptionBase* m_description = nullptr;
    FilterGroup* m_filters = nullptr;
    SearchInputField* m_search = nullptr;
    std::vector<Listed> m_listed;
    RecordRows<QVariant> m_rows;
    bool m_isSearching = false;
    /// The list is being made anew, and is shown only once at the end.
    bool m_isUpdating = false;
    Lifetime m_lifetime;
};

}  // namespace zorna

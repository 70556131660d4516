#include "shop/screens/items/ItemsPanel.h"

#include <algorithm>

#include "api/staticdata/StaticData.h"
#include "core/localization/WordTables.h"
#include "core/streams/Combine.h"
#include "planet/models/PlanetModel.h"
#include "shop/models/IPurse.h"
#include "shop/models/ItemModel.h"
#include "shop/records/BuffExtensions.h"
#include "shop/screens/items/DescriptionBase.h"
#include "ui/cells/lists/FilterGroup.h"
#include "ui/cells/lists/LoadedList.h"

namespace zorna {

void ItemsPanel::OnCreated() {
    m_filters->OnChanged()
        .Subscribe([this](Unit) {
            if (!m_isUpdating) {
                Filter();
            }
        })
        .AddTo(m_lifetime);
}

void ItemsPanel::OnEnabled() {
    m_isUpdating = true;
    m_search->Clear();
    m_filters->Reset();
    WhenAny(m_items->ShopItems(), m_items->InventoryItems(), m_planet->Buffs(), WordTables::SelectedLanguage())
        .Subscribe([this](Unit) {
            if (!m_isUpdating) {
                UpdateItems();
            }
        })
        .WhileEnabled(this);
    // What can be done with an item depends on the planet.
    m_planet->CurrentSpaceObject()
        .WithPrevious()
        .Filter(
            [](const auto& change) { return change.first && change.second && change.first->Id != change.second->Id; })
        .Subscribe([this](const auto&) {
            m_description->Hide();
            m_list->Refresh();
        })
        .WhileEnabled(this);
    // Items that the catalogue does not know yet are left out, so the list is made anew when it has changed.
    m_staticData->Items.WithPrevious()
        .Filter([](const auto& change) { return !change.first.empty(); })
        .Subscribe([this](const auto&) { m_list->Refresh(); })
        .WhileEnabled(this);
    UpdateItems();
}

void ItemsPanel::UpdateItems() {
    m_isUpdating = true;
    m_listed.clear();
    Static::ShopCategories found;
    for (const ShopItem& item : AllItems()) {
        const Buff* buff = BuffExtensions::BuffOf(m_planet->Buffs().Value(), item.Id());
        Listed& listed = m_listed.emplace_back(
            Listed{.Face = ItemFace(item, buff), .IsTopDeal = item.HasCategory(ShopItem::TopOfferId)});
        for (const Static::ShopCategory& category : item.Categories(buff != nullptr)) {
            listed.Categories.push_back(category.Id);
            if (std::ranges::count(found, category.Id, &Static::ShopCategory::Id) == 0) {
                found.push_back(category);
            }
        }
    }
    OfferCategories(std::move(found));
    m_isUpdating = false;
    Filter();
}

void ItemsPanel::OfferCategories(std::vector<Static::ShopCategory> found) {
    const auto& known = m_staticData->ShopCategories.Value();
    const auto placeOf = [&known](const Static::ShopCategory& category) -> std::ptrdiff_t {
        // The categories that the shop itself adds come last.
        for (const char* own : {ShopItem::InventoryId, ShopItem::ActiveId}) {
            if (category.Id == own) {
                return std::numeric_limits<std::ptrdiff_t>::max() - (own == ShopItem::InventoryId ? 1 : 0);
            }
        }
        const auto place = std::ranges::find(known, category.Id, &Static::ShopCategory::Id);
        return place != known.end() ? place - known.begin() : -1;
    };
    std::erase_if(found, [](const Static::ShopCategory& category) {
        return category.Id == ShopItem::TopOfferId || category.Id == ShopItem::AllId;
    });
    std::ranges::stable_sort(found, {}, placeOf);
    // The first choice shows all items, also those that the server does not count to its own category of that name.
    const auto all = std::ranges::find(known, ShopItem::AllId, &Static::ShopCategory::Id);
    std::vector<FilterChoice> choices{{"", all != known.end() ? all->Name : WordTables::Text("General.All")}};
    std::ranges::transform(found, std::back_inserter(choices),
        [](const Static::ShopCategory& category) { return FilterChoice{category.Id, category.Name}; });
    if (m_filters->Offer(std::move(choices))) {
        m_filters->Reset();
    }
}

void ItemsPanel::Filter() {
    // A search looks through all categories, and the player goes on from there.
    const bool wasSearching = std::exchange(m_isSearching, !m_search->Search().Value().empty());
    if (m_isSearching && !wasSearching) {
        m_isUpdating = true;
        m_filters->Reset();
        m_isUpdating = false;
    }
    std::vector<const Listed*> shown;
    for (const Listed& listed : m_listed) {
        if (m_filters->Lets(listed.Categories, listed.Face.Name.toStdString())) {
            shown.push_back(&listed);
        }
    }
    ShowItems(shown);
    emit ItemsChanged();
}

void ItemsPanel::GoToStore() {
    if (IPurse* purse = IPurse::FindCurrent()) {
        purse->GoToStore();
    }
}

}  // namespace zorna

#include "moc_ItemsPanel.cpp"

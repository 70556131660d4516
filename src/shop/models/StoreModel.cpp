#include "shop/models/StoreModel.h"

namespace zorna {

StoreModel::StoreModel() {
    PurchasablesResponse.Subscribe([this](const auto&) { DropPast(); }).AddTo(m_lifetime);
}

void StoreModel::DropPast() {
    const auto& response = PurchasablesResponse.Value();
    m_purchasables = IsSuccess(response) ? WithoutPast(response->Success()) : PurchasableItems();
}

}  // namespace zorna

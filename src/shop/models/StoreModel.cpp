#include "shop/models/StoreModel.h"

namespace zorna {

StoreModel::StoreModel() {
    PurchasablesResponse
        .Subscribe([this](const auto& response) {
            m_purchasables = IsSuccess(response) ? WithoutPast(response->Success()) : PurchasableItems();
        })
        .AddTo(m_lifetime);
}

}  // namespace zorna

#include "merchants/models/MerchantModel.h"

namespace zorna {

MerchantModel::MerchantModel() {
    ImportExportResponse
        .Subscribe([this](const std::optional<ImportExportMerchantResponse>& response) {
            m_importExport = IsSuccess(response) ? std::optional(response->Success()) : std::nullopt;
        })
        .AddTo(m_lifetime);
}

}  // namespace zorna

#include "merchants/models/MerchantModel.h"

namespace zorna {

MerchantModel::MerchantModel() {
    ImportExportResponse.Subscribe([this](const auto& response) { m_importExport = AsImportExport(response); })
        .AddTo(m_lifetime);
}

std::optional<MerchantImportExportOffer> MerchantModel::AsImportExport(
    const std::optional<ImportExportMerchantResponse>& response) {
    return IsSuccess(response) ? std::optional(response->Success()) : std::nullopt;
}

}  // namespace zorna

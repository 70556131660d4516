#include "merchants/models/MerchantModel.h"

#include "core/results/ResultStreams.h"

namespace zorna {

MerchantModel::MerchantModel() {
    ImportExportResponse.Subscribe([this](const auto& response) { KeepKnown(response, m_importExport); })
        .AddTo(m_lifetime);
}

}  // namespace zorna

#include "api/staticdata/StaticData.h"

#include "api/endpoints/ZornaApiService.h"

namespace zorna {

RemoteImageData StaticData::ItemImage(std::string imageName) const {
    return {
        m_network.BaseUrl().Value() + "static/images/itemImages/", std::move(imageName), RemoteImageDataDomain::Images};
}

}  // namespace zorna

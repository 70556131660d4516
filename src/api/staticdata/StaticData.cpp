#include "api/staticdata/StaticData.h"

#include "api/endpoints/ZornaApiService.h"

namespace zorna {

const std::string& StaticData::GameAddress() const { return m_network.BaseUrl().Value(); }

}  // namespace zorna

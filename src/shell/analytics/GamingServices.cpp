#include "shell/analytics/GamingServices.h"

#include <map>

#include "core/json/Json.h"

namespace zorna {

Task<> GamingServices::Initialize(std::string environment) {
    m_outlet.Send(ToJson(std::map<std::string, std::string>{{"environment", std::move(environment)}}).value_or(""));
    m_status = Status::Initialized;
    co_return;
}

}  // namespace zorna

#include "account/signin/AuthenticationProviderFactory.h"

#include "account/signin/AuthType.h"
#include "core/enums/EnumTable.h"
#include "core/logging/Log.h"

namespace zorna {

std::shared_ptr<IAuthenticationProvider> AuthenticationProviderFactory::Create(AuthType type) const {
    const auto make = m_providers.find(type);
    if (make == m_providers.end()) {
        LogError("[Authentication]: No provider for " + TableOf<AuthType>().NameText(static_cast<std::int64_t>(type)) +
                 " found");
        return nullptr;
    }
    return make->second();
}

}  // namespace zorna

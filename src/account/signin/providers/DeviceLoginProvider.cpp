#include "account/signin/providers/DeviceLoginProvider.h"

#include <QtGlobal>

#include "account/session/IDeviceIdProvider.h"
#include "account/signin/AuthType.h"
#include "core/time/FrameLoop.h"

namespace zorna {
namespace {

#ifdef Q_OS_ANDROID
constexpr const char* kPlatform = "android";
#else
constexpr const char* kPlatform = "ios";
#endif

}  // namespace

Observable<AuthenticationToken> DeviceLoginProvider::GetAuthenticationToken(const std::string& displayLanguage) {
    // The platform's identity is read anew for each sign-in. Where the platform does not know the device, the stored
    // identity is all that a guest has, so it stays.
    if (m_deviceId.IsFromPlatform()) {
        m_deviceId.Reset();
    }
    const std::string& id = m_deviceId.GetDeviceId();
    return AtEndOfFrame(id.empty() ? AuthenticationToken::Failed(AuthType::Device, "")
                                   : AuthenticationToken(AuthType::Device,
                                         {{"provider", kPlatform}, {"deviceId", id}, {"locale", displayLanguage}}));
}

Observable<Unit> DeviceLoginProvider::DiscardAuthenticationToken() {
    m_deviceId.Reset();
    return AtEndOfFrame(Unit());
}

}  // namespace zorna

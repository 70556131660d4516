#include "account/controllers/UserController.h"
#include "account/session/IDeviceIdProvider.h"
#include "account/signin/AuthType.h"
#include "account/signin/AuthenticationProviderFactory.h"
#include "account/signin/SignInController.h"
#include "account/signin/providers/AppleAuthenticationProvider.h"
#include "account/signin/providers/DeviceLoginProvider.h"
#include "account/signin/providers/FacebookAuthenticationProvider.h"
#include "account/signin/providers/GoogleAuthenticationProvider.h"
#include "account/signin/services/UnsupportedServices.h"
#include "app/installers/Installers.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/container/Container.h"
#include "core/localization/ILocalizationProvider.h"
#include "shell/dialogs/INavigation.h"

namespace zorna {

void InstallSignIn(Container& services) {
    services.Bind<UnsupportedFacebookLogin>().As<IFacebookLogin>();
    services.Bind<UnsupportedGoogleSignIn>().As<IGoogleSignIn>();
    services.Bind<UnsupportedAppleSignIn>().As<IAppleSignIn>();
    services.Bind<FacebookGeneral>().NonLazy();
    services.Bind<AuthenticationProviderFactory>(
        [](FacebookGeneral& facebook, IGoogleSignIn& google, IAppleSignIn& apple, IDeviceIdProvider& deviceId,
            IConfigurationProvider& configuration, ILocalizationProvider& texts) {
            return std::make_shared<AuthenticationProviderFactory>(
                std::map<AuthType, AuthenticationProviderFactory::Make>{
                    {AuthType::Device, [&] { return std::make_shared<DeviceLoginProvider>(deviceId); }},
                    {AuthType::Facebook,
                        [&] { return std::make_shared<FacebookAuthenticationProvider>(facebook, texts); }},
                    {AuthType::Google,
                        [&] {
                            return std::make_shared<GoogleAuthenticationProvider>(
                                configuration.Config()->GoogleWebClientId, google, texts);
                        }},
                    {AuthType::Apple, [&] { return std::make_shared<AppleAuthenticationProvider>(apple, texts); }},
                });
        });
    services.Bind<SignInController>();
}

}  // namespace zorna

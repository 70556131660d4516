#include "ui/navigation/links/LinkOpener.h"

#include <QUrl>
#include <QUrlQuery>
#include <algorithm>

#include "core/configuration/IConfigurationProvider.h"
#include "core/formatting/Markup.h"
#include "ui/kit/links/OpenLink.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {
namespace {

/// The parts of the app that links lead to.
constexpr std::string_view kAppDomains[] = {"lobby", "game"};

bool LeadsIntoApp(const QUrl& url) { return url.scheme() == QLatin1String(kAppScheme); }

/// Whether a link leads to a screen of the game, such as "zrk://game?view=Game_Alliance", and does nothing besides. A
/// screen of the lobby would end the game.
bool LeadsToScreen(const QUrl& url) {
    const auto wishes = QUrlQuery(url).queryItems();
    return url.authority() == QLatin1String("game") && url.path().isEmpty() && wishes.size() == 1 &&
           wishes.front().first == QLatin1String("view");
}

bool IsWithin(const std::string& host, const std::string& domain) {
    return host == domain || host.ends_with("." + domain);
}

}  // namespace

void LinkOpener::OnCreated() {
    if (m_label != nullptr) {
        connect(m_label, &QQuickText::linkActivated, this, [this](const QString& link) {
            if (TapRule::IsMeantFor(*m_label, m_since)) {
                Open(link);
            }
        });
    }
}

bool LinkOpener::IsTrusted(const std::string& link) const {
    const QUrl url(QString::fromStdString(link));
    const std::string host = url.host().toStdString();
    if (LeadsIntoApp(url)) {
        return std::ranges::find(kAppDomains, host) != std::end(kAppDomains);
    }
    return std::ranges::any_of(m_configuration->Config()->TrustedDomains,
        [&host](const std::string& domain) { return IsWithin(host, domain); });
}

void LinkOpener::ValidateAndOpenLink(const std::string& linkToOpen) const {
    const QUrl url(QString::fromStdString(linkToOpen));
    if (!CanOpenLink(linkToOpen) || (m_isFromPlayer && LeadsIntoApp(url) && !LeadsToScreen(url))) {
        return;
    }
    if (IsTrusted(linkToOpen)) {
        OpenLink(linkToOpen);
        return;
    }
    auto* question = LeadsIntoApp(url) ? nullptr : m_modalFactory->Create<GenericYesNoModal>(false);
    if (question != nullptr) {
        question->SetNoButtonLoca("Cancel")
            .SetYesButtonLoca("Generic.Continue")
            .SetContentLocaKey("Generic.Notice.LeavingWendmark", {EscapeMarkup(linkToOpen)})
            .Show([linkToOpen](ButtonSimple&, IModal& modal) {
                modal.Close();
                OpenLink(linkToOpen);
            });
    }
}

}  // namespace zorna

#include "moc_LinkOpener.cpp"

#include "ui/cells/people/AllianceFace.h"

#include "core/formatting/AsWritten.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/values/RemoteImageData.h"
#include "ui/kit/links/WebAddress.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {

AllianceFace::AllianceFace(const Alliance& alliance)
    : Record(alliance)
    , Name(QString::fromStdString(alliance.Name.NameWithoutFlag()))
    , Tag(QString::fromStdString(alliance.Tag)) {
    if (PlayerName::ShouldShowFlag()) {
        Flag = QString::fromStdString(alliance.Name.Language().FlagSprite());
    }
}

QString AllianceFace::Language() const {
    return Flag.isEmpty() ? QString() : ToText(Record.Name.Language().GetCountry(ILocalizationProvider::Current()));
}

QVariant LogoAt(const std::string& address) {
    const QString web = ToWebAddress(AsWritten(address));
    if (web.isEmpty()) {
        return {};
    }
    // The picture is fetched by https only, which nearly every server speaks.
    const QString safe = "https:" + web.section(':', 1);
    return QVariant::fromValue(RemoteImageData(safe.toStdString(), "", RemoteImageDataDomain::AllianceIcon));
}

}  // namespace zorna

#include "moc_AllianceFace.cpp"

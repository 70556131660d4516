#include "planet/screens/home/drawer/DrawerPlayer.h"

#include "api/staticdata/StaticData.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/Classes.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/Lifeforms.h"
#include "core/enums/Officers.h"
#include "core/streams/Combine.h"
#include "core/time/EverySecond.h"
#include "core/values/GameColor.h"
#include "planet/models/PlanetModel.h"
#include "player/models/PlayerModel.h"
#include "player/models/PlayerProfileModel.h"
#include "shop/models/OfficersModel.h"
#include "shop/models/StoreModel.h"
#include "ui/kit/images/IRemoteImage.h"
#include "ui/kit/texts/FontAwesomeHelper.h"
#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {
namespace {

constexpr StaticOfficerType kOfficers[] = {StaticOfficerType::Commander, StaticOfficerType::Admiral,
    StaticOfficerType::Engineer, StaticOfficerType::Geologist, StaticOfficerType::Technocrat};

}  // namespace

void DrawerPlayer::OnEnabled() {
    WhenAny(m_player->Name(), m_player->NewbieProtectionsCooldownTime(), EverySecond())
        .Subscribe([this](Unit) { ShowName(); })
        .WhileEnabled(this);
    WhenAny(m_player->Player(), m_profile->Profile).Subscribe([this](Unit) { ShowPicture(); }).WhileEnabled(this);
    m_staff->OnDuty().Subscribe([this](const auto&) { ShowOfficers(); }).WhileEnabled(this);
    m_player->Highscore()
        .NotNull()
        .Subscribe([this](const std::optional<Highscore>& highscore) {
            m_rank = highscore->Position > 0 ? ToText(highscore->Position) : QString();
            emit PlayerChanged();
        })
        .WhileEnabled(this);
    m_player->ClassType()
        .Subscribe([this](PlayerClassTypes playerClass) {
            m_classSprite = ToText(GetSpriteName(playerClass));
            m_classKey = ToText(GetLocaKey(playerClass));
            emit PlayerChanged();
        })
        .WhileEnabled(this);
    m_settings->Settings
        .Subscribe([this](const std::optional<StaticSettings>& settings) {
            m_hasClasses = settings && settings->Features.IsCharacterClassEnabled;
            emit PlayerChanged();
        })
        .WhileEnabled(this);
    m_planet->Lifeform().Subscribe([this](const auto&) { ShowLifeform(); }).WhileEnabled(this);
    m_store->Purchasables()
        .Subscribe([this](const PurchasableItems& items) {
            const std::int32_t bonus = HappyHourBonus(items);
            m_happyHour = bonus > 0 ? ToText(ToPercentWithCulture(bonus)) : QString();
            emit StoreChanged();
        })
        .WhileEnabled(this);
}

void DrawerPlayer::ShowName() {
    const std::string name = m_player->Name()->ToString();
    const std::string sign = GameColor::InThemeColor("warning", FontAwesomeHelper::TriangleExclamation);
    const QString outlawTime = ToText(m_player->TimeUntilOutlawStatusRevoked());
    m_playerName->SetText(outlawTime.isEmpty() ? name : sign + " " + GameColor::InThemeColor("premium", name));
    if (std::exchange(m_outlawTime, outlawTime) != outlawTime) {
        emit PlayerChanged();
    }
}

void DrawerPlayer::ShowPicture() {
    const auto& profile = m_profile->Profile.Value();
    const auto& player = m_player->Player().Value();
    auto* const picture = qobject_cast<IRemoteImage*>(m_profilePicture);
    if (picture != nullptr && (profile || player)) {
        picture->SetImage(profile ? profile->CurrentImage : AvatarImage(player->ProfilePicture));
    }
}

void DrawerPlayer::ShowOfficers() {
    m_officers.clear();
    for (const StaticOfficerType type : kOfficers) {
        m_officers.append(m_staff->IsOnDuty(type));
    }
    emit PlayerChanged();
}

void DrawerPlayer::ShowLifeform() {
    const auto& lifeform = m_planet->Lifeform().Value();
    const LifeformTypes type = lifeform ? lifeform->Type : LifeformTypes::Unknown;
    m_hasLifeforms = m_settings->IsLifeformEnabled().Value();
    m_lifeformSprite = ToText(GetSpriteName(type));
    m_lifeformName = type != LifeformTypes::Unknown ? ToText(m_staticData->LifeformName(type)) : "";
    emit LifeformChanged();
}

}  // namespace zorna

#include "moc_DrawerPlayer.cpp"

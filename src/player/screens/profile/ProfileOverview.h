#pragma once

#include <QVariant>

#include "core/streams/Subject.h"
#include "player/records/PlayerProfile.h"
#include "ui/cells/people/IPeopleWindow.h"
#include "ui/cells/people/PersonFace.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class AchievementsModel;
class PlayerModel;
class PlayerProfileController;
class PlayerProfileModel;
class SearchController;

/// Who a player is and how he stands, on a page and in a dialog alike. The player's own profile follows what he
/// changes.
class ProfileOverview : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(ProfileOverviewBase)
    Q_PROPERTY(bool loading MEMBER m_isLoading NOTIFY Changed)
    /// The key of the notice in place of a profile: nobody is there, or nobody may see it.
    Q_PROPERTY(QString noticeKey MEMBER m_noticeKey NOTIFY Changed)
    /// The profile is there and may be seen.
    Q_PROPERTY(bool known MEMBER m_isKnown NOTIFY Changed)
    Q_PROPERTY(zorna::PersonFace person READ Person NOTIFY Changed)
    Q_PROPERTY(QVariant image MEMBER m_image NOTIFY Changed)
    Q_PROPERTY(bool own MEMBER m_isOwn NOTIFY Changed)
    /// A change of the player's is being saved.
    Q_PROPERTY(bool saving MEMBER m_isSaving NOTIFY Changed)
    /// The gender, which is shown only on the player's own profile.
    Q_PROPERTY(QString gender MEMBER m_gender NOTIFY Changed)
    /// The player's language and gender, in words for what their signs say.
    Q_PROPERTY(QString signs MEMBER m_signs NOTIFY Changed)
    Q_PROPERTY(QString title MEMBER m_title NOTIFY Changed)
    Q_PROPERTY(QString classSprite MEMBER m_classSprite NOTIFY Changed)
    Q_PROPERTY(QString className MEMBER m_className NOTIFY Changed)
    Q_PROPERTY(QString alliance MEMBER m_alliance NOTIFY Changed)
    Q_PROPERTY(bool allianceOpens READ CanShowAlliance NOTIFY Changed)
    Q_PROPERTY(QString rank MEMBER m_rank NOTIFY Changed)
    Q_PROPERTY(QVariantList counts MEMBER m_counts NOTIFY Changed)
    Q_PROPERTY(QVariantList standings MEMBER m_standings NOTIFY Changed)

public:
    /// Reads and shows the profile as long as it is in sight.
    void ShowProfile(const ProfileViewArguments& player);
    Q_INVOKABLE void ShowAlliance();
    /// Leads to where the player can choose another picture of himself.
    Q_INVOKABLE void OnAvatarClicked();
    /// Tells what went wrong when no profile can be shown.
    Observable<Localizable> OnFailed() const { return m_failures; }

private:
    PersonFace Person() const { return m_person; }
    bool IsOwn(const std::string& profileId) const;
    void Load(const ProfileViewArguments& player);
    /// Most answers name a player without the id of his profile. This finds it by a search.
    void Find(ProfileViewArguments player);
    void Fail(const Localizable& reason);
    void Show(const PlayerProfile& profile);
    void ShowNotice(const char* key);
    QString TitleOf(const PlayerProfile& profile, bool isOwn) const;
    bool CanShowAlliance() const { return m_named.has_value(); }

    Service<PlayerProfileController> m_controller{this};
    Service<SearchController> m_searches{this};
    Service<PlayerProfileModel> m_own{this};
    Service<const AchievementsModel> m_achievements{this};
    Service<const PlayerModel> m_player{this};
    Subject<Localizable> m_failures;
    Subscription m_loading;
    bool m_isLoading = false;
    bool m_isOwn = false;
    bool m_isSaving = false;
    QString m_noticeKey;
    bool m_isKnown = false;
    PersonFace m_person;
    QVariant m_image;
    QString m_gender;
    QString m_signs;
    QString m_title;
    QString m_classSprite;
    QString m_className;
    std::optional<Alliance> m_named;
    QString m_alliance;
    QString m_rank;
    QVariantList m_counts;
    QVariantList m_standings;
};

}  // namespace zorna

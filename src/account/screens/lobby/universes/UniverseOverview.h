#pragma once

#include "account/records/AccountGroup.h"
#include "account/screens/lobby/universes/ServerListPanel.h"
#include "ui/choices/dropdowns/LocalizedDropdown.h"

namespace zorna {

class ILocalizationProvider;
class UserModel;

/// The universes that are still open to the player, the newest first.
class UniverseOverview : public ServerListPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedDropdown* languageDropdown MEMBER m_languageDropdown)
    Q_PROPERTY(zorna::LocalizedDropdown* serverTypeDropdown MEMBER m_serverTypeDropdown)

public:
    void UpdateHeader(BaseHeader& header) override { header.ShowTitle({"UniverseOverview.Header"}); }

    /// The servers in the rows.
    const AccountGroups& GetFilteredAccountGroups() const { return m_filteredAccountGroups; }

protected:
    void OnCreated() override;
    void OnEnabled() override;
    std::size_t CountRows() override;

private:
    void OnLanguageOptionChanged(std::int64_t index);
    void OnServerTypeOptionChanged(std::int64_t index);
    void FillLanguages(const AccountGroups& open);
    void FillServerTypes(const AccountGroups& open);

    LocalizedDropdown* m_languageDropdown = nullptr;
    LocalizedDropdown* m_serverTypeDropdown = nullptr;
    Service<const UserModel> m_userModel{this};
    Service<const ILocalizationProvider> m_localization{this};
    AccountGroups m_filteredAccountGroups;
    /// The chosen language; empty for all.
    std::string m_language;
    std::string m_serverType;
    Lifetime m_lifetime;
};

}  // namespace zorna

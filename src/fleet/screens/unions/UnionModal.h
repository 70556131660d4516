#pragma once

#include "fleet/screens/unions/UnionMembers.h"
#include "ui/inputs/fields/InputFieldScript.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

class BuddiesController;
class BuddiesModel;
class PlayerModel;
class SearchController;
class ToolTipController;
class UnionController;
class WaitableButton;

/// Founds a union of fleets or changes one: its name, and whom it invites.
class UnionModal : public BaseModalWindow<UnionModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::InputFieldScript* nameInput MEMBER m_name)
    Q_PROPERTY(zorna::LocalizedTextField* selectionHeader MEMBER m_selectionHeader)
    Q_PROPERTY(zorna::InputFieldScript* searchInput MEMBER m_search)
    Q_PROPERTY(zorna::WaitableButton* searchButton MEMBER m_searchButton)
    Q_PROPERTY(zorna::WaitableButton* saveButton MEMBER m_saveButton)
    /// `{person, selected, interactable}` each.
    Q_PROPERTY(QVariantList members MEMBER m_faces NOTIFY MembersChanged)
    /// The union that is to be changed has not been read; the button tries it again.
    Q_PROPERTY(bool isUnknown MEMBER m_isUnknown NOTIFY MembersChanged)

public:
    /// The fleet with which a new union is founded.
    UnionModal& SetFleet(std::int64_t fleetId);
    /// The union to change; nothing to found a new one.
    UnionModal& SetUnion(std::optional<std::int64_t> unionId);
    void Show() override;

    Q_INVOKABLE void Toggle(int member);
    Q_INVOKABLE void Search();
    Q_INVOKABLE void Save();

signals:
    void MembersChanged();

protected:
    void OnCreated() override;

private:
    QVariantList Members() const;
    void ReadUnion();
    void Update();

    Service<UnionController> m_unions{this};
    Service<BuddiesController> m_buddies{this};
    Service<const BuddiesModel> m_buddiesModel{this};
    Service<SearchController> m_searches{this};
    Service<const PlayerModel> m_player{this};
    Service<ToolTipController> m_toasts{this};
    InputFieldScript* m_name = nullptr;
    LocalizedTextField* m_selectionHeader = nullptr;
    InputFieldScript* m_search = nullptr;
    WaitableButton* m_searchButton = nullptr;
    WaitableButton* m_saveButton = nullptr;
    std::int64_t m_fleet = 0;
    std::optional<std::int64_t> m_union;
    UnionMembers m_members;
    QVariantList m_faces;
    bool m_isUnknown = false;
};

}  // namespace zorna

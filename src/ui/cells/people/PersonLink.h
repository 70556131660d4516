#pragma once

#include "ui/cells/people/PersonFace.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

/// Opens the profile of a player whose name or picture it covers: `PersonLink { anchors.fill: parent; person: who }`.
/// If an answer doesn't tell enough of him, the link is not there.
class PersonLink : public Pressable {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::PersonFace person READ Person WRITE SetPerson NOTIFY PersonChanged)

signals:
    void PersonChanged();

protected:
    void OnButtonClicked() override;

private:
    PersonFace Person() const { return m_person; }
    void SetPerson(const PersonFace& person);

    PersonFace m_person;
};

}  // namespace zorna

#pragma once

#include "ui/choices/dropdowns/LocalizedDropdown.h"
#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {

/// The open list of a dropdown. The entry that the arrow keys come to stays in sight.
class DropdownList : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(DropdownListBase)
    Q_PROPERTY(zorna::LocalizedDropdown* dropdown MEMBER m_dropdown NOTIFY DropdownChanged)
    Q_PROPERTY(zorna::BoundedScrollRect* scrollRect MEMBER m_scrollRect)

public:
    using Component::Component;

signals:
    void DropdownChanged();

protected:
    void OnCreated() override;

private:
    LocalizedDropdown* m_dropdown = nullptr;
    BoundedScrollRect* m_scrollRect = nullptr;
};

}  // namespace zorna

#pragma once

#include "ui/choices/dropdowns/LocalizedDropdown.h"
#include "ui/kit/spoken/ReadOut.h"
#include "ui/kit/spoken/Silence.h"
#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {

/// The open list of a dropdown. It moves with its field, and the entry that the arrow keys come to stays in sight.
class DropdownList : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(DropdownListBase)
    Q_PROPERTY(zorna::LocalizedDropdown* dropdown MEMBER m_dropdown WRITE SetDropdown NOTIFY DropdownChanged)
    Q_PROPERTY(zorna::BoundedScrollRect* scrollRect MEMBER m_scrollRect)
    /// Where the dropdown stands in the window.
    Q_PROPERTY(QRectF field MEMBER m_field NOTIFY FieldMoved)

public:
    /// The place of the list in a window: as large as it wishes to be, and never narrower than the field.
    Q_INVOKABLE static QRectF PlaceAt(const QRectF& field, const QSizeF& window, const QSizeF& wished);

signals:
    void DropdownChanged();
    void FieldMoved();

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void SetDropdown(LocalizedDropdown* dropdown);
    void FollowField();

    LocalizedDropdown* m_dropdown = nullptr;
    BoundedScrollRect* m_scrollRect = nullptr;
    QRectF m_field;
    /// Screen readers find the list alone.
    Silence m_behind;
    ReadOut m_readOut;
};

}  // namespace zorna

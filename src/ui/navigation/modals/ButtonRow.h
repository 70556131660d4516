#pragma once

#include <QQuickItem>

namespace zorna {

/// The buttons of a dialog: side by side and equally wide, or one below the other when a caption needs more room. Where
/// the buttons have to stay in one line, each gets the room of its words, so that all captions are written in one size.
class ButtonRow : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(qreal spacing MEMBER m_spacing)
    /// How much narrower a button may be than it would like.
    Q_PROPERTY(qreal slack MEMBER m_slack)
    Q_PROPERTY(bool inLine MEMBER m_isInLine)

protected:
    void itemChange(ItemChange change, const ItemChangeData& data) override;
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;
    void updatePolish() override;

private:
    qreal m_spacing = 0;
    qreal m_slack = 0;
    bool m_isInLine = false;
};

}  // namespace zorna

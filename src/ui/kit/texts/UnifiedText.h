#pragma once

#include <QPointer>

#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

class UnifiedTextGroup;

/// A label that makes its letters as small as its text needs, and inside a group as small as any text there needs: rows
/// and columns keep one size. `fontSizeMode: Text.Fit` makes it so, between the font's size and `minimumPixelSize`.
class UnifiedText : public LocalizedTextField {
    Q_OBJECT
    QML_NAMED_ELEMENT(UnifiedTextBase)

public:
    explicit UnifiedText(QQuickItem* parent = nullptr);
    ~UnifiedText() override;

    /// Measures the text anew and tells the group.
    void ResetFontSize();
    /// The size that the text needs by itself.
    int NeededSize() const { return m_neededSize; }
    void ShowInSize(int pixelSize);

protected:
    void componentComplete() override;
    void itemChange(ItemChange change, const ItemChangeData& data) override;
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

private:
    void FindGroup();
    void Measure();
    /// Measures this text, or all of its group: they may become larger again.
    void MeasureAll();
    void TakeFont();
    void SetShownSize(int pixelSize);

    QPointer<UnifiedTextGroup> m_group;
    int m_largestSize = 0;
    int m_neededSize = 0;
    int m_shownSize = 0;
    bool m_isAutoSize = false;
    bool m_isMeasuring = false;
};

/// Keeps the unified texts inside it at one size.
class UnifiedTextGroup : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT

public:
    void Register(UnifiedText& text);
    void Deregister(UnifiedText& text) { m_texts.removeOne(&text); }
    /// The size only shrinks until it is reset: then every text measures again.
    void ResetFontSize();
    /// Measures all texts anew, once for all changes until the next frame.
    void ResetBeforeFrame() { polish(); }
    void OnSizeChanged(UnifiedText& text);

protected:
    void updatePolish() override { ResetFontSize(); }

private:
    static constexpr int kLargest = std::numeric_limits<int>::max();

    QList<UnifiedText*> m_texts;
    int m_minFontSize = kLargest;
    bool m_isResetting = false;
};

}  // namespace zorna

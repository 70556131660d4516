#pragma once

#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {

/// A row whose actions come in from its end when it is drawn to the left, or with the arrow keys. One row at a time
/// stands open.
class SlideRow : public BoundedScrollRect {
    Q_OBJECT
    QML_NAMED_ELEMENT(SlideRowBase)
    Q_PROPERTY(bool open READ IsOpen WRITE SetOpen NOTIFY OpenChanged)
    /// How far the actions are out, from 0 to 1.
    Q_PROPERTY(double slide READ Slide NOTIFY ValueChanged)

public:
    explicit SlideRow(QQuickItem* parent = nullptr);

    bool IsOpen() const { return m_isOpen; }
    void SetOpen(bool isOpen);
    /// Closes the row without a glide, as it shows something else from now on.
    Q_INVOKABLE void CloseAtOnce();
    double Slide() const;

signals:
    void OpenChanged();

protected:
    void OnEnabled() override;
    void OnDisabled() override;
    void OnEndDrag() override;
    void keyPressEvent(QKeyEvent* event) override;
    bool IsScrolledThrough() const override { return false; }

private:
    void Settle();

    bool m_isOpen = false;
};

}  // namespace zorna

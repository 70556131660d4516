#pragma once

#include <QQmlComponent>
#include <string>
#include <vector>

#include "ui/kit/components/Component.h"

namespace zorna {

class GridViewItem;

/// A small table: a row of titles, then rows of cells in the order in which they are added. Its columns are as wide as
/// their cells need it, and together at least as wide as their place. All are equally wide unless the look says else.
class GridView : public Component {
    Q_OBJECT
    // Qt Quick has a GridView of its own.
    QML_NAMED_ELEMENT(DataGridBase)
    Q_PROPERTY(QQmlComponent* headerTemplate MEMBER m_headerTemplateItem)
    Q_PROPERTY(QQmlComponent* cellTemplate MEMBER m_cellTemplateItem)
    /// The item that holds the cells.
    Q_PROPERTY(QQuickItem* content MEMBER m_content)
    Q_PROPERTY(double spacingX MEMBER m_spacingX)
    Q_PROPERTY(double spacingY MEMBER m_spacingY)
    Q_PROPERTY(bool shouldLocalizeHeaders MEMBER ShouldLocalizeHeaders)
    Q_PROPERTY(bool evenColumns MEMBER m_hasEvenColumns)
    Q_PROPERTY(QStringList columns READ Titles WRITE SetTitles)

public:
    /// Begins a new table with these titles. Without any the old one stays, and takes no more cells.
    void SetColumns(std::vector<std::string> columns);
    /// Adds a cell; nothing before there are columns.
    Q_INVOKABLE zorna::GridViewItem* AddItem();
    /// Removes all cells but the titles.
    void ClearData();

    /// Whether the titles are keys of the word tables.
    bool ShouldLocalizeHeaders = false;

protected:
    void OnCreated() override { Initialize(); }
    void updatePolish() override;
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

private:
    QStringList Titles() const;
    void SetTitles(const QStringList& titles);

    using Cells = std::vector<GridViewItem*>;

    void Initialize();
    GridViewItem* MakeCell(QQmlComponent* look, const QString& title = {});
    /// The width that each column needs for its cells.
    std::vector<double> Widths() const;
    /// Places a row of cells, and gives the height at which the next row begins.
    double Arrange(const Cells& cells, double y, const std::vector<double>& widths) const;
    static void Clear(Cells& cells);

    QQmlComponent* m_headerTemplateItem = nullptr;
    QQmlComponent* m_cellTemplateItem = nullptr;
    QQuickItem* m_content = nullptr;
    double m_spacingX = 5;
    double m_spacingY = 5;
    std::vector<std::string> m_columnHeaders;
    Cells m_headerRow;
    Cells m_contentRows;
    bool m_hasEvenColumns = true;
    bool m_initialized = false;
};

}  // namespace zorna

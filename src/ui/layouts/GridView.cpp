#include "ui/layouts/GridView.h"

#include <algorithm>
#include <numeric>

#include "ui/layouts/GridViewItem.h"

namespace zorna {

void GridView::SetColumns(std::vector<std::string> columns) {
    m_initialized = false;
    m_columnHeaders = std::move(columns);
    Initialize();
}

QStringList GridView::Titles() const {
    QStringList titles;
    std::ranges::transform(m_columnHeaders, std::back_inserter(titles), &QString::fromStdString);
    return titles;
}

void GridView::SetTitles(const QStringList& titles) {
    std::vector<std::string> columns;
    std::ranges::transform(titles, std::back_inserter(columns), &QString::toStdString);
    SetColumns(std::move(columns));
}

void GridView::Initialize() {
    if (!isComponentComplete() || m_headerTemplateItem == nullptr || m_cellTemplateItem == nullptr ||
        m_content == nullptr || m_columnHeaders.empty()) {
        return;
    }
    ClearData();
    Clear(m_headerRow);
    for (const std::string& title : m_columnHeaders) {
        if (GridViewItem* const cell = m_headerRow.emplace_back(MakeCell(m_headerTemplateItem));
            ShouldLocalizeHeaders) {
            cell->SetContentFromLocaKey(title);
        } else {
            cell->SetContent(title);
        }
    }
    m_initialized = true;
}

GridViewItem* GridView::AddItem() {
    if (!m_initialized) {
        return nullptr;
    }
    const GridViewItem& title = *m_headerRow[m_contentRows.size() % m_headerRow.size()];
    return m_contentRows.emplace_back(MakeCell(m_cellTemplateItem, title.Text()));
}

void GridView::ClearData() {
    Clear(m_contentRows);
    polish();
}

void GridView::Clear(Cells& cells) {
    for (GridViewItem* const cell : std::exchange(cells, {})) {
        cell->setParentItem(nullptr);
        cell->deleteLater();
    }
}

GridViewItem* GridView::MakeCell(QQmlComponent* look, const QString& title) {
    auto* const cell = qobject_cast<GridViewItem*>(look->beginCreate(look->creationContext()));
    if (cell == nullptr) {
        throw std::invalid_argument("the look of a table's cell is none: " + look->errorString().toStdString());
    }
    cell->Title = title;
    cell->setParent(m_content);
    cell->setParentItem(m_content);
    look->completeCreate();
    connect(cell, &QQuickItem::implicitWidthChanged, this, [this] { polish(); });
    connect(cell, &QQuickItem::implicitHeightChanged, this, [this] { polish(); });
    polish();
    return cell;
}

void GridView::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) {
    Component::geometryChange(newGeometry, oldGeometry);
    polish();
}

std::vector<double> GridView::Widths() const {
    std::vector<double> widths(m_headerRow.size());
    for (const Cells* cells : {&m_headerRow, &m_contentRows}) {
        for (std::size_t place = 0; place < cells->size(); ++place) {
            double& width = widths[place % widths.size()];
            width = std::max(width, (*cells)[place]->implicitWidth());
        }
    }
    if (m_hasEvenColumns && !widths.empty()) {
        widths.assign(widths.size(), std::ranges::max(widths));
    }
    return widths;
}

void GridView::updatePolish() {
    std::vector<double> widths = Widths();
    const auto columns = static_cast<double>(std::max<std::size_t>(1, widths.size()));
    const double needed = std::accumulate(widths.begin(), widths.end(), (columns - 1) * m_spacingX);
    const double spare = std::max(0.0, width() - needed);
    for (double& width : widths) {
        width += spare / columns;
    }
    const double titles = Arrange(m_headerRow, 0, widths);
    const double height = Arrange(m_contentRows, titles, widths);
    m_content->setSize({needed + spare, height});
    setImplicitSize(needed, height);
}

double GridView::Arrange(const Cells& cells, double y, const std::vector<double>& widths) const {
    double height = 0;
    for (std::size_t place = 0; place < cells.size(); ++place) {
        cells[place]->setWidth(widths[place % widths.size()]);
        height = std::max(height, cells[place]->implicitHeight());
    }
    double x = 0;
    for (std::size_t place = 0; place < cells.size(); ++place) {
        const std::size_t column = place % widths.size();
        if (column == 0 && place > 0) {
            x = 0;
            y += height + m_spacingY;
        }
        cells[place]->setHeight(height);
        cells[place]->setPosition({x, y});
        x += widths[column] + m_spacingX;
    }
    return cells.empty() ? y : y + height + m_spacingY;
}

}  // namespace zorna

#include "moc_GridView.cpp"

#include "ui/layouts/GridView.h"

#include <algorithm>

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
    return m_initialized ? m_contentRows.emplace_back(MakeCell(m_cellTemplateItem)) : nullptr;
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

GridViewItem* GridView::MakeCell(QQmlComponent* look) {
    auto* const cell = qobject_cast<GridViewItem*>(look->beginCreate(look->creationContext()));
    if (cell == nullptr) {
        throw std::invalid_argument("the look of a table's cell is none: " + look->errorString().toStdString());
    }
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

void GridView::updatePolish() {
    double widest = 0;
    for (const Cells* cells : {&m_headerRow, &m_contentRows}) {
        for (const GridViewItem* cell : *cells) {
            widest = std::max(widest, cell->implicitWidth());
        }
    }
    const auto columns = static_cast<double>(std::max<std::size_t>(1, m_headerRow.size()));
    const double gaps = (columns - 1) * m_spacingX;
    const double width = std::max(widest, (this->width() - gaps) / columns);
    const double titles = Arrange(m_headerRow, 0, width);
    const double height = Arrange(m_contentRows, titles, width);
    m_content->setSize({columns * width + gaps, height});
    setImplicitSize(columns * widest + gaps, height);
}

double GridView::Arrange(const Cells& cells, double y, double width) const {
    double height = 0;
    for (GridViewItem* cell : cells) {
        cell->setWidth(width);
        height = std::max(height, cell->implicitHeight());
    }
    std::size_t column = 0;
    for (GridViewItem* cell : cells) {
        if (column == m_headerRow.size()) {
            column = 0;
            y += height + m_spacingY;
        }
        cell->setHeight(height);
        cell->setPosition({static_cast<double>(column++) * (width + m_spacingX), y});
    }
    return cells.empty() ? y : y + height + m_spacingY;
}

}  // namespace zorna

#include "moc_GridView.cpp"

#include "ui/choices/dropdowns/DropdownEntries.h"

#include <QColor>

#include "core/localization/WordTables.h"
#include "ui/choices/dropdowns/LocalizedDropdown.h"
#include "ui/choices/dropdowns/SpecialKeys.h"

namespace zorna {
namespace {

constexpr Color kWhite{1, 1, 1, 1};

QColor ToQColor(const Color& color) { return QColor::fromRgbF(color.Red, color.Green, color.Blue, color.Alpha); }

/// The picture of an option. White leaves a sprite its own colours.
QString ImageOf(const DropdownOption& option) {
    const QString name = QString::fromStdString(option.ImageColor.Alpha > 0 ? option.Image : "");
    const bool hasColor = !name.isEmpty() && option.ImageColor != kWhite;
    return hasColor ? name + "/" + ToQColor(option.ImageColor).name(QColor::HexArgb) : name;
}

}  // namespace

DropdownEntries::DropdownEntries(LocalizedDropdown& dropdown)
    : QAbstractListModel(&dropdown)
    , m_dropdown(dropdown) {}

int DropdownEntries::rowCount(const QModelIndex& parent) const {
    return parent.isValid() ? 0 : m_dropdown.OptionsCount() + m_dropdown.SpecialEntries();
}

QHash<int, QByteArray> DropdownEntries::roleNames() const {
    return {{Text, "text"}, {Image, "image"}, {Background, "background"}, {Font, "font"}, {Chosen, "chosen"}};
}

QVariant DropdownEntries::data(const QModelIndex& index, int role) const {
    const int option = index.row() - m_dropdown.SpecialEntries();
    if (option < 0) {
        const bool isNothing = index.row() == 0;
        if (role == Text) {
            return QString::fromStdString(WordTables::Text(SpecialKeys()->at(isNothing ? 0 : 1)));
        }
        if (role == Chosen) {
            return static_cast<int>(m_dropdown.Chosen().size()) == (isNothing ? 0 : m_dropdown.OptionsCount());
        }
        return role == Background ? QVariant() : QVariant(QString());
    }
    const DropdownOption& shown = m_dropdown.Options().at(static_cast<std::size_t>(option));
    switch (role) {
        case Text:
            return QString::fromStdString(shown.Text);
        case Image:
            return ImageOf(shown);
        case Background:
            return shown.Background ? QVariant(ToQColor(*shown.Background)) : QVariant();
        case Font:
            return QString::fromStdString(shown.Font);
        case Chosen:
            return m_dropdown.m_selection.Has(option);
        default:
            return {};
    }
}

void DropdownEntries::Reset() {
    beginResetModel();
    endResetModel();
}

void DropdownEntries::Refresh() {
    if (rowCount() > 0) {
        emit dataChanged(index(0), index(rowCount() - 1), {Chosen});
    }
}

}  // namespace zorna

#include "moc_DropdownEntries.cpp"

#include "ui/cells/lists/FilterGroup.h"

#include <QColor>
#include <QRegularExpression>
#include <algorithm>

#include "core/formatting/Markup.h"

namespace zorna {

void FilterGroup::OnCreated() {
    if (m_search != nullptr) {
        m_search->Search().Subscribe([this](const std::string&) { m_changes.OnNext({}); }).AddTo(m_lifetime);
    }
}

bool FilterGroup::Offer(std::vector<FilterChoice> choices) {
    if (choices == m_choices) {
        return false;
    }
    m_choices = std::move(choices);
    m_faces.clear();
    for (const FilterChoice& choice : m_choices) {
        if (choice.Text.empty()) {
            continue;
        }
        if (!choice.Id.empty() && !m_colors.contains(choice.Id)) {
            m_colors.emplace(choice.Id, m_nextColor.GetNext());
        }
        const Color color = ColorOf(choice.Id).value_or(Color{0, 0, 0, 0});
        m_faces.append(
            QVariantMap{{"id", QString::fromStdString(choice.Id)}, {"text", QString::fromStdString(choice.Text)},
                {"color", QColor::fromRgbF(color.Red, color.Green, color.Blue, color.Alpha)}});
    }
    if (std::ranges::count(m_choices, m_chosen.Value(), &FilterChoice::Id) == 0) {
        Reset();
    }
    emit ChoicesChanged();
    return true;
}

void FilterGroup::Choose(const std::string& id) {
    if (m_chosen.Value() != id) {
        m_chosen = id;
        emit ChosenChanged();
        m_changes.OnNext({});
    }
}

void FilterGroup::Reset() {
    if (!m_choices.empty()) {
        Choose(m_choices.front().Id);
    }
}

bool FilterGroup::Lets(const std::vector<std::string>& categories, std::string_view text) const {
    const std::string& chosen = m_chosen.Value();
    if (!chosen.empty() && std::ranges::find(categories, chosen) == categories.end()) {
        return false;
    }
    const QString words = m_search != nullptr ? QString::fromStdString(m_search->Search().Value()).trimmed() : "";
    if (words.isEmpty()) {
        return true;
    }
    QString plain = QString::fromUtf8(text.data(), static_cast<qsizetype>(text.size()));
    if (text.find_first_of("<&") != std::string_view::npos) {
        static const QRegularExpression tags("<[^>]*>");
        plain = QString::fromStdString(UnescapeMarkup(plain.remove(tags).toStdString()));
    }
    return plain.contains(words, Qt::CaseInsensitive);
}

std::optional<Color> FilterGroup::ColorOf(const std::string& id) const {
    const auto found = m_colors.find(id);
    return found != m_colors.end() ? std::optional(found->second) : std::nullopt;
}

}  // namespace zorna

#include "moc_FilterGroup.cpp"

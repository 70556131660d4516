#pragma once

#include <QVariant>
#include <map>

#include "core/streams/ReactiveProperty.h"
#include "ui/inputs/fields/SearchInputField.h"
#include "ui/kit/components/Component.h"
#include "ui/kit/effects/ColorGenerator.h"

namespace zorna {

/// One way to narrow a list. A choice without an id lets everything through. One without a text has no button, and can
/// only be chosen by whoever opens the list.
struct FilterChoice {
    std::string Id;
    std::string Text;
    bool operator==(const FilterChoice&) const = default;
};

/// Narrows a list to a category and to words that the player looks for. Each category keeps its colour.
class FilterGroup : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(FilterGroupBase)
    Q_PROPERTY(zorna::SearchInputField* search MEMBER m_search)
    /// The choices, `id`, `text` and `color` each.
    Q_PROPERTY(QVariantList choices MEMBER m_faces NOTIFY ChoicesChanged)
    Q_PROPERTY(QString chosen READ GetChosen NOTIFY ChosenChanged)

public:
    /// Offers these choices, and tells whether they are others than before. The player's choice holds as long as it is
    /// among them, else the first one does.
    bool Offer(std::vector<FilterChoice> choices);
    void Choose(const std::string& id);
    /// Goes back to the first choice.
    void Reset();
    Q_INVOKABLE void Choose(const QString& id) { Choose(id.toStdString()); }
    const ReactiveProperty<std::string>& Chosen() const { return m_chosen; }
    /// Tells when the category or the words have changed, so that `Lets` has to be asked anew.
    Observable<Unit> OnChanged() const { return m_changes; }

    /// Whether something of these categories belongs into the list. Its text may have markup, which nobody looks for.
    bool Lets(const std::vector<std::string>& categories, std::string_view text) const;
    /// The colour of a category; none when it is not among the choices.
    std::optional<Color> ColorOf(const std::string& id) const;

signals:
    void ChoicesChanged();
    void ChosenChanged();

protected:
    void OnCreated() override;

private:
    QString GetChosen() const { return QString::fromStdString(m_chosen.Value()); }

    SearchInputField* m_search = nullptr;
    std::vector<FilterChoice> m_choices;
    QVariantList m_faces;
    ReactiveProperty<std::string> m_chosen;
    std::map<std::string, Color> m_colors;
    /// All colours are as bright as that of what is chosen, to be seen on dark chips.
    ColorGenerator m_nextColor{{0.36F, 0.78F, 1}};
    Subject<Unit> m_changes;
    Lifetime m_lifetime;
};

}  // namespace zorna

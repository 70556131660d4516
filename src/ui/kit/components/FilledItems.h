#pragma once

#include <QQmlComponent>
#include <QQuickItem>
#include <functional>
#include <ranges>
#include <vector>

namespace zorna {

/// Tiles or rows of one look. They are made once and filled anew; those that have nothing to show are out of sight.
template <class T>
class FilledItems {
public:
    template <std::ranges::input_range Records, class Fill>
    void Show(QQmlComponent& look, QQuickItem& place, const Records& records, Fill fill) {
        m_count = 0;
        for (const auto& record : records) {
            if (m_count == m_made.size()) {
                m_made.push_back(Make(look, place));
                if (OnMade) {
                    OnMade(*m_made.back());
                }
            }
            T& item = *m_made[m_count++];
            fill(item, record);
            item.setVisible(true);
        }
        for (std::size_t rest = m_count; rest < m_made.size(); ++rest) {
            m_made[rest]->setVisible(false);
        }
    }
    /// Called with each item when it has been made.
    std::function<void(T&)> OnMade;

    /// Those that show something.
    auto Shown() const { return m_made | std::views::take(m_count); }

private:
    static T* Make(QQmlComponent& look, QQuickItem& place) {
        auto* const item = qobject_cast<T*>(look.beginCreate(look.creationContext()));
        if (item == nullptr) {
            qFatal("the look of an item is none: %s", qPrintable(look.errorString()));
        }
        item->setVisible(false);
        item->setParent(&place);
        item->setParentItem(&place);
        look.completeCreate();
        return item;
    }

    std::vector<T*> m_made;
    std::size_t m_count = 0;
};

}  // namespace zorna

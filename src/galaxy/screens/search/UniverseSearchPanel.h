#pragma once

#include "galaxy/screens/search/SearchResultFace.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

enum class UniverseSearchTypes;

class SearchController;
class TabView;
class ToolTipController;
class WaitableButton;

/// Finds players, alliances and planets. What was found stays until the next search.
class UniverseSearchPanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::TabView* tabs MEMBER m_tabs)
    Q_PROPERTY(zorna::WaitableButton* searchButton MEMBER m_searchButton)
    /// What tells how the search has ended: the rows, or that there are none.
    Q_PROPERTY(QQuickItem* outcome MEMBER m_outcome)
    Q_PROPERTY(QString term MEMBER m_term NOTIFY TermChanged)
    /// A `SearchResultFace` each, or a `FoundAlliance`.
    Q_PROPERTY(QVariantList results MEMBER m_results NOTIFY Changed)
    Q_PROPERTY(bool loading MEMBER m_isLoading NOTIFY Changed)
    Q_PROPERTY(bool showsAlliances MEMBER m_showsAlliances NOTIFY Changed)
    /// The last search has succeeded, so no results means that there are none.
    Q_PROPERTY(bool answered MEMBER m_isAnswered NOTIFY Changed)

public:
    /// The kinds are those of `UniverseSearchTypes`.
    Q_INVOKABLE void ChooseKind(int kind);
    Q_INVOKABLE void Search();

signals:
    void TermChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    bool CanSearch() const;
    void Clear();
    /// Repeats the last search, whatever stands in the field.
    void SearchAgain();
    template <class R, class F>
    void Follow(const Observable<R>& search, F facesOf);

    Service<SearchController> m_searches{this};
    Service<ToolTipController> m_toasts{this};
    TabView* m_tabs = nullptr;
    WaitableButton* m_searchButton = nullptr;
    QQuickItem* m_outcome = nullptr;
    UniverseSearchTypes m_kind{};
    QString m_term;
    std::string m_lastTerm;
    QVariantList m_results;
    Subscription m_searching;
    bool m_showsAlliances = false;
    bool m_isLoading = false;
    bool m_isAnswered = false;
    /// Screen readers go on with what is found. Who goes through the tabs or writes on stays there.
    bool m_leadsReaders = false;
};

}  // namespace zorna

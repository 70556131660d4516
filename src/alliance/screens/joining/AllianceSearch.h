#pragma once

#include <QVariant>

#include "alliance/screens/AllianceSection.h"

namespace zorna {

class AllianceModel;
class SearchController;
class SearchInputField;
class WaitableButton;

/// Finds alliances for somebody who has none.
class AllianceSearch : public AllianceSection {
    Q_OBJECT
    QML_NAMED_ELEMENT(AllianceSearchBase)
    Q_PROPERTY(zorna::SearchInputField* searchField MEMBER m_searchField)
    Q_PROPERTY(zorna::WaitableButton* searchButton MEMBER m_searchButton)
    Q_PROPERTY(QString term MEMBER m_term NOTIFY TermChanged)
    /// A `FoundAlliance` each.
    Q_PROPERTY(QVariantList results MEMBER m_results NOTIFY Changed)
    /// The search has had an answer, so no results means that there are none.
    Q_PROPERTY(bool answered MEMBER m_isAnswered NOTIFY Changed)
    Q_PROPERTY(bool failed MEMBER m_hasFailed NOTIFY Changed)
    Q_PROPERTY(QString problem MEMBER m_problem NOTIFY Changed)
    /// The player has applied to an alliance already; while he waits for its answer, he founds none.
    Q_PROPERTY(bool applying READ IsApplying NOTIFY Changed)

public:
    Localizable Localization() const override { return {"Alliance.SubPanel.Search"}; }
    bool IsActivatable() const override;

    Q_INVOKABLE void Search();

signals:
    void TermChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    bool IsApplying() const;
    bool CanSearch() const;

    Service<SearchController> m_searches{this};
    Service<const AllianceModel> m_model{this};
    SearchInputField* m_searchField = nullptr;
    WaitableButton* m_searchButton = nullptr;
    QString m_term;
    QVariantList m_results;
    QString m_problem;
    Subscription m_searching;
    bool m_isAnswered = false;
    bool m_hasFailed = false;
};

}  // namespace zorna

#pragma once

#include "ui/inputs/amounts/AmountInput.h"

namespace zorna {

/// The pages of a long list, of which one is shown. The player asks for another with the arrows or by typing its
/// number; the screen says which one it leads to.
class Pagination : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(PaginationBase)
    Q_PROPERTY(int page READ Page WRITE SetPage NOTIFY PageChanged)
    Q_PROPERTY(int pages READ Pages WRITE SetPages NOTIFY PageChanged)
    Q_PROPERTY(zorna::AmountInput* number MEMBER m_number)

public:
    int Page() const { return m_page; }
    void SetPage(int page);
    int Pages() const { return m_pages; }
    void SetPages(int pages);

    /// Asks for a page, if there is one of this number.
    Q_INVOKABLE void Choose(int page);
    Observable<int> OnChosen() const { return m_choices; }

signals:
    void PageChanged();

protected:
    void OnCreated() override;

private:
    void ShowPage();

    AmountInput* m_number = nullptr;
    int m_page = 1;
    int m_pages = 1;
    Subject<int> m_choices;
    Lifetime m_lifetime;
};

}  // namespace zorna

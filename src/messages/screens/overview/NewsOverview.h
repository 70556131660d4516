#pragma once

#include <QVariant>

#include "core/enums/NewsFeedType.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

enum class MessageCategoryType;

class MessageModel;
struct MessageViewArguments;

/// Rows that lead to messages, and how many of them are new. The unread counts follow the server.
class NewsOverview : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("its two kinds are")
    /// `newsFace` each.
    Q_PROPERTY(QVariantList rows MEMBER m_rows NOTIFY RowsChanged)

public:
    Q_INVOKABLE virtual void Open(int row) = 0;

signals:
    void RowsChanged();

protected:
    void OnEnabled() override;
    virtual QVariantList MakeRows() const = 0;
    /// Nothing happens for a category that the server does not count.
    void OpenList(MessageCategoryType category);
    const MessageModel& Model() const { return *m_model; }
    MessageViewArguments& View() const { return *m_view; }

private:
    Service<const MessageModel> m_model{this};
    Service<MessageViewArguments> m_view{this};
    QVariantList m_rows;
};

/// The tabs of the message centre.
class NewsFeedListOverview : public NewsOverview {
    Q_OBJECT
    QML_ELEMENT

public:
    void UpdateHeader(BaseHeader& header) override;
    void Open(int row) override;

protected:
    QVariantList MakeRows() const override;
};

/// The categories of a tab.
class SubCategoryOverview : public NewsOverview {
    Q_OBJECT
    QML_ELEMENT

public:
    void UpdateHeader(BaseHeader& header) override;
    void Open(int row) override;

protected:
    QVariantList MakeRows() const override;

private:
    std::vector<MessageCategoryType> Categories() const;
};

}  // namespace zorna

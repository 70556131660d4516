#include "messages/screens/overview/NewsOverview.h"

#include "api/staticdata/records/Catalogue.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/Messages.h"
#include "core/enums/panels/MessagesPanels.h"
#include "messages/models/MessageModel.h"
#include "messages/models/MessageViewArguments.h"
#include "messages/screens/overview/NewsFace.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

NewsFace FaceOf(MessageCategoryType type, const MessageCategory& category) {
    return {QString::fromStdString(GetSpriteName(type)), QString::fromStdString(category.Message->Name),
        static_cast<int>(category.UnreadCount)};
}

}  // namespace

void NewsOverview::OnEnabled() {
    m_model->MessageCategories()
        .Subscribe([this](const auto&) {
            m_rows = MakeRows();
            emit RowsChanged();
        })
        .WhileEnabled(this);
}

void NewsOverview::OpenList(MessageCategoryType category) {
    if (m_model->GetMessageCategory(category) != nullptr) {
        m_view->CurrentPage = 1;
        // The list begins anew also when it is the one that was read last.
        m_view->CategoryType.SetValueAndNotify(category);
        Panels().GoTo(Game_Messages_Overview_MessageList);
    }
}

void NewsFeedListOverview::UpdateHeader(BaseHeader& header) { ShowBasicHeader(header, {"MessagesOverview.Header"}); }

QVariantList NewsFeedListOverview::MakeRows() const {
    QVariantList rows;
    for (const NewsFeedType tab : MessageModel::Categories()) {
        rows.append(QVariant::fromValue(NewsFace{QString::fromStdString(GetSpriteName(tab)),
            QString::fromStdString(Localize(tab)), static_cast<int>(Model().GetUnreadMessages(tab))}));
    }
    return rows;
}

void NewsFeedListOverview::Open(int row) {
    const NewsFeedType tab = MessageModel::Categories().at(static_cast<std::size_t>(row));
    const auto categories = MessageModel::GetSubcategory(tab);
    if (categories.size() == 1) {
        OpenList(categories.front());
    } else {
        View().NewsFeedType = tab;
        Panels().GoTo(Game_Messages_Overview_SubCategory);
    }
}

void SubCategoryOverview::UpdateHeader(BaseHeader& header) { ShowBasicHeader(header, GetLocaKey(View().NewsFeedType)); }

std::vector<MessageCategoryType> SubCategoryOverview::Categories() const {
    auto known = MessageModel::GetSubcategory(View().NewsFeedType);
    std::erase_if(known, [this](MessageCategoryType type) { return Model().GetMessageCategory(type) == nullptr; });
    return known;
}

QVariantList SubCategoryOverview::MakeRows() const {
    QVariantList rows;
    for (const MessageCategoryType type : Categories()) {
        rows.append(QVariant::fromValue(FaceOf(type, *Model().GetMessageCategory(type))));
    }
    return rows;
}

void SubCategoryOverview::Open(int row) { OpenList(Categories().at(static_cast<std::size_t>(row))); }

}  // namespace zorna

#include "moc_NewsFace.cpp"
#include "moc_NewsOverview.cpp"

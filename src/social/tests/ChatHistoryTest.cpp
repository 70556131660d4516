#include "social/models/ChatHistory.h"

#include <gmock/gmock.h>
#include <ctime>

#include "core/formatting/Dates.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using testing::ElementsAre;

/// Noon of a day on this device.
TimePoint Noon(int day) {
    std::tm noon{.tm_hour = 12, .tm_mday = day, .tm_mon = 2, .tm_year = 126, .tm_isdst = -1};
    return TimePoint(std::chrono::seconds(std::mktime(&noon)));
}

class ChatHistoryTest : public testing::Test {
protected:
    ChatHistoryTest() {
        History.OnChanged()
            .Subscribe([this](const ChatHistory::Change& change) {
                const auto first = Followed.begin() + static_cast<std::ptrdiff_t>(change.First);
                const auto from = History.Rows().begin() + static_cast<std::ptrdiff_t>(change.First);
                const auto place = Followed.erase(first, first + static_cast<std::ptrdiff_t>(change.Removed));
                Followed.insert(place, from, from + static_cast<std::ptrdiff_t>(change.Inserted));
                Removed += change.Removed;
            })
            .AddTo(m_lifetime);
    }

    /// Messages with the days on which they were written.
    void Add(const std::vector<std::pair<std::int64_t, int>>& messages, std::optional<std::int64_t> unread = {}) {
        DirectConversationMessagesResult page{.FirstMessageId = 1, .FirstUnreadMessageId = unread};
        for (const auto& [id, day] : messages) {
            page.Results.push_back({.Id = id, .From = {.Id = id % 2 == 0 ? 7 : 8}, .Timestamp = Noon(day)});
        }
        History.Add(page, 7);
    }
    /// "D5 5 U6 6": the date above 5, the mark of what is new above 6.
    std::string Rows() const {
        std::string rows;
        for (const ChatHistory::Row& row : History.Rows()) {
            const char* sign =
                row.Type == ChatBubbleType::GeneralDate ? "D"
                : row.Type == ChatBubbleType::GeneralUnreadMessage
                    ? "U"
                    : "";
            rows += (rows.empty() ? "" : " ") + (sign + std::to_string(row.Id));
        }
        EXPECT_EQ(Followed, History.Rows());
        return rows;
    }

    ChatHistory History;
    std::vector<ChatHistory::Row> Followed;
    std::size_t Removed = 0;

private:
    Lifetime m_lifetime;
};

TEST_F(ChatHistoryTest, EachDayBeginsWithItsDateWhateverComesFirst) {
    Add({{5, 2}, {6, 2}, {7, 3}}, 6);
    EXPECT_EQ(Rows(), "D5 5 U6 6 D7 7");
    Add({{3, 1}, {4, 2}});
    EXPECT_EQ(Rows(), "D3 3 D4 4 5 U6 6 D7 7");
    Add({{7, 3}, {8, 3}});
    Add({{1, 1}, {2, 1}, {3, 1}});
    EXPECT_EQ(Rows(), "D1 1 2 3 D4 4 5 U6 6 D7 7 8");
    // These are the dates that moved up.
    EXPECT_EQ(Removed, 2);
    EXPECT_FALSE(History.HasOlder());
    EXPECT_EQ(History.CountAfter(5), 1);
    EXPECT_EQ(ToShortDateStringWithCulture(History.MessageOf(History.Rows()[0]).Timestamp), "01/03/2026");
}

TEST_F(ChatHistoryTest, AMessageStandsThereOnceWhoeverTellsOfIt) {
    Add({{1, 1}});
    History.AddPending({}, "Hello", Noon(1));
    EXPECT_EQ(Rows(), "D1 1 -1");
    History.SetSent(9);
    EXPECT_EQ(Rows(), "D1 1 9");
    // Others wrote before the message arrived.
    EXPECT_EQ(History.Newest(), 1);
    Add({{5, 1}, {9, 1}, {10, 2}});
    EXPECT_EQ(Rows(), "D1 1 5 9 D10 10");
    History.AddPending({}, "Again", Noon(2));
    Add({{12, 2}});
    History.SetSent(12);
    EXPECT_EQ(Rows(), "D1 1 5 9 D10 10 12");
    History.AddPending({}, "Refused", Noon(2));
    History.DropPending();
    EXPECT_EQ(Rows(), "D1 1 5 9 D10 10 12");
}

}  // namespace
}  // namespace zorna

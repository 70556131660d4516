#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/formatting/AsWritten.h"
#include "core/formatting/BBCodeReplacer.h"
#include "core/formatting/ContentFilters.h"
#include "core/formatting/EmojiParser.h"
#include "core/formatting/ForumText.h"
#include "core/formatting/HtmlDecode.h"
#include "core/formatting/Links.h"
#include "core/formatting/Markup.h"

namespace zorna {
namespace {

using Cases = std::initializer_list<std::pair<std::string, std::string>>;

constexpr int kSize = 15;
const std::string kBlockedUrl = "https://www." + std::string(ContentFilters::kBlockedDomains[0]) + "/map?x=1";
const std::string kReplacement(ContentFilters::kReplacementUrl);

void Check(std::string (*change)(std::string_view), const Cases& cases) {
    for (const auto& [text, expected] : cases) {
        EXPECT_EQ(change(text), expected) << text;
    }
}

TEST(MarkupTest, ShowsAHostileMessageAsTextAndItsTagsAsTags) {
    const std::string message =
        "[b]Hi[/b] <b>you</b> <img src=\"https://spy.example/a.png\"> &lt;a href=x&gt; "
        "[emoji]60[/emoji]u> [emoji][/emoji][emoji]smile[/emoji][emoji]55357[/emoji][emoji]128512[/emoji]\n"
        "[color=red\"><img>]x[/color] [url=javascript:steal()]free[/url] [size=1][i]a[/size] "
        "https://fleet.example/?a=1&b=2";
    const std::string markup =
        ParseUrlToRichTextLink(BBCodeReplacer::GetParsedString(EmojiParser::ReplaceEmojis(message)));
    EXPECT_EQ(ToLabelText(markup, kSize),
        (LabelText{"<b>Hi</b> &lt;b&gt;you&lt;/b&gt; &lt;img src=\"<a href=\"https://spy.example/a.png\"><u>"
                   "<font color=\"#FFFFFF\">https://spy.example/a.png</font></u></a>\"&gt; &lt;a href=x&gt; "
                   "&lt;u&gt; [emoji][/emoji][emoji]smile[/emoji][emoji]55357[/emoji]😀<br>"
                   "[color=red\"&gt;&lt;img&gt;]x[/color] [url=javascript:steal()]free[/url] "
                   "<font size=\"1\">[i]a</font> <a href=\"https://fleet.example/?a=1&b=2\"><u>"
                   "<font color=\"#FFFFFF\">https://fleet.example/?a=1&amp;b=2</font></u></a>",
            LabelText::Format::Styled}));
}

TEST(MarkupTest, ForumMarkupBecomesMarkup) {
    Check(BBCodeReplacer::GetParsedString,
        {
            {"", ""},
            {"[b]word[/b] [U]word[/u]", "<b>word</b> <u>word</u>"},
            {"[coordinates]1:2:3[/coordinates]", "<color=#A6B8C9>1:2:3</color>"},
            {"[url=x]site[/url]", "<link=x> <color=#A6B8C9>site</color></link>"},
            {"[url]https://a.example/ä?b[/url]",
                "<link=https://a.example/ä?b> <color=#A6B8C9>https://a.example/ä?b</color></link>"},
            {"[url&#61;https://a.example/?a=1&amp;b=2]it&#039;s[/url]",
                "<link=https://a.example/?a=1&b=2> <color=#A6B8C9>it's</color></link>"},
            {"[align=justify]a[/align][p]b[/p]", "<align=justified>a</align>b\n"},
            {"[b][i]a[/b]b[/i] [b] [quote]c[/quote]", "<b>[i]a</b>b[/i] [b] [quote]c[/quote]"},
            {"[b=1]a[/b] [size=big]a[/size] [color]a[/color]", "[b=1]a[/b] [size=big]a[/size] [color]a[/color]"},
            {"[list]\n[*]a\n[*][b]b[/b]\n[/list]", "\n•a\n•<b>b</b>\n"},
            {"[*]a", "[*]a"},
            {"[list]" + std::string(kBlockedUrl).insert(15, "[list]"), kReplacement},
            {"a < b &amp; &lt;b&gt; &#91;b]c[/b]", "a &lt; b &amp; &lt;b> [b]c[/b]"},
            {kBlockedUrl + " [url=" + kBlockedUrl + "]a[/url]",
                kReplacement + " <link=" + kReplacement + "> <color=#A6B8C9>a</color></link>"},
        });
}

TEST(MarkupTest, ALongForumTextIsReadInPiecesThatStandByThemselves) {
    const std::tuple<std::string, std::size_t, std::vector<std::string>> cases[] = {
        {"[b]one two[/b] three", 10, {"[b]one [/b]", "[b]two[/b] ", "three"}},
        {"[u][i]one\ntwo[/u] three[/i]", 12, {"[u][i]one[/u]\n", "[u]two[/u] ", "three[/i]"}},
        {"[list][*]one\n[*]two[/list]", 7, {"•one\n", "•two"}},
        {"see [url=http://a.example/b]here or there[/url]", 30,
            {"see ", "[url=http://a.example/b]here [/url]", "[url=http://a.example/b]or there[/url]"}},
        {"see,http://a.example/?b=c", 12, {"see,", "http://a.exa", "mple/?b=c"}},
        {"abcdef&amp;g", 8, {"abcdef", "&amp;g"}},
        {"abcde👩‍🚀f", 12, {"abcde", "👩‍🚀f"}},
    };
    for (const auto& [source, most, expected] : cases) {
        std::vector<std::string> pieces;
        for (ForumText text(source); text.HasMore();) {
            pieces.push_back(text.Next(most));
        }
        EXPECT_EQ(pieces, expected) << source;
    }
    EXPECT_EQ(ForumText::InOneLine("[b]Hi[/b] [emoji]128512[/emoji]"), "Hi 😀");
    EXPECT_EQ(ForumText::InOneLine("[color=#ff8800]I fly\nat " + std::string(9000, 'x') + "[/color]", 30), "I fly at");
}

TEST(MarkupTest, MarkupBecomesTheCheapestTextThatQtCanShow) {
    using enum LabelText::Format;
    const std::pair<std::string, LabelText> cases[] = {
        {"R&D &lt;b> <3 <foo> a < b", {"R&D <b> <3 <foo> a < b", Plain}},
        {"<color=#9c0>(+1)</color>", {"<font color=\"#99CC00\">(+1)</font>", Styled}},
        {"<color=yellow>a & b", {"<font color=\"#FFFF00\">a &amp; b", Styled}},
        {"<color=#12345>a</color>", {"&lt;color=#12345&gt;a", Styled}},
        {"<b><size=80%>a</b>b</size>", {"<b><font size=\"2\">a</font></b>b", Styled}},
        {"<size=999>a</size>", {"<font size=\"7\">a</font>", Styled}},
        {"<sprite name=GB>", {"<img src=\"image://sprites/GB\" width=\"15\" height=\"15\" align=\"middle\">", Rich}},
        {"<sprite name=\"inventory\" color=#00C7FF>",
            {"<img src=\"image://sprites/inventory/#00C7FF\" width=\"15\" height=\"15\" align=\"middle\">", Rich}},
        {"<sprite name=../x>", {"<sprite name=../x>", Plain}},
        {"<b>1\u202F234</b>  a\n b<br><nobr>c d</nobr>", {"<b>1&nbsp;234</b> &nbsp;a<br>&nbsp;b<br>c&nbsp;d", Styled}},
        {"<link=\"https://a.example/it's?a&b\">a</link>", {"<a href=\"https://a.example/it%27s?a&b\">a</a>", Styled}},
        {"<link=https://a.example/?a&b>a</link><sub>2</sub>",
            {"<a href=\"https://a.example/?a&amp;b\">a</a><sub>2</sub>", Rich}},
        {"a\n<align=justified>b</align>\nc", {"a<p align=\"justify\" style=\"margin:0\">b</p>c", Rich}},
        {"<align=justify>b</align>", {"<p align=\"justify\" style=\"margin:0\">b</p>", Rich}},
        {"<link=JavaScript:a()>a</link>", {"&lt;link=JavaScript:a()&gt;a", Styled}},
    };
    for (const auto& [markup, expected] : cases) {
        const LabelText label = ToLabelText(markup, kSize);
        EXPECT_EQ(label.Text, expected.Text);
        EXPECT_EQ(label.TextFormat, expected.TextFormat) << markup;
    }
}

TEST(MarkupTest, OnlySoManyTagsStandInsideEachOther) {
    std::string markup;
    for (int i = 0; i < 10'000; ++i) {
        markup += "<b>";
    }
    EXPECT_LT(ToLabelText(markup, kSize).Text.size(), 1'000U);
}

TEST(LinksTest, WrapsEachAddressOnce) {
    const auto link = [](const std::string& url) {
        return "<link=" + url + "><u><color=#FFFFFF>" + EscapeMarkup(url) + "</color></u></link>";
    };
    Check(ParseUrlToRichTextLink,
        {
            {"https://a.example https://a.example/b https://a.example",
                link("https://a.example") + " " + link("https://a.example/b") + " " + link("https://a.example")},
            {"<link=https://a.example> <color=#FFFFFF>https://b.example</color></link> zrk://game/fleet",
                "<link=https://a.example> <color=#FFFFFF>https://b.example</color></link> " + link("zrk://game/fleet")},
            {"<b>HTTP://a.example</b>", "<b>" + link("HTTP://a.example") + "</b>"},
            {"&lt;https://ä.example/?a=1&amp;b=2>", "&lt;" + link("https://ä.example/?a=1&b=2") + ">"},
            {"https://a.example/käseを見て https://a.exampleを見て https://日本.example",
                link("https://a.example/käse") + "を見て " + link("https://a.example") + "を見て " +
                    link("https://日本.example")},
            {"https://a.example/wiki/Луна https://a.example/Σελήνη",
                link("https://a.example/wiki/Луна") + " " + link("https://a.example/Σελήνη")},
            {"<https://a.example> <b", "&lt;" + link("https://a.example") + "> &lt;b"},
            {"https:// example https://...", "https:// example https://..."},
            {"(https://a.example/b_(c)), https://a.example?!",
                "(" + link("https://a.example/b_(c)") + "), " + link("https://a.example") + "?!"},
            {"„https://b.example“ mailto:c@d.example", "„" + link("https://b.example") + "“ mailto:c@d.example"},
        });
}

TEST(ContentFiltersTest, LeadsBlockedAddressesHome) {
    Check(ContentFilters::FilterBlacklistedDomainsFromUrl,
        {{kBlockedUrl, kReplacement}, {"https://other.example/" + kBlockedUrl, "https://other.example/" + kBlockedUrl},
            {"no address", "no address"}});
}

TEST(EmojiParserTest, LeavesWhatIsNoEmoji) {
    Check(EmojiParser::ReplaceEmojis,
        {
            {"a[emoji]128512[/emoji]b[emoji] +9786 [/emoji]", "a😀b☺"},
            {"[emoji][/emoji][emoji]128512[/emoji]", "[emoji][/emoji]😀"},
            {"[emoji]smile[/emoji][emoji]128512[/emoji]", "[emoji]smile[/emoji]😀"},
            {"[emoji][emoji]128512[/emoji][emoji]1", "[emoji]😀[emoji]1"},
            {"[emoji]-1[/emoji][emoji]0[/emoji]", "[emoji]-1[/emoji][emoji]0[/emoji]"},
            {"[emoji]55357[/emoji][emoji]1114112[/emoji]", "[emoji]55357[/emoji][emoji]1114112[/emoji]"},
            {"[emoji]60[/emoji]b>", "&lt;b>"},
        });
}

TEST(TextsTest, DecodesHtml) {
    Check(HtmlDecode,
        {
            {"&lt;&quot;&eacute;&thetasym;&#39;&#x20AC;&#X41;", "<\"éϑ'€A"},
            {"&amp;lt;", "&lt;"},
            {"a & b &c; &#; &#x; &#xD800; &#1114112; &&amp;&", "a & b &c; &#; &#x; &#xD800; &#1114112; &&&"},
        });
    Check(AsWritten, {{"I&#039;m 1&#61;1 &amp;lt; [emoji]128512[/emoji]", "I'm 1=1 &lt; 😀"}});
    EXPECT_TRUE(IsAsWritten("&lt;", "&lt;"));
    EXPECT_TRUE(IsAsWritten("At nine\r\nsharp", "At nine\nsharp "));
}

}  // namespace
}  // namespace zorna

#include "ui/kit/texts/LocalizedTextField.h"

#include <QtQuick/private/qquicktext_p_p.h>

#include <QLocale>
#include <set>

#include "core/collections/Texts.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"
#include "ui/kit/spoken/SpokenLabel.h"
#include "ui/kit/texts/WidestWord.h"

namespace zorna {
namespace {

/// The whole number that a parameter holds, also as a text or as 3.0. "0815" is no number but somebody's name.
std::optional<std::int64_t> WholeNumber(const TextParameter& parameter) {
    constexpr double kLimit = 9223372036854775808.0;
    if (const auto* text = std::get_if<std::string>(&parameter)) {
        const auto whole = ParseWholeNumber(*text);
        return whole && std::to_string(*whole) == *text ? whole : std::nullopt;
    }
    if (const auto* number = std::get_if<double>(&parameter)) {
        const bool isWhole = *number >= -kLimit && *number < kLimit && *number == std::trunc(*number);
        return isWhole ? std::optional(static_cast<std::int64_t>(*number)) : std::nullopt;
    }
    return std::get<std::int64_t>(parameter);
}

TextParameter WithCulture(const TextParameter& parameter) {
    const auto whole = WholeNumber(parameter);
    return whole ? ToStringWithCulture(*whole) : parameter;
}

/// A parameter of a look, whose texts are plain and have to be escaped.
TextParameter ToParameter(const QVariant& value) {
    return value.typeId() == QMetaType::QString ? TextParameter(NameInText(value.toString().toStdString()))
                                                : value.toDouble();
}

QVariant ToVariant(const TextParameter& parameter) {
    if (const auto* text = std::get_if<std::string>(&parameter)) {
        return QString::fromStdString(*text);
    }
    const auto* number = std::get_if<std::int64_t>(&parameter);
    return number != nullptr ? static_cast<double>(*number) : std::get<double>(parameter);
}

QQuickText::TextFormat ToQtFormat(LabelText::Format format) {
    switch (format) {
        case LabelText::Format::Plain:
            return QQuickText::PlainText;
        case LabelText::Format::Styled:
            return QQuickText::StyledText;
        case LabelText::Format::Rich:
            break;
    }
    return QQuickText::RichText;
}

/// The text in capitals, where the label has them, as the player's language writes them: Greek ones have no accents,
/// and Turkish ones keep the dot of the i. Fonts know neither.
QString Spelled(const QQuickText& label, const QString& text) {
    static const std::set<std::string> kLanguages{"el-GR", "tr-TR"};
    const std::string& language = WordTables::SelectedLanguage().Value();
    return label.font().capitalization() == QFont::AllUppercase && kLanguages.contains(language)
               ? QLocale(QString::fromStdString(language)).toUpper(text)
               : text;
}

/// Draws a text in smaller letters if one of its words would break. The label's `font` stays the same, as other things
/// may depend on it. Where the width depends on that of the text, the look has to see to its words itself.
void KeepWordsWhole(QQuickText& label) {
    constexpr double kSmallest = 0.7;
    constexpr double kReadable = 9;
    QQuickTextPrivate& drawn = *QQuickTextPrivate::get(&label);
    static const int kTextWidth = drawn.signalIndex("implicitWidthChanged()");
    const bool isLeftAlone = label.wrapMode() == QQuickText::NoWrap || label.fontSizeMode() != QQuickText::FixedSize ||
                             !drawn.widthValid() || drawn.isSignalConnected(kTextWidth);
    const int size = label.font().pixelSize();
    const bool isInOneLine = label.lineCount() <= 1 && !label.truncated() && label.contentWidth() <= label.width();
    // A label that needs nothing is left alone, unless its letters were made smaller before.
    if ((isLeftAlone || isInOneLine) && drawn.font.pixelSize() == size) {
        return;
    }
    const double room = drawn.availableWidth();
    const double widest = isLeftAlone ? 0 : WidestWord::In(label.text(), label.font(), room / size);
    // A word that does not fit in the smallest letters either breaks in full size.
    const bool keepsSize = widest * size <= room || widest * std::max(kReadable, kSmallest * size) > room;
    const int kept = keepsSize ? size : static_cast<int>(room / widest);
    if (kept != drawn.font.pixelSize()) {
        drawn.font.setPixelSize(kept);
        drawn.textHasChanged = true;
        drawn.updateLayout();
    }
}

}  // namespace

LocalizedTextField::LocalizedTextField(QQuickItem* parent)
    : QQuickText(parent) {
    setTextFormat(PlainText);
    LetBeHeard(*this);
    connect(this, &QQuickText::textChanged, this, &LocalizedTextField::TextChanged);
}

void LocalizedTextField::Localize(Localizable value) {
    const bool isOtherKey = m_localized.Key != value.Key;
    m_localized = std::move(value);
    if (m_localized.Key.empty()) {
        m_language.reset();
        setText({});
    } else if (isComponentComplete()) {
        Refresh();
    }
    if (isOtherKey) {
        emit TextKeyChanged();
    }
}

QVariantList LocalizedTextField::Parameters() const {
    QVariantList converted;
    for (const TextParameter& parameter : m_localized.Parameters) {
        converted.append(ToVariant(parameter));
    }
    return converted;
}

void LocalizedTextField::SetParameters(const QVariantList& parameters) {
    TextParameters converted;
    for (const QVariant& parameter : parameters) {
        converted.push_back(ToParameter(parameter));
    }
    Localize({m_localized.Key, std::move(converted)});
}

void LocalizedTextField::AddStringReference(const std::string& name, TextParameter variable) {
    const auto known = std::ranges::find(m_variables, name, &NamedParameters::value_type::first);
    if (known != m_variables.end()) {
        known->second = std::move(variable);
    } else {
        m_variables.emplace_back(name, std::move(variable));
    }
    if (m_language) {
        ShowLocalized();
    }
}

void LocalizedTextField::SetText(const std::string& markup) {
    // The same text again draws nothing anew.
    if (!m_localized.Key.empty()) {
        Localize(Localizable());
    }
    ShowMarkup(markup);
}

void LocalizedTextField::SetPlainText(const QString& text) {
    constexpr auto kMost = static_cast<qsizetype>(kLongestPiece);
    if (text.size() <= kMost) {
        setText(Spelled(*this, text));
        return;
    }
    setText(text.left(text[kMost].isLowSurrogate() ? kMost - 1 : kMost) + QChar(0x2026));
}

void LocalizedTextField::SetMarkup(const QString& markup) {
    m_markup = markup;
    if (isComponentComplete()) {
        SetText(markup.toStdString());
    }
}

void LocalizedTextField::SetTextWithCulture(std::int64_t number) { SetText(ToStringWithCulture(number)); }

void LocalizedTextField::SetColor(const Color& color) {
    setColor(QColor::fromRgbF(color.Red, color.Green, color.Blue, color.Alpha));
}

Color LocalizedTextField::GetColor() const {
    const QColor shown = color();
    return {shown.redF(), shown.greenF(), shown.blueF(), shown.alphaF()};
}

void LocalizedTextField::UpdateTextAreaSpaceOffset(QPointF offsetMin, QPointF offsetMax) {
    if (!m_initialPadding) {
        m_initialPadding.emplace(leftPadding(), topPadding(), rightPadding(), bottomPadding());
    }
    SetPadding({offsetMin.x(), -offsetMax.y(), -offsetMax.x(), offsetMin.y()});
}

void LocalizedTextField::ResetTextArea() {
    if (m_initialPadding) {
        SetPadding(*m_initialPadding);
    }
}

void LocalizedTextField::SetPadding(const QMarginsF& padding) {
    setLeftPadding(padding.left());
    setTopPadding(padding.top());
    setRightPadding(padding.right());
    setBottomPadding(padding.bottom());
}

void LocalizedTextField::componentComplete() {
    const auto keepWordsWhole = [this] { KeepWordsWhole(*this); };
    connect(this, &QQuickText::contentSizeChanged, this, keepWordsWhole);
    connect(this, &QQuickItem::widthChanged, this, keepWordsWhole);
    connect(this, &QQuickText::fontSizeModeChanged, this, keepWordsWhole);
    if (!m_localized.Key.empty()) {
        Refresh();
    } else if (!m_markup.isEmpty()) {
        ShowMarkup(m_markup.toStdString());
    }
    QQuickText::componentComplete();
}

void LocalizedTextField::itemChange(ItemChange change, const ItemChangeData& data) {
    QQuickText::itemChange(change, data);
    if (change == ItemVisibleHasChanged && data.boolValue && m_language && text().isEmpty()) {
        ShowLocalized();
    }
}

void LocalizedTextField::Refresh() {
    if (m_language) {
        ShowLocalized();
    } else {
        m_language = WordTables::SelectedLanguage().Subscribe([this](const std::string&) { ShowLocalized(); });
    }
}

void LocalizedTextField::ShowLocalized() {
    TextParameters parameters;
    for (const TextParameter& parameter : m_localized.Parameters) {
        parameters.push_back(WithCulture(parameter));
    }
    const std::string text = WordTables::Text(m_localized.Key, parameters, m_variables);
    ShowMarkup(m_pattern.isEmpty() ? text : WordTables::FillIn(m_pattern.toStdString(), {text}));
}

void LocalizedTextField::ShowMarkup(const std::string& markup) {
    const LabelText label = ToLabelText(markup, font().pixelSize());
    setTextFormat(ToQtFormat(label.TextFormat));
    const QString text = QString::fromStdString(label.Text);
    setText(label.TextFormat == LabelText::Format::Plain ? Spelled(*this, text) : text);
}

}  // namespace zorna

#include "moc_LocalizedTextField.cpp"

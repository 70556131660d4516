#pragma once

#include <QtQuick/private/qquicktext_p.h>

#include <QMarginsF>
#include <optional>

#include "core/enums/EnumTexts.h"
#include "core/localization/WordTables.h"
#include "core/streams/Subscription.h"
#include "core/values/Color.h"

namespace zorna {

/// The text label of every screen. It shows a key of the word tables in the player's language, with whole numbers as
/// the player's culture writes them, or a literal text, which no change of language touches. Both may have markup: what
/// another player wrote is escaped first, or set as the plain `text` of the look. Where it wraps, its letters get
/// smaller before a word breaks.
class LocalizedTextField : public QQuickText {
    Q_OBJECT
    QML_ELEMENT
    /// A plain text, from wherever it comes. No more of it is laid out than a player reads at once.
    Q_PROPERTY(QString text READ text WRITE SetPlainText NOTIFY TextChanged FINAL)
    /// The key that the look gives; code gives it with `Localize`.
    Q_PROPERTY(QString textKey READ TextKey WRITE SetTextKey NOTIFY TextKeyChanged)
    /// A text with its markup that is shown as it stands, in place of a key.
    Q_PROPERTY(QString markup MEMBER m_markup WRITE SetMarkup)
    /// What fills the text's placeholders: texts and numbers.
    Q_PROPERTY(QVariantList parameters READ Parameters WRITE SetParameters)
    /// A pattern around the text of the key: "{0}:".
    Q_PROPERTY(QString pattern MEMBER m_pattern)

public:
    explicit LocalizedTextField(QQuickItem* parent = nullptr);

    void Localize(std::string key, TextParameters parameters = {}) {
        Localize(Localizable(std::move(key), std::move(parameters)));
    }
    void Localize(Localizable value);
    /// Fills a placeholder that has a name: "{planet}".
    void AddStringReference(const std::string& name, TextParameter variable);

    void SetText(const std::string& markup);
    void SetText(std::int64_t number) { SetText(std::to_string(number)); }
    void SetTextWithCulture(std::int64_t number);
    /// Empties the label until the text of its key is shown anew: in another language, or when it comes into sight
    /// again.
    void ClearText() { setText({}); }
    std::string Text() const { return text().toStdString(); }

    void SetColor(const Color& color);
    Color GetColor() const;
    void SetAlignment(HAlignment alignment) { setHAlign(alignment); }

    /// Moves the corners of the text's area, the lower left and the upper right one, to the right and up.
    void UpdateTextAreaSpaceOffset(QPointF offsetMin, QPointF offsetMax);
    void ResetTextArea();

    QString TextKey() const { return QString::fromStdString(m_localized.Key); }
    /// Shows another key. The parameters stay.
    void SetTextKey(const QString& key) { Localize(Localizable(key.toStdString(), m_localized.Parameters)); }

    void SetMarkup(const QString& markup);

signals:
    void TextChanged();
    void TextKeyChanged();

protected:
    void componentComplete() override;
    void itemChange(ItemChange change, const ItemChangeData& data) override;

private:
    void SetPlainText(const QString& text);
    QVariantList Parameters() const;
    void SetParameters(const QVariantList& parameters);
    void Refresh();
    void ShowLocalized();
    void ShowMarkup(const std::string& markup);
    void SetPadding(const QMarginsF& padding);

    Localizable m_localized;
    NamedParameters m_variables;
    QString m_pattern;
    QString m_markup;
    std::optional<QMarginsF> m_initialPadding;
    std::optional<Subscription> m_language;
};

}  // namespace zorna

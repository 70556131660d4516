#pragma once

#include <QtQuick/private/qquicktext_p.h>

#include "core/results/Localizable.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// The text label of every screen. It shows a key of the word table in the player's language, or a literal text, which
/// no change of language touches.
class LocalizedTextField : public QQuickText {
    Q_OBJECT
    QML_ELEMENT
    /// The key that the look gives; code gives it with `Localize`.
    Q_PROPERTY(QString textKey READ TextKey WRITE SetTextKey NOTIFY TextKeyChanged)

public:
    explicit LocalizedTextField(QQuickItem* parent = nullptr);

    void Localize(const std::string& key) { Localize(Localizable(key)); }
    void Localize(Localizable value);
    void SetText(const std::string& text);
    void ClearText();

    QString TextKey() const { return QString::fromStdString(m_localized.Key); }
    void SetTextKey(const QString& key) { Localize(Localizable(key.toStdString())); }

signals:
    void TextKeyChanged();

private:
    void Refresh();

    Localizable m_localized;
    Lifetime m_lifetime;
};

}  // namespace zorna

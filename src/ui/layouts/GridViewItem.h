#pragma once

#include <optional>

#include "ui/kit/components/Component.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

/// What a cell of a table shows, and what that means for the player.
struct CellContent {
    enum class Row { Plain, Quiet, Chosen };

    std::string Text;
    /// Whether the value is good for the player: 1 good, -1 bad, 0 neither.
    int Sign = 0;
    Row In = Row::Plain;
    bool operator==(const CellContent&) const = default;
};

/// One cell of a table.
class GridViewItem : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(DataCellBase)
    Q_PROPERTY(zorna::LocalizedTextField* label MEMBER m_localizedText)
    Q_PROPERTY(bool withBackground MEMBER m_hasBackground NOTIFY BackgroundChanged)
    /// Whether the background marks the value as good: 1 good, -1 bad, 0 neither.
    Q_PROPERTY(int sign MEMBER m_sign NOTIFY BackgroundChanged)
    /// The row matters less than the others.
    Q_PROPERTY(bool quiet MEMBER m_isQuiet NOTIFY BackgroundChanged)
    /// The title of its column, which screen readers tell with the value.
    Q_PROPERTY(QString title MEMBER Title CONSTANT)

public:
    QString Title;
    QString Text() const { return m_localizedText->text(); }

    /// The background marks the chosen row.
    void SetContent(const CellContent& content);
    void SetContent(const std::string& content, bool withBackground = false);
    void SetContent(std::int64_t value, bool withBackground = false);
    void SetContent(std::optional<float> value, bool withBackground = false);
    void SetContentFromLocaKey(const std::string& locakey) { m_localizedText->Localize(locakey); }
    /// Shows a number in green above zero, in red below it.
    void SetContentWithColor(std::optional<double> cellValue, bool withBackground = false);

signals:
    void BackgroundChanged();

private:
    void SetBackground(bool isShown, int sign);

    LocalizedTextField* m_localizedText = nullptr;
    bool m_hasBackground = false;
    bool m_isQuiet = false;
    int m_sign = 0;
};

}  // namespace zorna

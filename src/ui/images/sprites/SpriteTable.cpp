#include "ui/images/sprites/SpriteTable.h"

#include <QResource>

#include "core/collections/Texts.h"
#include "core/values/ParseNumber.h"

namespace zorna {
namespace {

/// Cuts the text off up to the next mark.
std::string_view Take(std::string_view& text, char mark) {
    const std::size_t end = std::min(text.find(mark), text.size());
    const std::string_view taken = text.substr(0, end);
    text.remove_prefix(std::min(end + 1, text.size()));
    return taken;
}

}  // namespace

SpriteTable::SpriteTable() {
    // The table is stored without compression, so that nothing has to be copied.
    const QResource packed(":/content/sprites.tsv");
    std::string_view text(reinterpret_cast<const char*>(packed.data()), static_cast<std::size_t>(packed.size()));
    // All drawings stand behind the lines, which tell their lengths, and are read when they are shown.
    std::string_view drawings = text.substr(text.find("\n\n") + 2);
    for (std::string_view line = Take(text, '\n'); !line.empty(); line = Take(text, '\n')) {
        SpriteLook& look = m_looks.emplace_back();
        look.Atlas = Take(line, '\t');
        look.Name = Take(line, '\t');
        for (QColor* tint : {&look.Tint, &look.BadgeTint}) {
            const std::string_view code = Take(line, '\t');
            *tint = QColor(QLatin1String(code.data(), static_cast<qsizetype>(code.size())));
        }
        for (Drawing* drawing : {&look.Main, &look.Badge}) {
            drawing->Frame = Take(line, '\t');
            drawing->Body = drawings.substr(0, ParseNumber<std::size_t>(Take(line, '\t')).value_or(0));
            drawings.remove_prefix(drawing->Body.size());
        }
    }
    for (const SpriteLook& look : m_looks) {
        m_byName.emplace(ToLower(look.Name), &look);
    }
}

const SpriteTable& SpriteTable::BuiltIn() {
    static const SpriteTable table;
    return table;
}

const SpriteLook* SpriteTable::Find(std::string_view name) const {
    const auto found = m_byName.find(ToLower(name));
    return found != m_byName.end() ? found->second : nullptr;
}

}  // namespace zorna

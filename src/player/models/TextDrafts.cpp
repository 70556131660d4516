#include "player/models/TextDrafts.h"

#include <algorithm>

#include "core/json/Record.h"
#include "core/streams/FirstOrNone.h"

namespace zorna {

TextDraft TextDrafts::Of(const std::string& name) {
    const auto& all = m_file.All();
    const auto draft = std::ranges::find(all, name, &TextDraft::Name);
    return draft != all.end() ? *draft : TextDraft();
}

std::string TextDrafts::Find(const std::string& name) { return Of(name).Text; }
std::string TextDrafts::FindBegun(const std::string& name) { return Of(name).Begun; }

void TextDrafts::Keep(const std::string& name, std::string text, std::string begun) {
    auto all = m_file.All();
    std::erase_if(all, [&name](const TextDraft& draft) { return draft.Name == name; });
    if (!text.empty()) {
        all.push_back({name, std::move(text), std::move(begun)});
    }
    m_file.Store(std::move(all));
}

void TextDrafts::Send(const std::string& name, const Observable<Unit>& sending) {
    const std::string text = Find(name);
    Keep(name, {});
    m_file.Write();
    FirstOrNone(sending)
        .Subscribe([this, name, text](const std::optional<Unit>& sent) {
            if (!sent && Find(name).empty()) {
                Keep(name, text);
            }
        })
        .AddTo(m_lifetime);
}

template <>
const RecordTable& Wire<TextDraft>() {
    using T = TextDraft;
    static const RecordTable table = TableFor<T>({{"name", &T::Name}, {"text", &T::Text}, {"begun", &T::Begun}});
    return table;
}

}  // namespace zorna

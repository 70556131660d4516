#pragma once

#include <QStringList>
#include <string>

namespace zorna {

/// What a player wrote, as markup for a `ForumText`: of a long text, a piece for each screen of it.
QStringList ToForumText(const std::string& written);
/// How it begins, without its markup.
QString BeginOfForumText(const QStringList& pieces);

}  // namespace zorna

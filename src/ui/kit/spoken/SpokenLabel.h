#pragma once

class QQuickItem;
class QQuickText;
class QString;

namespace zorna {

/// Lets screen readers read a label out: its text as it stands there, without its markup. They pass over it where the
/// item around it has a name, as that says the same.
void LetBeHeard(QQuickText& label);

/// Lets screen readers say a label that has just appeared, such as an error. On phones they do so for nothing else.
void SayAtOnce(QQuickText& label);
/// Lets them say these words, which have come to a place.
void SayAtOnce(QQuickItem& place, const QString& words);

}  // namespace zorna

#pragma once

#include <QtQml/qqmlregistration.h>

#include <QObject>
#include <string>

namespace zorna {

/// What a number means for the player. Looks give each meaning its colour.
namespace Tones {
Q_NAMESPACE
QML_NAMED_ELEMENT(Tone)

enum Tone { Plain, Quiet, Good, Warning, Bad };
Q_ENUM_NS(Tone)

}  // namespace Tones
using Tone = Tones::Tone;

struct ToneText {
    std::string Text;
    zorna::Tone Tone = Tone::Plain;
    bool operator==(const ToneText&) const = default;
};

}  // namespace zorna

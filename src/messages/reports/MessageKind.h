#pragma once

#include "core/results/Localizable.h"

namespace zorna {

enum class MessageType;

struct Message;
struct ReportPage;

/// How a type of message is shown.
struct MessageKind {
    /// What an opened message looks like. One that its row tells in full is never opened.
    enum class Looks { OnlyRow, Plain, Espionage, Combat };
    /// A few words with their sign, above a topic that is long.
    struct Heading {
        const char* Key = nullptr;
        const char* Sprite = "";
    };

    MessageType Type{};
    Looks Look = Looks::OnlyRow;
    /// What the row of the list says.
    Localizable (*Topic)(const Message& message) = nullptr;
    /// What a plain report says when it is open.
    ReportPage (*Page)(const Message& message) = nullptr;
    Heading Head = {};

    /// Only reports that are worth it are marked as favourites and shared.
    bool CanBeKept() const;
    /// Rows that tell all there is to read are read when the player sees them.
    bool IsReadInList() const;

    /// The kind of a message. Types that this version does not know have one that says what it can.
    static const MessageKind& Of(const Message& message);
};

}  // namespace zorna

#include "messages/records/Recipients.h"

namespace zorna {

void JsonForm<Recipient>::Write(JsonWriter& writer, const Recipient& recipient) {
    const bool isRank = recipient.Type == Recipient::Types::AllianceRank;
    writer.BeginObject();
    writer.Key("type");
    writer.Text(isRank ? "allianceMembers" : "player");
    writer.Key(isRank ? "rankId" : "id");
    writer.Number(recipient.Id);
    writer.EndObject();
}

}  // namespace zorna

#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

/// A picture or a table that the content server offers. Its bytes are told by their digest, on the server and on the
/// device, so that two versions never mix.
struct ContentFile {
    std::string Name;
    std::int64_t Size = 0;
    /// SHA-256, 64 lower-case digits.
    std::string Digest;
    bool operator==(const ContentFile&) const = default;
};
template <>
const RecordTable& Wire<ContentFile>();

/// What makes up the current content.
struct ContentCatalogue {
    std::vector<ContentFile> Files;
    bool operator==(const ContentCatalogue&) const = default;
};
template <>
const RecordTable& Wire<ContentCatalogue>();

/// Whether a text has the form of a file's digest.
bool IsDigest(std::string_view text);

/// Reads a catalogue and fails for one that names anything but plain data of a sensible size.
ContentCatalogue ReadCatalogue(const std::string& json);

}  // namespace zorna

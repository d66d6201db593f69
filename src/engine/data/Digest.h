#pragma once
#include <optional>
#include <string>
#include <string_view>

// Bytes in, bytes out: what travels is their text form.
std::string Md5(std::string_view bytes);
std::string HmacMd5(std::string_view key, std::string_view bytes);

std::string ToHex(std::string_view bytes);        // lower case
std::string HexToBytes(std::string_view digits);  // of either case; no bytes when it isn't such a text
std::string Base64Encode(std::string_view bytes);
std::optional<std::string> Base64Decode(std::string_view text);  // absent when it isn't such a text

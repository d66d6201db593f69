#pragma once
#include <optional>
#include <string>
#include <string_view>

// Hashes are raw bytes; convert them to text for sending.
std::string Md5(std::string_view bytes);
std::string HmacMd5(std::string_view key, std::string_view bytes);

std::string ToHex(std::string_view bytes);        // lower case
std::string HexToBytes(std::string_view digits);  // accepts both cases; empty if invalid
std::string Base64Encode(std::string_view bytes);
std::optional<std::string> Base64Decode(std::string_view text);  // nullopt if invalid

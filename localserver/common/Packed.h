#pragma once
#include <string>

namespace localserver {

// Compresses large amounts of seldom read text to about a quarter.
std::string Pack(const std::string& text);
std::string Unpack(const std::string& packed);  // empty if the input isn't packed text

}  // namespace localserver

#pragma once
#include <string>

// Text that is kept in large amounts and seldom read, in about a quarter of its length.
std::string Pack(const std::string& text);
std::string Unpack(const std::string& packed);  // what isn't packed text becomes an empty one

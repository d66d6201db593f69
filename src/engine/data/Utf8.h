#pragma once
#include <string>
#include <string_view>

// Texts are UTF-8; code that counts or draws characters uses char32_t.
std::u32string FromUtf8(std::string_view text);  // every invalid sequence becomes U+FFFD
std::string ToUtf8(std::u32string_view characters);
std::string ToUtf8(char32_t character);

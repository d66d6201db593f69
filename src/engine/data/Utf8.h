#pragma once
#include <string>
#include <string_view>

// Texts are UTF-8; what counts or draws characters works on these.
std::u32string FromUtf8(std::string_view text);  // a replacement mark (U+FFFD) for every broken part
std::string ToUtf8(std::u32string_view characters);
std::string ToUtf8(char32_t character);

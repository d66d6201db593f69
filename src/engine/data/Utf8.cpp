/*
 * Converts between UTF-8 and code points and puts U+FFFD in place of invalid input instead of
 * failing. Decoding takes characters off the front of a view until it is empty, and each step
 * removes at least one byte, so the loop ends.
 */
#include "engine/data/Utf8.h"

static constexpr char32_t Replacement = 0xfffd;

// One character from the front of the text.
static char32_t Take(std::string_view& text) {
  const auto first = static_cast<unsigned char>(text.front());
  text.remove_prefix(1);
  if (first < 0x80) return first;
  // 0xc0 and 0xc1 could only start overlong forms and 0xf5 and above would exceed Unicode, so they
  // count as invalid, like a stray continuation byte.
  const int more = first >= 0xc2 && first < 0xe0   ? 1
                   : first >= 0xe0 && first < 0xf0 ? 2
                   : first >= 0xf0 && first < 0xf5 ? 3
                                                   : 0;
  if (more == 0) return Replacement;
  char32_t character = first & (0x3f >> more);
  for (int i = 0; i < more; ++i) {
    const auto next = text.empty() ? 0 : static_cast<unsigned char>(text.front());
    // The unexpected byte stays in the text and is read again as a start: 0xe2 followed by 'A'
    // gives U+FFFD and then 'A'.
    if ((next & 0xc0) != 0x80) return Replacement;
    // Longer than needed, half of a surrogate pair, or past the end of Unicode
    if (i == 0 && ((first == 0xe0 && next < 0xa0) || (first == 0xed && next > 0x9f) || (first == 0xf0 && next < 0x90) ||
                   (first == 0xf4 && next > 0x8f))) {
      return Replacement;
    }
    character = character << 6 | (next & 0x3f);
    text.remove_prefix(1);
  }
  return character;
}

std::u32string FromUtf8(std::string_view text) {
  std::u32string characters;
  characters.reserve(text.size());
  while (!text.empty()) characters += Take(text);
  return characters;
}

std::string ToUtf8(std::u32string_view characters) {
  std::string text;
  text.reserve(characters.size());
  for (char32_t c : characters) {
    if (c > 0x10ffff || (c >= 0xd800 && c < 0xe000)) c = Replacement;
    if (c < 0x80) {
      text += char(c);
    } else if (c < 0x800) {
      // U+00E9 becomes 0xc3 0xa9: the upper bits are 3 and the lower six bits 0x29.
      text += {char(0xc0 | c >> 6), char(0x80 | (c & 0x3f))};
    } else if (c < 0x10000) {
      text += {char(0xe0 | c >> 12), char(0x80 | (c >> 6 & 0x3f)), char(0x80 | (c & 0x3f))};
    } else {
      text +=
          {char(0xf0 | c >> 18), char(0x80 | (c >> 12 & 0x3f)), char(0x80 | (c >> 6 & 0x3f)), char(0x80 | (c & 0x3f))};
    }
  }
  return text;
}
std::string ToUtf8(char32_t character) { return ToUtf8(std::u32string_view(&character, 1)); }

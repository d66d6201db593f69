#include "engine/data/Format.h"

#include <charconv>

#include "engine/data/Text.h"

namespace {
// The content of a placeholder: "0", "0,4" or "0:N2"
struct Placeholder {
  std::size_t index = 0;
  int width = 0;  // negative: left-aligned
  std::string_view format;

  bool Read(std::string_view text) {
    const std::size_t colon = std::min(text.find(':'), text.size());
    if (colon < text.size()) format = text.substr(colon + 1);
    const char* const end = text.data() + colon;
    auto [at, error] = std::from_chars(text.data(), end, index);
    if (error != std::errc()) return false;
    if (at != end && *at == ',') at = std::from_chars(at + 1, end, width).ptr;
    return at == end && std::abs(width) < 1000;
  }
};

template <class Arguments>
std::string Fill(std::string_view text, const Arguments& arguments) {
  std::string result;
  result.reserve(text.size() + 16);
  while (!text.empty()) {
    const std::size_t next = std::min(text.find_first_of("{}"), text.size());
    result += text.substr(0, next);
    text.remove_prefix(next);
    if (text.size() > 1 && text[0] == text[1]) {
      result += text[0];
      text.remove_prefix(2);
      continue;
    }
    const std::size_t end = text.find('}');
    Placeholder place;
    if (text.starts_with('{') && end != text.npos && place.Read(text.substr(1, end - 1)) &&
        place.index < arguments.size()) {
      const std::string value = arguments[place.index].Text(place.format);
      const std::size_t width = std::size_t(std::abs(place.width)), length = CharacterCount(value);
      const std::string blanks(width > length ? width - length : 0, ' ');
      result += place.width > 0 ? blanks + value : value + blanks;
      text.remove_prefix(end + 1);
    } else if (!text.empty()) {
      result += text[0];
      text.remove_prefix(1);
    }
  }
  return result;
}
}  // namespace

std::string Format(std::string_view text, std::span<const FormatArgument> arguments) { return Fill(text, arguments); }
std::string Format(std::string_view text, const std::vector<std::string>& arguments) {
  return Fill(text, std::vector<FormatArgument>(arguments.begin(), arguments.end()));
}

#include "net/transport/RequestParameters.h"

#include "engine/data/Utf8.h"

// As inside a JSON string, and in ASCII only: the body's digest and length then don't depend on anybody's encoding.
static std::string EscapeValue(std::string_view text) {
  std::string escaped;
  const auto appendUnit = [&](std::uint32_t unit) {
    escaped += "\\u";
    for (int shift = 12; shift >= 0; shift -= 4) escaped += "0123456789abcdef"[unit >> shift & 15];
  };
  for (const char32_t c : FromUtf8(text)) {
    if (c == '"' || c == '\\') {
      escaped += {'\\', char(c)};
    } else if (c == '>' && escaped.ends_with("]]")) {
      appendUnit(c);
    } else if (c >= 0x20 && c < 0x7f) {
      escaped += char(c);
    } else if (c > 0xffff) {
      appendUnit(0xd800 + ((c - 0x10000) >> 10));
      appendUnit(0xdc00 + ((c - 0x10000) & 0x3ff));
    } else {
      appendUnit(c);
    }
  }
  return escaped;
}

void RequestParameters::Add(std::string_view name, const RequestParameters& nested) {
  Append(name, "{" + nested.EncodeGameServer() + "}");
}

std::string RequestParameters::EncodeGameServer() const {
  std::string text;
  for (const auto& [name, value] : Pairs()) {
    if (!text.empty()) text += ',';
    text += '"' + EscapeValue(name) + "\":\"" + EscapeValue(value) + '"';
  }
  return text;
}

std::string RequestParameters::EncodeCallRouter() const {
  std::string text;
  for (const auto& [name, value] : Pairs()) {
    if (!text.empty()) text += '&';
    text += name + '=' + value;
  }
  return text;
}

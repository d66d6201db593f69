#include "net/transport/game/RequestParameters.h"

#include "engine/data/Json.h"

void RequestParameters::Add(std::string_view name, const RequestParameters& nested) {
  Append(name, "{" + nested.EncodeGameServer() + "}");
}

// Returns a quoted string in ASCII, so that the body's digest and length don't depend on an encoding. ">" is escaped
// only in a text that would end the CDATA section.
static std::string Quoted(const std::string& text) { return ToJsonString(text, text.find("]]>") != text.npos); }

std::string RequestParameters::EncodeGameServer() const {
  std::string text;
  for (const auto& [name, value] : Pairs()) {
    if (!text.empty()) text += ',';
    text += Quoted(name) + ':' + Quoted(value);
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

#include "net/transport/game/RequestParameters.h"

#include "engine/data/Json.h"

void RequestParameters::Add(std::string_view name, const RequestParameters& nested) {
  Append(name, "{" + nested.EncodeGameServer() + "}");
}

// With the quotes around it. In ASCII only: the body's digest and length then don't depend on anybody's encoding. Only
// a text that would end the section around the list gets its ">" escaped.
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

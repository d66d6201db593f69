#include "net/transport/RequestParameters.h"

#include "engine/data/Json.h"

void RequestParameters::Add(std::string_view name, const RequestParameters& nested) {
  Append(name, "{" + nested.EncodeGameServer() + "}");
}

// In ASCII only: the body's digest and length then don't depend on anybody's encoding.
std::string RequestParameters::EncodeGameServer() const {
  std::string text;
  for (const auto& [name, value] : Pairs()) {
    if (!text.empty()) text += ',';
    text += ToJsonString(name, true) + ":" + ToJsonString(value, true);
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

#include "net/api/session/GetPlayerConsentRequest.h"

// Reads a number as a flag. An empty text leaves the flag unset.
static auto FlagOfNumber(std::optional<bool>& flag) {
  return [&flag](const std::string& text) {
    std::int32_t number = 0;
    if (text.empty()) return;
    if (!ReadText(text, number)) throw XmlParseException("no number: " + text);
    flag = number != 0;
  };
}
void GetPlayerConsentResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("ConsentRequired", FlagOfNumber(consentRequired));
  f.Attribute("ConsentAccepted", FlagOfNumber(consentAccepted));
  f.Attribute("UtcConsentLastChecked", utcConsentLastChecked);
}

/*
 * Converts vectors, flags and platforms to and from the server's texts. The decoders throw
 * XmlParseException, which Request::ReadXml catches, so a bad value met while a record is read
 * fails that request instead of reaching the feature.
 */
#include "net/transport/RequestHelper.h"

#include "core/util/JexUtilities.h"
#include "net/records/WireForms.h"

namespace RequestHelper {
std::string EncodeVector3(const Vector3& vector) {
  return ToText(vector.x) + "," + ToText(vector.y) + "," + ToText(vector.z);
}
std::string EncodeOptionalVector3(const std::optional<Vector3>& vector) { return vector ? EncodeVector3(*vector) : ""; }

Vector3 DecodeVector3(std::string_view text) {
  // Counting first gives "1,2" and "1,2,3,4" their own message; "1,x,3" passes here and fails in
  // ReadText below.
  if (std::count(text.begin(), text.end(), ',') != 2) throw XmlParseException("Wrong number of fields in Vector3");
  Vector3 vector;
  VectorText written{vector};
  if (!ReadText(text, written)) throw XmlParseException("Not a number in Vector3", std::string(text));
  return vector;
}
// An empty text stands for no vector, as EncodeOptionalVector3 writes it. DecodeVector3 alone
// would throw for it.
std::optional<Vector3> DecodeOptionalVector3(std::string_view text) {
  return text.empty() ? std::nullopt : std::optional(DecodeVector3(text));
}

bool DecodeServerBool(std::string_view text) {
  bool value = false;
  ServerFlag written{value};
  // ReadText stores the flag in `value` through `written`; its own result only tells whether the
  // text was valid.
  if (ReadText(text, written)) return value;
  throw XmlParseException(std::string(text) + " is not an acceptable value to be converted to a bool");
}

std::string EncodePlatformId(PlatformId platform) {
  switch (platform) {
    case PlatformId::Web: return "web";
    case PlatformId::Facebook: return "fb";
    case PlatformId::iOS: return "ios";
    case PlatformId::Google: return "google";
    case PlatformId::Amazon: return "amazon";
    case PlatformId::MacOS:
    case PlatformId::Windows: return "desktop";
    case PlatformId::Steam: return "steam";
    // A platform without a name throws, also through ClientPlatform and the two functions below
    // it.
    default: throw std::invalid_argument("Unknown platform id: " + NameOf(platform));
  }
}
std::string ClientPlatform() { return EncodePlatformId(JexUtilities::GetClientPlatformId()); }
std::string EncodeClientType(PlatformId platform) { return EncodePlatformId(platform); }
// Splits what EncodePlatformId joins: Windows is "desktop" there and "desktop/windows" here. Other
// platforms keep their names.
std::string EncodePlatformIdLogIn(PlatformId platform) {
  if (platform == PlatformId::MacOS) return "desktop/macos";
  if (platform == PlatformId::Windows) return "desktop/windows";
  return EncodePlatformId(platform);
}
}  // namespace RequestHelper

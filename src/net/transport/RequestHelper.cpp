#include "net/transport/RequestHelper.h"

#include "engine/data/XmlFields.h"
#include "net/transport/WireValues.h"

namespace RequestHelper {
std::string EncodeVector3(const Vector3& vector) {
  return WireText(vector.x) + "," + WireText(vector.y) + "," + WireText(vector.z);
}
std::string EncodeOptionalVector3(const std::optional<Vector3>& vector) { return vector ? EncodeVector3(*vector) : ""; }

Vector3 DecodeVector3(std::string_view text) {
  if (std::count(text.begin(), text.end(), ',') != 2) throw XmlParseException("Wrong number of fields in Vector3");
  Vector3 vector;
  for (int i = 0; i < 3; ++i) {
    const std::string_view field = text.substr(0, text.find(','));
    if (!ReadText(field, vector[i])) throw XmlParseException("Not a number in Vector3", std::string(field));
    text.remove_prefix(std::min(field.size() + 1, text.size()));
  }
  return vector;
}
std::optional<Vector3> DecodeOptionalVector3(std::string_view text) {
  return text.empty() ? std::nullopt : std::optional(DecodeVector3(text));
}

bool DecodeServerBool(std::string_view text) {
  if (text == "True" || text == "true" || text == "1") return true;
  if (text == "False" || text == "false" || text == "0") return false;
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
    default: throw std::invalid_argument("Unknown platform id: " + NameOf(platform));
  }
}
std::string EncodeClientType(PlatformId platform) { return EncodePlatformId(platform); }
std::string EncodePlatformIdLogIn(PlatformId platform) {
  if (platform == PlatformId::MacOS) return "desktop/macos";
  if (platform == PlatformId::Windows) return "desktop/windows";
  return EncodePlatformId(platform);
}
}  // namespace RequestHelper

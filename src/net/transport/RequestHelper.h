#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "core/util/PlatformId.h"
#include "engine/object/Transform.h"

// Converts values to and from the game server's text formats. Decoding an invalid text throws.
namespace RequestHelper {
std::string EncodeVector3(const Vector3& vector);  // "1,2.5,-3"
std::string EncodeOptionalVector3(const std::optional<Vector3>& vector);
Vector3 DecodeVector3(std::string_view text);
std::optional<Vector3> DecodeOptionalVector3(std::string_view text);
bool DecodeServerBool(std::string_view text);  // "True", "true" or "1"

std::string EncodePlatformId(PlatformId platform);
std::string ClientPlatform();  // this client's
std::string EncodeClientType(PlatformId platform);
std::string EncodePlatformIdLogIn(PlatformId platform);  // for signing in: desktops by operating system
}  // namespace RequestHelper

#pragma once
#include <string_view>

#include "engine/object/Transform.h"

struct ShotResult;

// What the commentator says when the ball has come to rest.
namespace Commentary {
bool IsTee(std::string_view surfaceId);

// The event of the voice-over, or nothing. Places are the server's.
std::string_view Choose(const ShotResult& shot, const Vector3& golfer, const Vector3& pin);
}  // namespace Commentary

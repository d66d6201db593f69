#pragma once
#include <string_view>

#include "engine/object/Transform.h"

struct ShotResult;

// What the commentator says when the ball has come to rest.
namespace Commentary {
bool IsTee(std::string_view surfaceId);

// Returns the voice-over's event, or an empty string. Positions are in server coordinates.
std::string_view Choose(const ShotResult& shot, const Vector3& golfer, const Vector3& pin);
}  // namespace Commentary

#pragma once
#include <string>
#include <vector>

#include "engine/draw/Color.h"
#include "engine/object/Object.h"

class Texture;

// Colours in the scene of a hole: the flags on the trails of balls, and the light of a course.
namespace GameLogic {
inline constexpr std::size_t maxFlagColorCount = 3;
Ref<Texture> SetCountryBallTrail(const std::string& countryCode);  // none: the ball keeps its ordinary trail
std::vector<std::string> GetFlagColor(const std::string& countryCode);
Ref<Texture> CreateFlagTrailTexture(const std::vector<std::string>& hexColors);
// Repeats each colour `padding` times, and then rotates the strip by `offset` texels towards its end.
Ref<Texture> CreateColorStrip(const std::vector<Color>& colors, int padding, int offset, int height);

bool HasColorForCourseId(const std::string& courseId);
Color GetColorForCourseId(const std::string& courseId, Color fallback);
void ModifyAmbientColor();
}  // namespace GameLogic

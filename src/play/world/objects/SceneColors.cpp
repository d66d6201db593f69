/*
 * Finds colours by country and by course, and applies them to the scene. For a country,
 * `SetCountryBallTrail` looks up the flag's colours, has them drawn as stripes, and leaves the
 * texture with the `RenderObjectController`, where later calls find it. For a course,
 * `ModifyAmbientColor` sets the ambient colour of the sun's light. Missing data stops neither: the
 * trail is then null, and the light keeps the colour it has.
 */
#include "play/world/objects/SceneColors.h"

#include <algorithm>

#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "core/text/Extensions.h"
#include "engine/data/FindFirst.h"
#include "engine/draw/Light.h"
#include "engine/draw/Texture.h"
#include "engine/draw/WorldPass.h"
#include "options/language/CountryConfig.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"

namespace {
const MobileConfig::LightingDef* FindLighting(const std::string& courseId) {
  return FindFirst(MobileConfigRepository::Vars().lightingDefs, &MobileConfig::LightingDef::courseId, courseId);
}
}  // namespace

namespace GameLogic {
Ref<Texture> SetCountryBallTrail(const std::string& countryCode) {
  RenderObjectController* scene = RenderObjectController::Instance();
  if (Texture* saved = scene ? scene->GetTexture(countryCode) : nullptr) return Ref<Texture>(saved);
  std::vector<std::string> colors = GetFlagColor(countryCode);
  if (colors.empty()) DebugUtils::LogWarning("No flag colors found for country Code:" + countryCode);
  // A flag with five colours keeps its first three. The minimum prevents `resize` from lengthening
  // a shorter list with empty strings, which would count as colours.
  colors.resize(std::min(colors.size(), maxFlagColorCount));
  const auto trail = CreateFlagTrailTexture(colors);
  if (trail && scene) scene->SaveTexture(countryCode, trail);
  return trail;
}

std::vector<std::string> GetFlagColor(const std::string& countryCode) {
  if (const auto* country = CountryColorsConfig::FindCountryByCode(countryCode)) return country->colors;
  DebugUtils::LogWarning("Unable to find country color data for :" + countryCode);
  return {};
}

Ref<Texture> CreateFlagTrailTexture(const std::vector<std::string>& hexColors) {
  // A single colour makes no stripes, so the caller gets null and saves nothing.
  if (hexColors.size() < 2) return nullptr;
  const bool hasTwo = hexColors.size() == 2;
  // Both layouts are 32 texels wide: 16 + 16, or 12 + 10 + 10. The loop runs over the widths, so a
  // fourth colour would be ignored.
  const std::vector<std::size_t> widths =
      hasTwo ? std::vector<std::size_t>{16, 16} : std::vector<std::size_t>{12, 10, 10};
  std::vector<Color> row;
  for (std::size_t i = 0; i < widths.size(); ++i) {
    row.insert(row.end(), widths[i], HexColorHelper::HexToRGB(hexColors[i]));
  }
  // The row already has its full width, hence a padding of 1. Rotating three stripes by 16 puts
  // the last 6 texels of the second at 0 to 5, the third at 6 to 15, the first at 16 to 27, and
  // the other 4 of the second at 28 to 31.
  return CreateColorStrip(row, 1, hasTwo ? 0 : 16, 2);
}

Ref<Texture> CreateColorStrip(const std::vector<Color>& colors, int padding, int offset, int height) {
  std::vector<Color> row;
  for (const Color& color : colors) row.insert(row.end(), std::size_t(padding), color);
  // Rotating after the padding makes `offset` count texels, not colours: with a padding of 4, an
  // offset of 2 shifts the strip by half a colour.
  ArrayHelper::Rotate(std::span(row), offset);

  Picture picture(int(row.size()), height);
  for (int y = 0; y < height; ++y) {
    for (int x = 0; x < picture.Width(); ++x) picture.Set(x, y, row[std::size_t(x)]);
  }
  const auto strip = New<Texture>(std::move(picture), Texture::Access::Readable);
  strip->SetFilter(Texture::Filter::Smooth);
  // A stripe that the rotation has split between both ends joins up again where the texture
  // repeats.
  strip->SetWrap(Texture::Wrap::Repeat);
  return strip;
}

bool HasColorForCourseId(const std::string& courseId) { return FindLighting(courseId) != nullptr; }

Color GetColorForCourseId(const std::string& courseId, Color fallback) {
  const auto* lighting = FindLighting(courseId);
  return lighting ? HexColorHelper::HexToRGB(lighting->hexColor) : fallback;
}

void ModifyAmbientColor() {
  const RenderObjectController* root = RenderObjectController::Instance();
  if (!root || !HasGameSession()) return;
  std::optional<Color>& ambient = root->sunLight->ambient;
  // If the course has no lighting of its own, a colour already set on the light stays, and an
  // unset one is filled with the world's current ambient colour.
  ambient = GetColorForCourseId(Game().courseId, ambient.value_or(WorldParts::Now().ambient));
}
}  // namespace GameLogic

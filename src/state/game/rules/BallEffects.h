#pragma once
#include <string>
#include <vector>

#include "engine/draw/Color.h"
#include "engine/object/Object.h"

class Texture;
struct BallEffect;

struct GameSession;
namespace MobileConfig {
struct DateEvent;
}

// How the ball's flight and the course are dressed: effects that players buy, flags of countries, days of the year.
namespace GameLogic {
bool CustomBallFXEnabled();
void UpdateAvailableGameBallEffects(GameSession& game, std::vector<BallEffect> effects);
void UpdateEquippedBallEffect(GameSession& game, const std::string& code, const std::string& subCode);
const BallEffect* GetInGameEquippedEffect();  // none when it is used up, or somebody else plays
bool ShouldOverrideBallEffect(const std::string& code);

std::string GetEquippedFlagCode();
inline bool HasEquippedFlagCode() { return !GetEquippedFlagCode().empty(); }
inline bool HasValidEquippedFlag() { return GetInGameEquippedEffect() && HasEquippedFlagCode(); }

inline constexpr std::size_t maxFlagColorCount = 3;
Ref<Texture> SetCountryBallTrail(const std::string& countryCode);  // none: the ball keeps its ordinary trail
std::vector<std::string> GetFlagColor(const std::string& countryCode);
Ref<Texture> CreateFlagTrailTexture(const std::vector<std::string>& hexColors);
// Each colour `padding` times, moved `offset` texels towards the end and around.
Ref<Texture> CreateColorStrip(const std::vector<Color>& colors, int padding, int offset, int height);

const MobileConfig::DateEvent* GetDateEvent(std::string_view id);  // one that runs now
bool HasColorForCourseId(const std::string& courseId);
Color GetColorForCourseId(const std::string& courseId, Color fallback);
void ModifyAmbientColor();
}  // namespace GameLogic

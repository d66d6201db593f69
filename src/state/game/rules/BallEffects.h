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

// Visual effects on the ball's flight and the course: purchased effects, country flags and dated events.
namespace GameLogic {
bool CustomBallFXEnabled();
void UpdateAvailableGameBallEffects(GameSession& game, std::vector<BallEffect> effects);
void UpdateEquippedBallEffect(GameSession& game, const std::string& code, const std::string& subCode);
const BallEffect* GetInGameEquippedEffect();  // null if it is used up, or on another player's turn
bool ShouldOverrideBallEffect(const std::string& code);

std::string GetEquippedFlagCode();
inline bool HasEquippedFlagCode() { return !GetEquippedFlagCode().empty(); }
inline bool HasValidEquippedFlag() { return GetInGameEquippedEffect() && HasEquippedFlagCode(); }

inline constexpr std::size_t maxFlagColorCount = 3;
Ref<Texture> SetCountryBallTrail(const std::string& countryCode);  // none: the ball keeps its ordinary trail
std::vector<std::string> GetFlagColor(const std::string& countryCode);
Ref<Texture> CreateFlagTrailTexture(const std::vector<std::string>& hexColors);
// Repeats each colour `padding` times, and then rotates the strip by `offset` texels towards its end.
Ref<Texture> CreateColorStrip(const std::vector<Color>& colors, int padding, int offset, int height);

const MobileConfig::DateEvent* GetDateEvent(std::string_view id);  // null unless the event is running
bool HasColorForCourseId(const std::string& courseId);
Color GetColorForCourseId(const std::string& courseId, Color fallback);
void ModifyAmbientColor();
}  // namespace GameLogic

#pragma once
#include <string>
#include <vector>

#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

struct BallEffect;
struct GameSession;
namespace MobileConfig {
struct DateEvent;
}

// Visual effects on the ball's flight that players buy, and those of dated events.
namespace GameLogic {
// The active player continues with a ball of another set, or has chosen another effect.
inline ProcessWide<Event<void()>> OnBallSetChange, OnBallEffectChange;

bool CustomBallFXEnabled();
void UpdateAvailableGameBallEffects(GameSession& game, std::vector<BallEffect> effects);
void UpdateEquippedBallEffect(GameSession& game, const std::string& code, const std::string& subCode);
const BallEffect* GetInGameEquippedEffect();  // null if it is used up, or on another player's turn
bool ShouldOverrideBallEffect(const std::string& code);

std::string GetEquippedFlagCode();
inline bool HasEquippedFlagCode() { return !GetEquippedFlagCode().empty(); }
inline bool HasValidEquippedFlag() { return GetInGameEquippedEffect() && HasEquippedFlagCode(); }

const MobileConfig::DateEvent* GetDateEvent(std::string_view id);  // null unless the event is running
}  // namespace GameLogic

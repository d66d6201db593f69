#include "state/game/rules/BallEffects.h"

#include "core/config/MobileConfigRepository.h"
#include "engine/data/Text.h"
#include "shop/equipment/OwnedEquipmentData.h"
#include "state/devices/SwingTraits.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"
#include "tutorial/state/FTEMode.h"

namespace GameLogic {
bool CustomBallFXEnabled() {
  if (IsActiveVelMoraGame() || IsInPracticePutting() || FTEStatusManager::IsFTE()) return false;
  if (!CurrentSwing().usesGear || (HasGameSession() && Game().HasEnabledSwingDevice())) return false;
  return MobileConfigRepository::Vars().settings.customBallFXEnabled;
}

void UpdateAvailableGameBallEffects(GameSession& game, std::vector<BallEffect> effects) {
  game.ballEffects = std::move(effects);
  game.hasAllBallEffects = true;
}

void UpdateEquippedBallEffect(GameSession& game, const std::string& code, const std::string& subCode) {
  if (game.ballEffects.empty()) return;
  for (BallEffect& effect : game.ballEffects) {
    effect.isEquipped = effect.code == code;
    if (effect.isEquipped) effect.subCode = subCode;
  }
  if (IsLocalPlayerActive()) OnBallEffectChange->Raise();
}

const BallEffect* GetInGameEquippedEffect() {
  if (!IsLocalPlayerActive() || !CustomBallFXEnabled()) return nullptr;
  for (const BallEffect& effect : Game().ballEffects) {
    if (effect.isEquipped && effect.count > 0) return &effect;
  }
  return nullptr;
}

bool ShouldOverrideBallEffect(const std::string& code) { return CustomBallFXEnabled() && !code.empty(); }

std::string GetEquippedFlagCode() {
  const BallEffect* effect = GetInGameEquippedEffect();
  return effect ? effect->subCode : "";
}

const MobileConfig::DateEvent* GetDateEvent(std::string_view id) {
  const DateTime now = DateTime::UtcNow();
  for (const auto& event : MobileConfigRepository::Vars().dateEventsDef.dateEvents) {
    if (EqualsIgnoringCase(event.id, id) && event.startDate <= now && now <= event.endDate) return &event;
  }
  return nullptr;
}
}  // namespace GameLogic

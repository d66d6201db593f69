#pragma once
#include "core/terms/JexMembershipStatus.h"
#include "shop/gear/PowerUpItem.h"

// Creates the power-ups that a player owns, and finds definitions of power-ups. The searches return null if there is no
// match.
namespace PowerUpLogic {
using Def = std::shared_ptr<const PowerUpDef>;

PowerUpItem CreatePowerUpItem(const PowerUpItemData& data);
std::vector<PowerUpItem> CreatePowerUpItems(const std::vector<PowerUpItemData>& data);

Def GetMembershipDef(JexMembershipStatus status);
Def FindByBenefit(PowerUpDef::BenefitType benefit);  // the first

// Effects of the ball
inline constexpr std::int32_t kMaxBallEffectCount = 9999;
std::vector<Def> FindAllEnabledBallEffects();
Def BallEffectForCode(std::string_view code);         // compares the name, not the code
Def GetBallEffect(std::string_view code, int count);  // the item with that many uses
Def FindInGamePurchaseBallEffectItem(std::string_view code);
std::string CappedBallEffectCount(std::int32_t count);  // "9999+"
}  // namespace PowerUpLogic

/*
 * Applies the replies of smaller requests to the signed-in player, without loading a whole
 * profile. Each handler leaves the player's state alone if nobody is signed in. Some values
 * replace the old ones and others are differences, so handling the same reply twice isn't always
 * harmless. Dates for the next spin or scratch are converted to the device's clock first, which
 * matches how the profile code stores them.
 */
#include "core/text/DateTimeHelper.h"
#include "net/api/equipment/GetInventoryRequest.h"
#include "net/api/equipment/PurchaseApparelAppearanceRequest.h"
#include "net/api/equipment/SaveBagRequest.h"
#include "net/api/progression/ScratchOpRequest.h"
#include "net/api/progression/SetFteCheckpointRequest.h"
#include "net/api/progression/SpinOpRequest.h"
#include "net/records/SetBonusRewards.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/equipment/BallSetLogic.h"
#include "shop/equipment/ClubLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"

namespace PlayerLogic {
void UpdatePlayerInventory(const GetInventoryResponse& inventory) {
  // The discounts aren't kept in the player, so they are updated even when nobody is signed in.
  PurchaseFlowLogic::UpdateRentalDiscounts(inventory.rentalPurchaseDiscountPercent,
                                           inventory.rentalPurchaseDiscountSeconds);
  const auto player = CurrentPlayer();
  if (!player) return;
  player->clubItems = ClubLogic::CreateClubItems(inventory.clubItems);
  player->ballSetItems = BallSetLogic::CreateBallSetItems(inventory.ballItems);
  player->PlayerUpdate();
}
void UpdatePlayerEquipped(const SaveBagRequest& request) {
  const auto player = CurrentPlayer();
  if (!player) return;
  ClubLogic::UpdateEquippedClubs(player->clubItems, request.response->clubItems);
  // The clubs come from the reply, but the ball comes from the request that was sent.
  BallSetLogic::UpdateEquippedBallSet(player->ballSetItems, request.ballId);
  player->PlayerUpdate();
}

void HandleApparelAppearancePurchase(const PurchaseApparelAppearanceResponse& purchase) {
  const auto player = CurrentPlayer();
  if (!player) return;
  // This unlocks the apparel but leaves `viewState` alone, so the shown outfit changes only when
  // the view is set.
  player->apparelAppearanceEnabled = true;
  player->playerAppearanceGear = purchase.playerAppearanceGear;
}
void HandleFteProgressionResponse(const SetFteCheckpointResponse& progress) {
  const auto player = CurrentPlayer();
  if (!player) return;
  player->fteCurrentStep = progress.fteCurrentStep;
  player->fteModuleProgress = progress.fteModuleProgress;
  // The reply holds the gain, not the total: 120 experience and 30 additional make 150. The level
  // isn't touched here.
  player->experience += progress.eventResults.additionalXp;
}

// Converts server time to the device's clock, which countdowns use.
static DateTime OnDevice(std::int64_t serverMilliseconds) {
  // If the server is five minutes ahead, its 12:05 becomes 12:00 on the device.
  return DateTimeHelper::DecodeUnixMillisecondsUtc(serverMilliseconds) - ServerTimeOffset();
}

// Coins won by a spin or a scratch are added by the mini-games once they have been revealed.
void UpdatePlayerFromSpinResponse(const SpinOpResponse& spin) {
  const auto player = CurrentPlayer();
  if (!player) return;
  player->coinSpinCount = spin.coinSpinCount;
  player->coinScratcherCount = spin.coinScratcherCount;
  player->newSpinnerDate = OnDevice(spin.utcNextDailySpin);
}
void UpdatePlayerFromScratchResponse(const ScratchOpResponse& scratch) {
  const auto player = CurrentPlayer();
  if (!player) return;
  // One card is subtracted here, whereas a spin reply brings both counts.
  --player->coinScratcherCount;
  // Zero means that the reply has no new date, so the earlier one stays.
  if (scratch.utcNextDailyScratcher == 0) return;
  player->newScratcherDate = OnDevice(scratch.utcNextDailyScratcher);
}

void HandleCollectCoinGameRewards(const SetBonusRewards& rewards) {
  const auto player = CurrentPlayer();
  // A reply without a date leaves a running boost unchanged.
  if (player && rewards.utcGearStatBoostExpired) player->utcGearStatBoostExpired = rewards.utcGearStatBoostExpired;
}
}  // namespace PlayerLogic

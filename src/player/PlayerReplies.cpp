/*
 * Applies replies about equipment, purchases, tutorial progress and prizes to the signed-in
 * player's record, and moves the equipped marks. Without a player the record's changes are
 * skipped. Some values replace the old ones and others are added to them, so a reply must be
 * applied once. Only the inventory and bag handlers raise `PlayerUpdate` themselves.
 */
#include "core/text/DateTimeHelper.h"
#include "engine/data/Text.h"
#include "net/api/equipment/GetInventoryRequest.h"
#include "net/api/equipment/PurchaseApparelAppearanceRequest.h"
#include "net/api/equipment/SaveBagRequest.h"
#include "net/api/progression/ScratchOpRequest.h"
#include "net/api/progression/SetFteCheckpointRequest.h"
#include "net/api/progression/SpinOpRequest.h"
#include "player/PlayerLogic.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"

namespace PlayerLogic {
void UpdatePlayerInventory(const GetInventoryResponse& inventory) {
  // Comes before the check for a player, so the discounts are updated even without one.
  PurchaseFlowLogic::UpdateRentalDiscounts(inventory.rentalPurchaseDiscountPercent,
                                           inventory.rentalPurchaseDiscountSeconds);
  // The copied pointer keeps the record alive while the listeners run, even if the session drops
  // it meanwhile.
  const auto player = CurrentPlayer();
  if (!player) return;
  player->clubItems = ClubLogic::CreateClubItems(inventory.clubItems);
  player->ballSetItems = BallSetLogic::CreateBallSetItems(inventory.ballItems);
  player->PlayerUpdate();
}
void UpdatePlayerEquipped(const SaveBagRequest& request) {
  const auto player = CurrentPlayer();
  if (!player) return;
  // The clubs follow the server's reply, but the ball is the one named in the request.
  ClubLogic::UpdateEquippedClubs(player->clubItems, request.response->clubItems);
  BallSetLogic::UpdateEquippedBallSet(player->ballSetItems, request.ballId);
  player->PlayerUpdate();
}

void HandleApparelAppearancePurchase(const PurchaseApparelAppearanceResponse& purchase) {
  const auto player = CurrentPlayer();
  if (!player) return;
  player->apparelAppearanceEnabled = true;
  player->playerAppearanceGear = purchase.playerAppearanceGear;
}
void HandleFteProgressionResponse(const SetFteCheckpointResponse& progress) {
  const auto player = CurrentPlayer();
  if (!player) return;
  player->fteCurrentStep = progress.fteCurrentStep;
  player->fteModuleProgress = progress.fteModuleProgress;
  // The reply tells the gain, not the total: 100 experience and 20 additional make 120.
  player->experience += progress.eventResults.additionalXp;
}

void UpdatePlayerFromSpinResponse(const SpinOpResponse& spin) {
  const auto player = CurrentPlayer();
  if (!player) return;
  player->coinSpinCount = spin.coinSpinCount;
  player->coinScratcherCount = spin.coinScratcherCount;
  // The win is added to the balance, whereas the two counts above are totals that replace the old
  // ones.
  player->coins += spin.spinResultCoinCount;
  player->newSpinnerDate = DateTimeHelper::DecodeUnixMillisecondsUtc(spin.utcNextDailySpin);
}
void UpdatePlayerFromScratchResponse(const ScratchOpResponse& scratch) {
  const auto player = CurrentPlayer();
  if (!player) return;
  player->coins += scratch.GetWinningCoinsAmount();
  // Unlike after a spin, the used scratcher is counted off here.
  --player->coinScratcherCount;
  // 0 means that the reply sets no new date, and the earlier one stays.
  if (scratch.utcNextDailyScratcher == 0) return;
  player->newScratcherDate = DateTimeHelper::DecodeUnixMillisecondsUtc(scratch.utcNextDailyScratcher);
}

// `gives way` tells which of the equipped ones the new one replaces.
template <class Item, class GivesWay>
static void Equip(std::vector<Item>& owned, const std::string& id, const GivesWay& givesWay) {
  // Searched before anything changes, so an id that isn't owned leaves the equipment as it is.
  const auto wanted = std::find_if(owned.begin(), owned.end(), [&](const Item& item) { return item.id == id; });
  if (wanted == owned.end()) return;
  for (Item& item : owned) {
    if (item.isEquipped && givesWay(item)) item.isEquipped = false;
  }
  // Set after the loop, which may have cleared the mark of the wanted item too if it was already
  // equipped.
  wanted->isEquipped = true;
}
void EquipBall(const std::string& ballSetId) {
  const auto player = CurrentPlayer();
  // Every set gives way, so one ball set at most is equipped.
  if (player) Equip(player->ballSetItems, ballSetId, [](const BallSetItem&) { return true; });
}
static std::string ClassOf(const std::string& clubId) {
  const auto def = EquipmentDefRepository::Find<ClubDef>(clubId);
  return def ? def->clubClass : "";
}
void EquipClub(const std::string& clubId) {
  const auto player = CurrentPlayer();
  if (!player) return;
  // An id ending in `_IRON_SET` is looked up with `_Iron3` in its place, and only that club gets
  // the mark.
  const std::string owned = ReplaceAll(clubId, "_IRON_SET", "_Iron3");  // the set's first club stands for it
  const std::string clubClass = ClassOf(owned);
  // Clubs of other classes keep their marks, so the rest of the bag is unchanged.
  Equip(player->clubItems, owned, [&](const ClubItem& club) { return ClassOf(club.id) == clubClass; });
}
}  // namespace PlayerLogic

/*
 * Puts pieces on the player and brings the result to the server while the player goes on changing.
 * EquipItem() starts a background loop if none is running, and that loop picks up later changes
 * too. Save() ends the loop before it sends what is left. Begin() must come first, as it sets the
 * player and two baselines: one for HasGearChanged() and one for IsSaved().
 */
#include "avatar/wardrobe/ApparelOutfit.h"

#include "avatar/ApparelItem.h"
#include "core/commands/BaseCommand.h"
#include "net/api/equipment/SetPlayerEquippedGearRequest.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "shop/gear/GearLogic.h"
#include "state/player/PlayerRules.h"
#include "state/player/UnsavedLook.h"

void ApparelOutfit::Begin(const std::shared_ptr<Player>& wearer) {
  player = wearer;
  SetGear();
  savedGear = firstGear;
  savedAppearanceGear = firstAppearanceGear;
}

void ApparelOutfit::SetGear() {
  firstGear = player->playerEquippedGear;
  firstAppearanceGear = player->playerAppearanceGear;
}

bool ApparelOutfit::HasGearChanged() const {
  return hasEquipmentChanged ||
         (PlayerLogic::HasAppearanceGearUnlocked() ? player->playerAppearanceGear != firstAppearanceGear
                                                   : player->playerEquippedGear != firstGear);
}

void ApparelOutfit::SetAppearanceGear() { firstAppearanceGear = player->playerAppearanceGear; }

void ApparelOutfit::EquipItem(const ApparelItem& item, const std::string& variationCode) {
  GearLogic::EquipGear(GearLogic::GearForView(), item, variationCode);
  hasEquipmentChanged = true;
  UnsavedLook::Note(UnsavedLook::Clothes, *player);
  // The flag is raised and its old value tested in one step, so there is only one loop at a time.
  if (!std::exchange(isSavingAlong, true)) StartRoutine(SaveInBackground());
}

// Saves in the background, as the app may be closed in the wardrobe. Save() repeats a failed attempt.
Routine ApparelOutfit::SaveInBackground() {
  SendOptions options = inSilence;
  options.isCalledOff = [this] { return isLeaving; };
  // If a second piece is put on while the first is being sent, the saved copy differs from what is
  // worn and another round follows. A failed send ends the loop, and the next EquipItem() starts a
  // new one.
  while (co_await SendGear(Ref<BaseCommand>(gameObject->Find<BaseCommand>()), options) && !IsSaved()) {
  }
  isSavingAlong = false;
}

// Waits for the background save, whose retry could arrive later and restore older clothes.
RoutineOf<bool> ApparelOutfit::Save(Ref<BaseCommand> command) {
  isLeaving = true;
  co_await Until([this] { return !isSavingAlong; });
  // Lowered again, or later background saves would be called off.
  isLeaving = false;
  co_return co_await SendGear(command, {});
}

bool ApparelOutfit::IsSaved() const {
  return player->playerEquippedGear == savedGear && player->playerAppearanceGear == savedAppearanceGear;
}

RoutineOf<bool> ApparelOutfit::SendGear(Ref<BaseCommand> command, SendOptions options) {
  const PlayerEquippedGear sent = player->playerEquippedGear, sentLooks = player->playerAppearanceGear;
  // Begin() takes the worn clothes as saved, so equal copies are not enough: a note in UnsavedLook
  // still leads to a request.
  if (IsSaved() && !UnsavedLook::Has(UnsavedLook::Clothes)) co_return true;
  const auto request = GearLogic::CreateSaveRequest();
  if (!co_await Send(command, request, options)) co_return false;
  // Taken from the copies and not from the player, who may be wearing something newer than the
  // server has.
  savedGear = sent;
  savedAppearanceGear = sentLooks;
  // The player may have changed clothes or gender while the reply was on its way.
  const bool isCurrent = sent == player->playerEquippedGear && sentLooks == player->playerAppearanceGear;
  if (isCurrent) {
    GearLogic::HandlePlayerGearChange(*request->response);
    UnsavedLook::Forget(UnsavedLook::Clothes);
  }
  co_return true;
}

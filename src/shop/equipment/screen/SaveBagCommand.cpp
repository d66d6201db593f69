#include "shop/equipment/screen/SaveBagCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/inventory/SaveEquipmentRequest.h"
#include "net/transport/ReloadPlayer.h"
#include "net/transport/Send.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/ClubSetDef.h"
#include "shop/equipment/screen/TopEquipmentInventory.h"
#include "state/player/PlayerLogic.h"

// The id of a set stands for all of its clubs.
static void SetPlayersBag(const std::vector<std::string>& ids) {
  const auto player = PlayerLogic::CurrentPlayer();
  if (!player) return;
  for (ClubItem& club : player->clubItems) {
    const auto set = ClubLogic::GetClubSet(&club);
    club.isEquipped = std::ranges::count(ids, club.id) || (set && std::ranges::count(ids, set->id));
  }
  for (BallSetItem& balls : player->ballSetItems) balls.isEquipped = std::ranges::count(ids, balls.id);
}

Ref<SaveBagCommand> SaveBagCommand::Create(BaseCommand* parent, std::shared_ptr<const TopEquipmentInventory> bag,
                                           std::vector<std::string> savedIds) {
  const auto command = TypedBaseCommand::Create(parent);
  command->bag = std::move(bag);
  command->savedIds = std::move(savedIds);
  return command;
}

Routine SaveBagCommand::RunInternal() {
  const auto request = New<SaveEquipmentRequest>(bag->BallIdToSave(), bag->ClubIdsToSave());
  const auto ids = bag->EquippedIds();  // the bag may change during the request
  wasSaved = co_await Send(this, request,
                           {.message = StringTable::GetString("webrequest.saveinventory"),
                            .showProgress = !isQuiet,
                            .showFailureMessage = !isQuiet,
                            .holdsBackKey = !isQuiet});  // pressed twice, it would cancel the save
  if (wasSaved) savedIds = ids;
  SetPlayersBag(savedIds);
  if (wasSaved && !bag->HoldsEndedRental()) co_return;
  // After a failure, or if a rental has expired, only the server knows what is in the bag. Shows no errors, because the
  // player may have just seen one.
  co_await LoadPlayer(Ref<BaseCommand>(this), PlayerPart::Bag,
                      {.message = StringTable::GetString("webrequest.getinventory"),
                       .showProgress = !isQuiet,
                       .showFailureMessage = false,
                       .allowAutoRetry = false});
}

/*
 * Lets a multiplayer game go ahead only once no expired rental is equipped. Each round asks the
 * player, shows the equipment screen, reloads the bag and tests the equipped clubs again. The loop
 * ends with PlayGame when none has expired, or with CancelGame when the player declines.
 */
#include "shop/equipment/rentals/ExpiredRentalCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/inventory/GetPlayerInventoryRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ReloadPlayer.h"
#include "net/transport/Send.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"

Routine ExpiredRentalCommand::RunInternal() {
  // The test comes last, so the player is asked at least once.
  do {
    if (!co_await AskToUpdateClubs()) {
      result = Result::CancelGame;
      co_return;
    }
    const auto equipped = New<GetPlayerInventoryRequest>();
    equipped->topShop = equipped->equippedOnly = true;
    co_await Send(this, equipped, StringTable::GetString("gettingInventory"));
    co_await Call(TopEquipmentCommand::CreateWithoutZazUrazLink(this));
    // The player may have changed clubs on the equipment screen, so the bag is reloaded before the
    // loop condition looks at it.
    co_await LoadPlayer(Ref<BaseCommand>(this), PlayerPart::Bag);
  } while (ClubLogic::PlayerHasEquippedExpiredClubs());
  result = Result::PlayGame;
}

RoutineOf<bool> ExpiredRentalCommand::AskToUpdateClubs() {
  using StringTable::GetExpandedString;
  const ErrorDialogCommand::Buttons buttons{{ErrorDialogAction::UpdateClubs, GetExpandedString("button.updateClubs")},
                                            {ErrorDialogAction::Close, GetExpandedString("button.cancel")}};
  const auto dialog = co_await Call(ErrorDialogCommand::Create(this, GetExpandedString("error.header.sorry"),
                                                               GetExpandedString("expiredRental"), buttons));
  // An answer other than the update button counts as a refusal.
  co_return dialog->result == ErrorDialogAction::UpdateClubs;
}

/*
 * Loads the item behind a pressed detail button and opens the store's view-only card for it.
 * Create takes the item's id from the cell around the button and the kind of card from the button
 * itself; RunShootoutsCommand then picks CreateBallCard or CreateItemCard. Both return null when
 * the request fails or brings no item, and that null leads to the error dialog and the error
 * result.
 */
#include "events/shootouts/prizes/ShootoutsPrizeDetails.h"

#include "core/strings/StringTable.h"
#include "events/shootouts/prizes/ShootoutsPrizeCell.h"
#include "net/api/catalogue/GetItemGroupItemRequest.h"
#include "net/api/catalogue/GetItemRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "shop/catalogue/Item.h"
#include "shop/store/card/TopShopDetailCardCommand.h"

using StringTable::GetString;

Ref<ShootoutsItemDetailCardCommand> ShootoutsItemDetailCardCommand::Create(ShootoutsBaseCommand* screen,
                                                                           const GameObject* clicked) {
  const auto command = screen->CreateShootoutsSubCommand<ShootoutsItemDetailCardCommand>();
  command->gameItemId = clicked->FindInParents<ShootoutsPrizeCell>()->gameItemId;
  command->isPrizeBall = ShootoutsButton::Of(clicked) == ShootoutsButton::ArchetypeType::LandingPrizeBallDetailCard;
  return command;
}

Routine ShootoutsItemDetailCardCommand::RunShootoutsCommand() {
  const Ref<BaseCommand> card = isPrizeBall ? co_await CreateBallCard() : co_await CreateItemCard();
  if (card) {
    // Success is set after the card's command has ended, not when the card opens.
    co_await Call(card);
    result = ShootoutsCommandResult::Success();
    co_return;
  }
  const std::string message = GetString("Shootouts.ShootoutsItemDetailCardCommand.Failed");
  co_await Call(ErrorDialogCommand::Create(this, GetString("Shootouts.Error"), message));
  result = ShootoutsCommandResult::CreateCommandErrorResult(message);
}

// The request's own failure message is off because RunShootoutsCommand shows a dialog for the same
// failure; with both, the player would be told twice.
static SendOptions LoadQuietly() {
  return {.message = GetString("Shootouts.ShootoutsItemDetailCardCommand.Loading"), .showFailureMessage = false};
}

// Loaded items are cached for the visit.
RoutineOf<Ref<BaseCommand>> ShootoutsItemDetailCardCommand::CreateItemCard() {
  auto item = shootoutsNavSession->FindCachedItem(gameItemId);
  if (!item) {
    const auto request = New<GetItemRequest>(gameItemId);
    // Checked before caching, so a failed load leaves no entry and the next press asks again.
    if (!co_await Send(this, request, LoadQuietly()) || !request->response->item) co_return nullptr;
    item = request->response;
    shootoutsNavSession->CacheItem(gameItemId, item);
  }
  co_return TopShopDetailCardCommand::CreateViewOnlyFromGivenWrapper(this, item);
}
// The ball of the player's own level is already loaded.
RoutineOf<Ref<BaseCommand>> ShootoutsItemDetailCardCommand::CreateBallCard() {
  std::shared_ptr<Item> ball = GetShootoutsModel()->activeShootoutSectionBallPrize;
  // The model's ball serves if its id is the pressed one; the ball of another level is requested.
  if (!ball || gameItemId != GetShootoutsModel()->ActiveShootoutSectionBallPrizeId()) {
    const auto request = New<GetItemGroupItemRequest>(gameItemId, false);
    if (!co_await Send(this, request, LoadQuietly()) || !request->response->item) co_return nullptr;
    ball = request->response->item;
  }
  co_return TopShopDetailCardCommand::CreateViewOnly(this, ball);
}

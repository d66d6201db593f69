/*
 * Fetches a tournament's set of clubs, opens a panel with the list and then handles clicks until
 * the player leaves. The first club is selected without a click, through the same ShowClub() that
 * later clicks use. Details of a club are fetched when it is first selected.
 */
#include "shop/store/offers/SetOfTheWeekCommand.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "net/api/catalogue/GetItemRequest.h"
#include "net/api/catalogue/GetSetOfTheWeekRequest.h"
#include "net/transport/Send.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/store/card/TopShopItemCoreEntry.h"
#include "shop/store/offers/SetOfTheWeekPanel.h"
#include "ui/OwnPanel.h"

Ref<SetOfTheWeekCommand> SetOfTheWeekCommand::Create(BaseCommand* parent, const std::string& customClubId) {
  const auto command = TypedBaseCommand::Create(parent);
  command->customClubId = customClubId;
  return command;
}

Routine SetOfTheWeekCommand::RunInternal() {
  const auto request = New<GetSetOfTheWeekRequest>(customClubId);
  // An empty set is treated like a failed request: it is logged and no panel opens.
  if (!co_await Send(this, request, StringTable::GetString("GettingSOTW")) || request->response->empty()) {
    co_return DebugUtils::LogError("Unable to retrieve set of the week items.");
  }
  sotwPanel = OwnPanel(this, CreateSetOfTheWeekPanel());
  sotwPanel->Init(*ZazUrazLogic::GetListFromCustomClub(*request->response));
  co_await sotwPanel->AnimatePanelIn();

  bool displayPanel = co_await ShowClub(Ref<GameObject>(sotwPanel->clubSelection.front()->gameObject));
  while (displayPanel) {
    // Asked for anew in each round, because selecting a club replaces the thumbnails that the
    // listener must include.
    const Ref<GameObject> clicked = co_await sotwPanel->CreateClickListener()->NextOrBack();
    if (!clicked) continue;
    if (const auto* view = clicked->Find<TopShopItemVariationsEntry>()) {
      // A toggle that the click has switched off is ignored; the picture follows the one that is
      // on.
      if (view->toggle->Value()) sotwPanel->ChangeVariation(*view);
    } else if (clicked->Find<SetOfTheWeekPanel::ClubSelection>()) {
      // If the club can't be fetched, this becomes false and the panel closes.
      displayPanel = co_await ShowClub(clicked);
    } else {
      displayPanel = false;  // the close button, or the back key
    }
  }
  co_await sotwPanel->AnimatePanelOut();
}

RoutineOf<bool> SetOfTheWeekCommand::ShowClub(Ref<GameObject> selectButton) {
  const Ref<SetOfTheWeekPanel::ClubSelection> slot(selectButton->Find<SetOfTheWeekPanel::ClubSelection>());
  // Set once the club has been selected before, and then no request is sent.
  std::shared_ptr<ItemWrapper> wrapper = slot->itemWrapper;
  if (!wrapper) {
    const auto request = New<GetItemRequest>(slot->clubItem->gameObjectId);
    if (co_await Send(this, request, StringTable::GetString("GettingItem"))) wrapper = request->response;
  }
  if (!wrapper || !wrapper->item) co_return false;
  sotwPanel->SetCurrentSelection(*slot, wrapper);
  co_return true;
}

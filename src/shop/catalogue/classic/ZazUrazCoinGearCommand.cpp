/*
 * Loads the coin items into the shared catalogue state, shows them in a panel and waits for clicks
 * until the player goes back. A click on a card makes its item the chosen one and runs a select
 * command for it; when that ends, the panel is refreshed and the loop waits again. A failed load
 * ends the command before the panel is created.
 */
#include "shop/catalogue/classic/ZazUrazCoinGearCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/catalogue/GetCoinGearItemsRequest.h"
#include "net/transport/Send.h"
#include "shop/catalogue/classic/ZazUrazSelectCommand.h"
#include "shop/catalogue/classic/panels/ZazUrazTypePanel.h"
#include "ui/ClickListener.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

Routine ZazUrazCoinGearCommand::RunInternal() {
  if (!co_await LoadCoinGear()) co_return;
  zazUrazTypePanel = OwnPanel(this, CreateZazUrazCoinGearPanel());
  *ZazUrazLogic::deepLink = ZazUrazLogic::DeepLink::None;
  ClassicStore::Enter(ClassicStore::Department::CoinGear);
  zazUrazTypePanel->Init();
  if (jumpToSelectionView) co_await OpenSelection();

  clicks = zazUrazTypePanel->CreateClickListener();
  for (;;) {
    const auto clicked = co_await clicks->NextOrBack();
    if (ClassicStore::IsWayBack(*clicked)) co_return;
    const auto* card = clicked->Find<ZazUrazRecommendedItem>();
    if (!card) continue;
    ClassicStore::Choose(card->zazUrazItem);
    ZazUrazLogic::SetItemList(nullptr);
    *ZazUrazLogic::viewType = ZazUrazLogic::ViewType::Detail;
    co_await OpenSelection();
    clicks->PopAll();
  }
}

RoutineOf<bool> ZazUrazCoinGearCommand::LoadCoinGear() {
  // `byId` points to the same map as the shared `coinGearItems`, so the loop below fills both. The
  // map is replaced before the request, so a failed load leaves it empty.
  const auto byId = *ZazUrazLogic::coinGearItems = std::make_shared<std::map<std::string, CoinGearItem>>();
  const auto request = New<GetCoinGearItemsRequest>();
  if (!co_await Send(this, request, StringTable::GetExpandedString("webrequest.getItems")) || !request->response) {
    co_return false;
  }
  *ZazUrazLogic::coinGearItemList = std::make_shared<ItemList>(request->GetItemList());
  ZazUrazLogic::SortBy(ItemSortOrder::LevelDescending);
  for (const CoinGearItem& gear : *request->response) {
    // Entries without an item are skipped. Of two with the same `gameObjectId` the first stays,
    // because `try_emplace` does not overwrite.
    if (gear.item) byId->try_emplace(gear.item->gameObjectId, gear);
  }
  co_return true;
}

Routine ZazUrazCoinGearCommand::OpenSelection() {
  const Covered below{zazUrazTypePanel};
  zazUrazSelectCommand = ZazUrazSelectCommand::Create(this);
  // Without a grid, both going back and switching the view end the select command, which returns
  // control to this panel.
  zazUrazSelectCommand->hasGrid = false;
  zazUrazSelectCommand->EquipPurchasedItem.Add(this,
                                               [this](bool isEquipping) { EquipPurchasedItem.Raise(isEquipping); });
  co_await Call(zazUrazSelectCommand);
  zazUrazSelectCommand = nullptr;
  zazUrazTypePanel->RefreshPanel();
}

void ZazUrazCoinGearCommand::OnSuspend() { SuspendMany({zazUrazSelectCommand}); }
void ZazUrazCoinGearCommand::OnResume() { ResumeMany({zazUrazSelectCommand}); }

void ZazUrazCoinGearCommand::SetLockInputInternal(bool isLocked) {
  if (clicks) clicks->EnableAllButtons(!isLocked);
}

#include "shop/catalogue/classic/ZazUrazCoinGearCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/catalogue/GetCoinGearItemsRequest.h"
#include "net/transport/Send.h"
#include "shop/catalogue/classic/ZazUrazSelectCommand.h"
#include "shop/catalogue/classic/panels/ZazUrazTypePanel.h"
#include "ui/ClickListener.h"
#include "ui/PanelLogic.h"

Routine ZazUrazCoinGearCommand::RunInternal() {
  ApplicationEventManager::onDeviceBack->Add(this, &ZazUrazCoinGearCommand::OnDeviceBack);
  if (!co_await LoadCoinGear()) co_return;
  zazUrazTypePanel = Own(CreateZazUrazCoinGearPanel());
  *ZazUrazLogic::deepLink = ZazUrazLogic::DeepLink::None;
  ClassicStore::Enter(ClassicStore::Department::CoinGear);
  zazUrazTypePanel->Init();
  if (jumpToSelectionView) co_await OpenSelection();

  clicks = zazUrazTypePanel->CreateClickListener();
  for (;;) {
    co_await clicks;
    const auto clicked = clicks->Pop();
    if (clicked->name == "ButtonBack") co_return;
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
  const auto byId = *ZazUrazLogic::coinGearItems = std::make_shared<std::map<std::string, CoinGearItem>>();
  const auto request = New<GetCoinGearItemsRequest>();
  if (!co_await Send(this, request, StringTable::GetExpandedString("webrequest.getItems")) || !request->response) {
    co_return false;
  }
  *ZazUrazLogic::coinGearItemList = std::make_shared<ItemList>(request->GetItemList());
  ZazUrazLogic::SortBy(ItemSortOrder::LevelDescending);
  for (const CoinGearItem& gear : *request->response) {
    if (gear.item) byId->try_emplace(gear.item->gameObjectId, gear);
  }
  co_return true;
}

Routine ZazUrazCoinGearCommand::OpenSelection() {
  zazUrazTypePanel->Hide(true);
  zazUrazSelectCommand = ZazUrazSelectCommand::Create(this);
  zazUrazSelectCommand->hasGrid = false;
  zazUrazSelectCommand->EquipPurchasedItem.Add(this,
                                               [this](bool isEquipping) { EquipPurchasedItem.Raise(isEquipping); });
  co_await Call(zazUrazSelectCommand);
  zazUrazSelectCommand = nullptr;
  zazUrazTypePanel->Hide(false);
  zazUrazTypePanel->RefreshPanel();
}

void ZazUrazCoinGearCommand::OnSuspend() {
  PanelLogic::SetPanelVisibility(zazUrazTypePanel, false);
  SuspendMany({zazUrazSelectCommand});
}

void ZazUrazCoinGearCommand::OnResume() {
  PanelLogic::SetPanelVisibility(zazUrazTypePanel, !zazUrazSelectCommand);
  ResumeMany({zazUrazSelectCommand});
}

void ZazUrazCoinGearCommand::SetLockInputInternal(bool isLocked) {
  if (clicks) clicks->EnableAllButtons(!isLocked);
}

ClassicStore::KeyAnswer ZazUrazCoinGearCommand::OnDeviceBack() {
  if (!ClassicStore::TakesBackKey(*this) || zazUrazSelectCommand) return ClassicStore::KeyAnswer::Unhandled;
  Exit();
  return ClassicStore::KeyAnswer::Handled;
}

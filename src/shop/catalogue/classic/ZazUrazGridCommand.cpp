#include "shop/catalogue/classic/ZazUrazGridCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/equipment/GetAvailableShopGearRequest.h"
#include "net/transport/Send.h"
#include "shop/catalogue/classic/ClassicStore.h"
#include "shop/catalogue/classic/panels/ZazUrazGridPanel.h"
#include "shop/gear/GearLogic.h"
#include "ui/OwnPanel.h"

Routine ZazUrazGridCommand::RunInternal() {
  // Read before the load, which selects the first item and with it another department.
  const bool isOfBrand = ZazUrazLogic::currentShelf->department == ClassicStore::Department::Brands;
  if (!co_await ClassicStore::LoadList(Ref<BaseCommand>(this))) co_return;

  zazUrazGridPanel = OwnPanel(this, CreateZazUrazGridPanel());
  zazUrazGridPanel->OnGearTimerExpired.Add(this, &ZazUrazGridCommand::OnGearTimerExpired);
  zazUrazGridPanel->OnItemSelection.Add(this, [this] { OnItemSelection.Raise(); });
  zazUrazGridPanel->SetTitle(isOfBrand ? (*ZazUrazLogic::selectedBrand)->name : ZazUrazLogic::PanelTitle());
  ZazUrazLogic::SortBy(sortOrder);
  zazUrazGridPanel->Init();
  co_await Wait();
}

// Hides the panel at once, so that it is never visible beside the next view.
void ZazUrazGridCommand::Destroy() {
  if (zazUrazGridPanel) zazUrazGridPanel->Activate(false);
  BaseCommand::Destroy();
}

void ZazUrazGridCommand::OnResume() {
  if (zazUrazGridPanel && !*ZazUrazLogic::itemsList) StartRoutine(Reload());
}

Routine ZazUrazGridCommand::Reload() {
  if (co_await ClassicStore::LoadList(Ref<BaseCommand>(this))) zazUrazGridPanel->Reset();
}

void ZazUrazGridCommand::SetLockInputInternal(bool isLocked) {
  if (zazUrazGridPanel) zazUrazGridPanel->EnableButtons(!isLocked);
}

// All limited pieces expire together, so one request refreshes them all.
void ZazUrazGridCommand::OnGearTimerExpired() {
  if (!std::exchange(hasRefreshedGear, true)) StartRoutine(RefreshAvailableGear());
}

Routine ZazUrazGridCommand::RefreshAvailableGear() {
  const auto request = New<GetAvailableShopGearRequest>();
  if (!co_await Send(this, request, StringTable::GetExpandedString("webrequest.shopGear"))) co_return;
  GearLogic::RefreshShopGear(*request->response);
  zazUrazGridPanel->RefreshGear(*request->response);
}

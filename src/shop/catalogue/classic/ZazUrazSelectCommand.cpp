/*
 * Switches between two child views, the grid and the details, of which one is active at a time,
 * under a bar that stays. The shelf, brand and item are recorded at the start, because the views
 * and other screens change the shared ones; going back, switching and resuming restore what they
 * need from that record. The click loop has no end of its own: the command ends through `Exit`,
 * called on the way back or when a view completes.
 */
#include "shop/catalogue/classic/ZazUrazSelectCommand.h"

#include "core/strings/EnumConverter.h"
#include "shop/catalogue/classic/ZazUrazGridCommand.h"
#include "shop/catalogue/classic/detail/ZazUrazDetailsCommand.h"
#include "shop/catalogue/classic/panels/ZazUrazNavPanel.h"
#include "ui/ClickListener.h"

using ZazUrazLogic::ViewType;

Routine ZazUrazSelectCommand::RunInternal() {
  // Counts list changes only while the details are open. The grid checks for a missing list itself
  // when it resumes.
  ZazUrazLogic::OnItemListChange->Add(this, [this] { itemListHasChanged |= bool(zazUrazDetailsCommand); });
  zazUrazNavPanel = Own(CreateZazUrazNavPanel());
  // Recorded before the first view opens, since loading a list selects an item and so moves the
  // shelf. `CameFromBrands` relies on this value staying as it was at the start.
  currentDepartment = ZazUrazLogic::currentShelf->department;
  currentCategory = ZazUrazLogic::currentShelf->category;
  currentBrand = *ZazUrazLogic::selectedBrand;
  currentItem = *ZazUrazLogic::selectedItem;
  if (*ZazUrazLogic::viewType == ViewType::Grid) {
    OpenGrid();
  } else {
    OpenDetails();
  }
  co_await NextFrame();

  zazUrazNavPanel->sortMenu->onChange.Add(this, &ZazUrazSelectCommand::OnSortChange);
  const auto clicks = zazUrazNavPanel->CreateClickListener();
  for (;;) {
    const auto clicked = co_await clicks->NextOrBack();
    if (IsPurchaseFlowOpen() || IsInputLocked()) continue;
    if (ClassicStore::IsWayBack(*clicked)) {
      GoBack();
    } else {
      SwitchView();
    }
  }
}

bool ZazUrazSelectCommand::IsPurchaseFlowOpen() const {
  return zazUrazDetailsCommand && zazUrazDetailsCommand->IsPurchaseFlowOpen();
}

void ZazUrazSelectCommand::GoBack() {
  if (*ZazUrazLogic::backDeepLink == ZazUrazLogic::DeepLink::CountryClub) return Exit();
  // Back leads from the details to the grid, and from the grid out of the command.
  if (!hasGrid || !zazUrazDetailsCommand) return End();
  ZazUrazLogic::currentShelf->department = currentDepartment;
  OpenGrid();
}

void ZazUrazSelectCommand::SwitchView() {
  if (!hasGrid) return End();
  if (CameFromBrands()) ZazUrazLogic::currentShelf->department = currentDepartment;
  if (zazUrazDetailsCommand) {
    OpenGrid();
  } else {
    OpenDetails();
  }
}

void ZazUrazSelectCommand::End() {
  *ZazUrazLogic::viewType = ViewType::Grid;
  Exit();
}

void ZazUrazSelectCommand::OnSortChange(PopupList* menu) {
  ZazUrazLogic::SortBy(EnumConverter::ZazUrazSearchToEnum(menu->Value()));
  zazUrazNavPanel->SetHeaderLabel(menu->Value());
}

void ZazUrazSelectCommand::OpenGrid() {
  const auto grid = ZazUrazGridCommand::Create(this);
  // Each grid is a new command, so it is given the current order to keep the player's choice
  // across switches.
  grid->sortOrder = *ZazUrazLogic::currentSortMethod;
  grid->OnItemSelection.Add(this, &ZazUrazSelectCommand::OpenDetails);
  zazUrazDetailsCommand = nullptr;
  Open(grid, ViewType::Grid);
}

void ZazUrazSelectCommand::OpenDetails() {
  zazUrazDetailsCommand = ZazUrazDetailsCommand::Create(this);
  zazUrazDetailsCommand->OnEquippingItem.Add(this, [this](bool isEquipping) { EquipPurchasedItem.Raise(isEquipping); });
  Open(zazUrazDetailsCommand, ViewType::Detail);
}

void ZazUrazSelectCommand::Open(Ref<BaseCommand> view, ViewType viewType) {
  if (activeCommand) activeCommand->Destroy();
  *ZazUrazLogic::viewType = viewType;
  zazUrazNavPanel->ViewToggleVisuals();
  activeCommand = std::move(view);
  // Added before `Run`, so that a view that completes at once is noticed too. A grid completes
  // when its load fails, which then ends this command.
  activeCommand->onComplete.Add(this, [this](BaseCommand*) { Exit(); });
  activeCommand->Run();
}

void ZazUrazSelectCommand::OnSuspend() {
  SuspendMany({activeCommand});
  zazUrazNavPanel->Hide(true);
  itemListHasChanged = false;
}

// Other screens share the catalogue's list, and may have replaced it.
void ZazUrazSelectCommand::OnResume() {
  // A missing brand compares as a default `Guid`, so two missing brands count as equal.
  const auto idOf = [](const std::optional<Brand>& brand) { return brand ? brand->id : Guid(); };
  const bool isAsLeft = !itemListHasChanged && idOf(*ZazUrazLogic::selectedBrand) == idOf(currentBrand) &&
                        ZazUrazLogic::currentShelf->category == currentCategory;
  if (isAsLeft) return ShowAgain();
  StartRoutine(Refresh());
}

Routine ZazUrazSelectCommand::Refresh() {
  // The item comes first, because selecting it changes the shelf, which the next lines then set to
  // the recorded values for the load.
  ZazUrazLogic::SetSelectedItem(currentItem);
  ZazUrazLogic::currentShelf->department = currentDepartment;
  *ZazUrazLogic::selectedBrand = currentBrand;
  ZazUrazLogic::currentShelf->category = currentCategory;
  co_await ClassicStore::LoadList(Ref<BaseCommand>(this));
  itemListHasChanged = false;
  // The details are created anew for the reloaded list, while an open grid is kept and only
  // resumed.
  if (zazUrazDetailsCommand) OpenDetails();
  ShowAgain();
}

void ZazUrazSelectCommand::ShowAgain() {
  ResumeMany({activeCommand});
  zazUrazNavPanel->Hide(false);
}

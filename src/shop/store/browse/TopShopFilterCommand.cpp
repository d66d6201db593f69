/*
 * Runs the filter screen as a loop over the clicks of two panels, merged into one listener. A
 * click either ends the screen or changes the command's own filterData, after which the panel is
 * brought up to date. The outcome stays in result and filterData for the caller.
 */
#include "shop/store/browse/TopShopFilterCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "services/EventLogic.h"
#include "shop/store/browse/TopShopFilterPanel.h"
#include "ui/OwnPanel.h"

Ref<TopShopFilterCommand> TopShopFilterCommand::Create(BaseCommand* parent, const TopShopFilterData& filterData) {
  const auto command = TypedBaseCommand::Create(parent);
  command->filterData = filterData;
  // In the grid a quick order wins over itemSortOrder, so it is dropped for the order chosen here
  // to count.
  command->filterData.quickFilterOrder = QuickItemSortOrder::None;
  return command;
}

Routine TopShopFilterCommand::RunInternal() {
  const auto frame = OwnPanel(this, CreateFilterPanel());
  frame->Init();
  topshopFilterPanel = OwnPanel(this, CreateTopShopFilterPanel());
  topshopFilterPanel->Init(filterData);
  const auto clicks = topshopFilterPanel->CreateClickListener();
  clicks->Append(frame->CreateClickListener());

  while (true) {
    const Ref<GameObject> next = co_await clicks->NextOrBack();
    const GameObject* clicked = next;
    // Applying keeps the result of the last change: Reset right after a reset, otherwise Filter.
    if (clicked == frame->applyButton->gameObject) co_return LogApply();
    if (clicked == frame->closeButton->gameObject || clicked == ApplicationEventManager::AndroidBackKeyObject()) {
      // filterData may hold changes by now, so only the result tells that they weren't applied.
      result = CommandResult::Back;
      co_return;
    }
    if (clicked == frame->resetButton->gameObject) {
      Reset();
    } else {
      Change(clicked);
    }
  }
}

void TopShopFilterCommand::Reset() {
  // Everything except these two fields goes back to its default.
  filterData = {.shelf = filterData.shelf, .clampContent = filterData.clampContent};
  topshopFilterPanel->SetFilterData(filterData);
  itemCount = topshopFilterPanel->UpdateItemCount(filterData);
  result = CommandResult::Reset;
}

void TopShopFilterCommand::Change(const GameObject* toggle) {
  result = CommandResult::Filter;
  // An order hides no items, so the count stays as it is.
  if (topshopFilterPanel->IsSortToggle(toggle)) {
    filterData.itemSortOrder = topshopFilterPanel->ChosenOrder();
    return;
  }
  filterData.hideOwned = topshopFilterPanel->ownedItems->Value();
  filterData.hideLocked = topshopFilterPanel->lockedItems->Value();
  if (const BrandFilter* brand = topshopFilterPanel->GetBrandFilterToggle(toggle)) {
    // No selected brand means all brands. Otherwise the click toggles one: with A and B selected,
    // B leaves only A, and a second click adds B again.
    if (brand->IsAllOption()) {
      filterData.selectedBrands.clear();
    } else if (!std::erase(filterData.selectedBrands, *brand->brandCode)) {
      filterData.selectedBrands.push_back(*brand->brandCode);
    }
    topshopFilterPanel->SetFilterData(filterData);
  }
  itemCount = topshopFilterPanel->UpdateItemCount(filterData);
}

void TopShopFilterCommand::LogApply() const {
  std::string brands;
  for (const std::string& code : filterData.selectedBrands) brands += (brands.empty() ? "" : ",") + code;
  EventLogic::LogTopShopFilterEvent("ApplyFilterClicked", NameOf(filterData.shelf.department), itemCount,
                                    {{"HideLockedItems", filterData.hideLocked ? "True" : "False"},
                                     {"HideItemsIOwn", filterData.hideOwned ? "True" : "False"},
                                     {"Brands", brands.empty() ? "All" : brands},
                                     {"Sort", NameOf(filterData.itemSortOrder)}});
}

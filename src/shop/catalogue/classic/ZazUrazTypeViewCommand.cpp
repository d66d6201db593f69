/*
 * Shows one panel of club types or brands, waits for a single click and writes the choice to the
 * shared catalogue state for the grid to read. `result` becomes `Grid` only after a click other
 * than the way back, so a failed load or going back leaves it at `Back`.
 */
#include "shop/catalogue/classic/ZazUrazTypeViewCommand.h"

#include "shop/catalogue/classic/panels/ZazUrazTypePanel.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

using ClassicStore::Department;

static void ChooseClubType(ItemCategory category) {
  ZazUrazLogic::currentShelf->category = category;
  // Bundles and balls are offered among the club types but have departments of their own, so the
  // shelf moves there.
  if (category == ItemCategory::Bundles) ClassicStore::Enter(Department::ClubSets);
  if (category == ItemCategory::Balls) ClassicStore::Enter(Department::Balls);
  // Drops a brand left over from an earlier choice.
  ZazUrazLogic::selectedBrand->reset();
}

Routine ZazUrazTypeViewCommand::RunInternal() {
  if (ZazUrazLogic::currentShelf->department == Department::Brands) {
    if (!co_await ClassicStore::LoadBrands(Ref<BaseCommand>(this), "Getting brand list")) co_return;
  }
  zazUrazTypePanel = OwnPanel(this, CreateZazUrazTypePanel());
  zazUrazTypePanel->Init();
  clicks = zazUrazTypePanel->CreateClickListener();
  const auto clicked = co_await clicks->NextOrBack();
  if (ClassicStore::IsWayBack(*clicked)) co_return;
  if (const auto* selector = clicked->Find<ZazUrazClubTypeSelector>()) ChooseClubType(selector->itemCategory);
  if (const auto* tile = clicked->Find<ZazUrazBrandItem>()) *ZazUrazLogic::selectedBrand = tile->brand;
  result = Result::Grid;
  zazUrazTypePanel->Destroy();
}

void ZazUrazTypeViewCommand::SetLockInputInternal(bool isLocked) {
  if (clicks) clicks->EnableAllButtons(!isLocked);
}

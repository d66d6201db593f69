#include "shop/equipment/rentals/RentalNoticeCommand.h"

#include "core/logging/DebugUtils.h"
#include "data/MultiLoader.h"
#include "shop/StoreDeepLinks.h"
#include "shop/catalogue/ItemList.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/inventory/InventoryCalls.h"
#include "shop/equipment/inventory/LoadInventoryCommand.h"
#include "shop/equipment/rentals/RentalNoticePanel.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "ui/ClickListener.h"

Ref<RentalNoticeCommand> RentalNoticeCommand::Create(BaseCommand* parent, bool refreshInventory) {
  const auto command = TypedBaseCommand::Create(parent);
  command->refreshInventory = refreshInventory;
  return command;
}

Routine RentalNoticeCommand::RunInternal() {
  constexpr double secondsBeforeFirstClick = 1, secondsAfterClick = 0.5;
  if (refreshInventory && !co_await InventoryCalls::Refresh(Ref<BaseCommand>(this))) co_return;
  if (!co_await ShowNotice()) co_return;

  co_await Seconds(secondsBeforeFirstClick);
  const auto clicks = noticePanel->CreateClickListener();
  for (bool isClosing = false; !isClosing && !rentalClubs.empty();) {
    clicks->PopAll();  // A second press while the first was carried out must not buy again.
    isClosing = co_await HandleClick(co_await clicks->NextOrBack());
    if (!noticePanel) co_return;
    noticePanel->SetPrices(RentalRules::TotalsOf(rentalClubs));
    co_await Seconds(secondsAfterClick);
  }
  noticePanel->Destroy();
  if (result == Result::UnableToEquip) co_await Call(TopEquipmentCommand::CreateWithoutZazUrazLink(this));
}

void RentalNoticeCommand::Destroyed() {
  if (multiLoaderPanel) multiLoaderPanel->Destroy();
}

RoutineOf<bool> RentalNoticeCommand::ShowNotice() {
  const RentalRules::Mode mode = RentalRules::ChooseMode();
  if (mode == RentalRules::Mode::None) co_return false;
  const auto loader = LoadInventoryCommand::CreateForceUpdateWithRentals(this);
  loader->itemType = ItemType::Club;
  const auto storeItems = (co_await Call(loader))->itemList;
  if (!storeItems) co_return false;

  rentalClubs = RentalRules::ClubsFor(mode, *storeItems);
  const bool isSingle = rentalClubs.size() == 1;
  if (rentalClubs.empty() || (isSingle && ClubLogic::IsCoinItem(&rentalClubs.front(), storeItems.get()))) {
    co_return false;
  }
  noticePanel = Own(isSingle ? CreateRentalSingleModalPanel() : CreateRentalMultiModalPanel());
  noticePanel->UpdateRentalPanel(mode, rentalClubs, storeItems.get());
  noticePanel->SetPrices(RentalRules::TotalsOf(rentalClubs));
  co_return true;
}

RoutineOf<bool> RentalNoticeCommand::HandleClick(Ref<GameObject> clicked) {
  using Action = RentalNoticePanel::Action;
  DebugUtils::Log("CLICKED TARGET " + clicked->name);
  switch (noticePanel->ActionOf(clicked)) {
    case Action::Exit: co_return true;
    case Action::MyOffers: {
      DebugUtils::Log("My Offers");
      result = Result::MyOffers;
      const auto offers = std::make_shared<ZazUrazDeepLink>();
      offers->startLink = TopShopDeepLink::Recommended;
      next = offers;
      co_return true;
    }
    case Action::BuyAndEquipAll:
      DebugUtils::Log("BUY EQUIP ALL");
      if (!co_await BuyAll()) co_return false;
      co_await EquipAll();
      co_return true;
    case Action::BuyAll: DebugUtils::Log("BUY ALL"); co_return co_await BuyAll();
    case Action::EquipAll:
      DebugUtils::Log("EQUIP ALL");
      co_await EquipAll();
      co_return true;
    case Action::RemoveAll:
      DebugUtils::Log("REMOVE ALL");
      co_await Remove(rentalClubs);
      co_return true;
    case Action::None: break;
  }
  if (auto* entry = clicked->FindInParents<RentalNoticeEntry>()) {
    co_await HandleEntryClick(Ref<RentalNoticeEntry>(entry), clicked);
  }
  co_return false;
}

Routine RentalNoticeCommand::HandleEntryClick(Ref<RentalNoticeEntry> entry, Ref<GameObject> clicked) {
  using ItemAction = RentalNoticeEntry::ItemAction;
  const ClubItem club = entry->itemReference;
  const auto action = entry->ActionOf(clicked);
  if (action == ItemAction::Buy || action == ItemAction::BuyEquip) {
    if (!co_await Buy(club)) co_return;
  }
  if (action == ItemAction::Equip || action == ItemAction::BuyEquip) {
    if (co_await Equip(club)) entry->SetEquipped();
  }
  if (action == ItemAction::Remove && co_await Remove({club})) {
    entry->SetRemoved();
    Drop(club);
    const std::string id = RentalRules::CatalogueIdOf(club);
    if (listedItems) std::erase_if(*listedItems, [&](const auto& item) { return item->gameObjectId == id; });
  }
}

void RentalNoticeCommand::Drop(const ClubItem& club) {
  std::erase_if(rentalClubs, [&](const ClubItem& listed) { return listed.id == club.id; });
}

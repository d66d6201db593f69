#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"
#include "shop/equipment/rentals/RentalRules.h"

class AutoEquipCommand;
class MultiLoader;
class RentalNoticeEntry;
class RentalNoticePanel;
struct Item;
struct ItemWrapper;

// Tells the player of rented clubs that need attention, and buys, equips or removes them.
class RentalNoticeCommand final : public TypedBaseCommand<RentalNoticeCommand> {
 public:
  enum class Result { None, PurchaseSucessful, EquipSuccessful, UnableToPurchase, UnableToEquip, ZazUraz, MyOffers };

  static Ref<RentalNoticeCommand> Create(BaseCommand* parent, bool refreshInventory = true);

  Result result = Result::None;  // of the last action
  DeepLinkPtr next;              // the store, when the player wants to see their offers

 private:
  using Items = std::vector<std::shared_ptr<Item>>;

  Routine RunInternal() override;
  RoutineOf<bool> ShowNotice();
  RoutineOf<bool> HandleClick(Ref<GameObject> clicked);  // true if the notice closes
  Routine HandleEntryClick(Ref<RentalNoticeEntry> entry, Ref<GameObject> clicked);

  // Each sets `result`, and returns whether it succeeded.
  RoutineOf<bool> Buy(ClubItem club);
  RoutineOf<bool> BuyAll();
  RoutineOf<bool> Equip(ClubItem club);
  RoutineOf<bool> EquipAll();
  RoutineOf<bool> Remove(std::vector<ClubItem> clubs);

  RoutineOf<bool> CheckCredits(std::int32_t price);
  RoutineOf<bool> Purchase(ClubItem club, std::string itemId);
  RoutineOf<bool> PurchaseListedItems();
  RoutineOf<bool> AutoEquip(Ref<AutoEquipCommand> command);
  RoutineOf<std::shared_ptr<ItemWrapper>> FetchItem(std::string itemId);
  RoutineOf<bool> FetchListedItems();
  void Drop(const ClubItem& club);
  void ShowMessage(std::string_view key);
  void HideMessage();

  bool refreshInventory = true;
  std::vector<ClubItem> rentalClubs;  // clubs that still need a decision
  std::optional<Items> listedItems;   // the clubs' catalogue items, loaded when first needed
  Ref<RentalNoticePanel> noticePanel;
  Ref<MultiLoader> multiLoaderPanel;
};

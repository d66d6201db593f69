/*
 * Declares a panel that turns a mode and some clubs into rows, a title, a total and buttons. Its
 * owner calls UpdateRentalPanel, then SetPrices and CreateClickListener, which read the rows made
 * by it. ActionOf translates clicks on the panel's own buttons. When a row's time is over, the
 * panel first corrects its title and then raises onTimeOver for its owner.
 */
#pragma once
#include "shop/equipment/rentals/RentalNoticeEntry.h"
#include "ui/BasePanel.h"

// Shows rented clubs that need attention. One template is for a single club, the other for a list with buttons for all
// clubs.
class RentalNoticePanel final : public BasePanel {
 public:
  enum class Action { None, Exit, MyOffers, BuyAll, BuyAndEquipAll, EquipAll, RemoveAll };

  void UpdateRentalPanel(RentalRules::Mode mode, const std::vector<ClubItem>& clubs, const ItemList* storeItems);
  void SetPrices(const RentalRules::Totals& totals);
  Ref<ClickListener> CreateClickListener() const;
  Action ActionOf(const GameObject* clicked) const;  // None for the buttons of a row
  RentalNoticeEntry* FindEntry(const ClubItem& club) const;

  Event<void()> onTimeOver;  // of a rental or its discount

 private:
  void ShowList(RentalRules::Mode mode, const std::vector<ClubItem>& clubs, const ItemList* storeItems);
  void ShowSingle(RentalRules::Mode mode, const ClubItem& club, const ItemList* storeItems);
  void OnTimeOver();
  void SetTitle(RentalRules::Mode mode, bool isMultiple);

  Part<Label> title{this, "title"};
  Part<GameObject> lastChanceParent{this, "lastChanceParent"};
  Part<Button> exitButton{this, "exitButton"};
  PartList<Button> viewAllOffersButtons{this, "viewAllOffersButtons"};

  // If the template has this part, the first club is shown in it. The timer parts below are then
  // used without a test, so they belong in the same template.
  Part<RentalNoticeEntry> singleEntryObject{this, "singleEntryObject", Optional};
  Part<GameObject> timerParent{this, "timerParent", Optional};
  Part<TimerLabel> bannerTimer{this, "bannerTimer", Optional};

  // If the template has this part, ShowList copies it into the grid once for each club. The three
  // group parents must then exist too.
  Part<RentalNoticeEntry> entryPrefab{this, "entryPrefab", Optional};
  Part<GameObject> grid{this, "grid", Optional};
  Part<GameObject> totalParent{this, "totalParent", Optional};
  // SetPrices does nothing without it, and with it expects totalParent and the buttons to buy and
  // equip all.
  Part<RentalPrice> total{this, "total", Optional};
  Part<GameObject> groupBuyAllButtonParent{this, "groupBuyAllButtonParent", Optional};
  Part<GameObject> groupRemoveAndBuyAllParent{this, "groupRemoveAndBuyAllParent", Optional};
  Part<GameObject> groupEquipBuyEquipAllParent{this, "groupEquipBuyEquipAllParent", Optional};
  PartList<Button> buyAllButtons{this, "buyAllButtons", Optional};
  Part<Button> buyAndEquipAllButton{this, "buyAndEquipAllButton", Optional};
  Part<Button> removeAllButton{this, "removeAllButton", Optional}, equipAllButton{this, "equipAllButton", Optional};

  // Filled by either template; the single one puts singleEntryObject in it.
  std::vector<Ref<RentalNoticeEntry>> entryList;
};

Ref<RentalNoticePanel> CreateRentalSingleModalPanel();
Ref<RentalNoticePanel> CreateRentalMultiModalPanel();

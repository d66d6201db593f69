#pragma once
#include "engine/object/GameObject.h"

class TopShopCommand;
class TopShopListing;
class TopShopMainPanel;
class TopShopMyOffersCommand;
class TopShopMyOffersPanel;
struct Item;

// The store's page with personal offers, which has its own panel instead of the grid.
class TopShopOffersPage final : public Component {
 public:
  void Init(TopShopCommand* ofStore, TopShopMainPanel* panel, TopShopListing* list);
  Routine SetupMyOffers();
  bool IsOpen() const { return bool(myOffersCommand); }
  void Close();
  TopShopMyOffersPanel* Panel() const;  // none while another page is shown

 private:
  using Items = std::vector<std::shared_ptr<Item>>;

  RoutineOf<Items> GetDiscountClubs();  // none after a failure
  void OnOffersComplete();
  Routine RefreshMyOffers(Ref<TopShopMyOffersCommand> stale);

  Weak<TopShopCommand> store;
  Weak<TopShopMainPanel> mainPanel;
  Weak<TopShopListing> listing;
  Ref<TopShopMyOffersCommand> myOffersCommand;
};

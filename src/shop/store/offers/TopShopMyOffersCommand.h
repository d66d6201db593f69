#pragma once
#include <set>

#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"

class TopShopMyOffersPanel;
struct Item;
struct Player;

// The store's page with personal offers. Runs until the store closes the page or the player follows an offer's link.
class TopShopMyOffersCommand final : public TypedBaseCommand<TopShopMyOffersCommand> {
 public:
  enum class Result { None, DeepLink };
  using Items = std::vector<std::shared_ptr<Item>>;

  static Ref<TopShopMyOffersCommand> Create(BaseCommand* parent, Items recommendedItems, Items rentalItems);

  bool IsOfferOpen() const;  // the details of one of its cards

  Event<void()> OnPanelRefresh;  // the page is complete, for the first time or again
  Event<void()> OnPlayerChange;  // raised once, when the offers may be out of date
  Event<void(GameObject* tile)> OnItemClick;
  Event<void()> OnDepositClick;  // the store should open the balances over the page
  Ref<TopShopMyOffersPanel> offersPanel;
  Result result = Result::None;
  DeepLinkPtr returnLink;

 private:
  void OnRun() override;
  void InitPanel();
  void StopBillboards();
  void OnPromoUpdate();
  void OnPlayerUpdate(Player& player);
  void OnDeepLink(const DeepLinkPtr& link);
  Routine CreateBillboards();
  template <class Billboard>
  void Show(const Ref<Billboard>& billboard);

  Items recommendedItems, rentalItems;
  bool isStale = false;
  std::vector<Ref<BaseCommand>> billboards;
  std::set<const BaseCommand*> loadingBillboards;  // have neither placed their card nor ended
};

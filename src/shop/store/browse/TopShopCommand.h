#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/catalogue/ZazUrazLogic.h"

class ClickListener;
class FTEMessageCommand;
class TieredSpenderProgressBarWidgetCommand;
class TopShopComparison;
class TopShopDetailCardCommand;
class TopShopItemEntry;
class TopShopLinks;
class TopShopListing;
class TopShopMainPanel;
class TopShopOffersPage;
class TopShopPages;
struct NavHandle;
struct TopShopData;

// The store. It shows one page at a time and takes one click at a time; only an item's card runs beside that.
class TopShopCommand final : public TypedBaseCommand<TopShopCommand> {
 public:
  enum class Result { None, CountryClub, DeepLink };

  static Ref<TopShopCommand> Create(BaseCommand* parent) { return TypedBaseCommand::Create(parent); }
  static Ref<TopShopCommand> Create(BaseCommand* parent, const ZazUrazDeepLink& link);
  static Ref<TopShopCommand> Create(BaseCommand* parent, TopShopDeepLink tab);  // for the pending promotion
  static Ref<TopShopCommand> Create(BaseCommand* parent, bool deepLinkedFlow);

  void JoinCountryClub();  // leaves the store for the clubs
  void LeaveFor(const DeepLinkPtr& link);
  Routine ClearHandle();  // leaves the store
  void OpenBalances();    // like a click on the header's credits
  void HandleRefresh();
  void LoadPlayerInventory();
  Routine LoadRecommended();  // opens the recommended item on the page of its department

  Routine HandleItem(Ref<TopShopItemEntry> tile);
  void OpenCard(const std::shared_ptr<Item>& item);
  DeepLinkPtr CameFrom() const { return shopDeepLink.back; }
  bool IsCardOpen() const { return bool(cardCommand); }
  void ClickOn(GameObject* tile);  // on the My Offers page

  Result result = Result::None;
  DeepLinkPtr resultLink;
  std::shared_ptr<TopShopData> shopData;  // null until the command runs

 private:
  static Ref<TopShopCommand> CreateFor(BaseCommand* parent, const ZazUrazDeepLink& link);
  void OnRun() override;
  void Destroyed() override;
  void SetLockInputInternal(bool isLocked) override;
  void HandleTieredSpender();
  void CreateHandle();
  void OnBackButton();
  void PushCCButton();
  Routine EnterShop();
  Routine FillShop();
  Routine UpdateSingleInventoryItems();
  Routine ListenForSelection();
  Routine HandleClick(Ref<GameObject> clicked);
  void KeepLastClick();
  Routine HandleBackKey();
  Routine HandleTieredSpenderProgressBarWidgetClick();
  Routine ShowDetails();
  Routine FollowOffers();

  ZazUrazDeepLink shopDeepLink;
  bool deepLinkedFlow = false;  // the pending promotion is still to be shown
  bool isLeaving = false;

  Ref<TopShopMainPanel> mainPanel;
  Ref<TopShopComparison> comparison;
  Ref<TopShopListing> listing;
  Ref<TopShopOffersPage> offers;
  Ref<TopShopPages> pages;
  Ref<TopShopLinks> links;
  Ref<ClickListener> click;
  std::shared_ptr<NavHandle> navHandle;
  Ref<TopShopDetailCardCommand> cardCommand;
  Ref<FTEMessageCommand> zazUrazFteCommand;
  Ref<TieredSpenderProgressBarWidgetCommand> tieredSpenderProgressBarWidgetCommand;
  Ref<GameObject> tieredSpenderLocator;
};

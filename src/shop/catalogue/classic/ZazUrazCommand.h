#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/catalogue/classic/ClassicStore.h"

class ClickListener;
class NavbarPanel;
class ZazUrazHomePanel;

// The classic store: its home screen, and the navigation between its screens. Set `ZazUrazLogic::deepLink` first to
// open another screen. Nothing in the game uses it yet.
class ZazUrazCommand final : public TypedBaseCommand<ZazUrazCommand> {
 private:
  // `CoinItem` opens the coin gear at the selected item. `Blank` shows nothing and waits for the back key.
  enum class Screen { Home, TypeView, Grid, Detail, CoinGear, CoinItem, Blank, Leave };

  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void SetLockInputInternal(bool isLocked) override;
  void Destroyed() override;
  void OnEquipping(bool isEquipping);

  // Each returns the next screen.
  RoutineOf<Screen> Show(Screen screen);
  RoutineOf<Screen> ShowHome();
  RoutineOf<Screen> FollowClick(Ref<GameObject> clicked);
  RoutineOf<Screen> OnDeepLink();
  RoutineOf<Screen> LoadPromoAssetLink(std::shared_ptr<const DeepLinkPromoAsset> link);
  RoutineOf<Screen> OpenBrand(std::string target);
  RoutineOf<Screen> OpenItem(std::string itemId);
  RoutineOf<Screen> ShowTypeView();
  RoutineOf<Screen> ShowSelection(ZazUrazLogic::ViewType viewType);
  RoutineOf<Screen> ShowCoinGear(Screen start);
  static Screen OpenCategory(const DeepLinkPromoAsset& link);
  static Screen OpenDepartment(ClassicStore::Department department);

  Routine LoadRentalDiscounts();
  RoutineOf<bool> LoadRecommendedItems();
  Routine RunChild(Ref<BaseCommand> child);

  Ref<BaseCommand> activeCommand;  // null while the home screen is shown
  Ref<::Run> lockBelow;
  Ref<ZazUrazHomePanel> zazUrazHomePanel;
  Ref<NavbarPanel> navbarPanel;
  Ref<ClickListener> clicks;
};

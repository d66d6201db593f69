#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/deeplinks/DeepLink.h"
#include "core/events/ApplicationEventManager.h"
#include "menu/NavHandle.h"

class ClickListener;
class HeaderPanel;
struct Player;

// The bar above the menus: who is signed in, what they own, the way back. There is one. It shows the handle on top of
// a stack to which every screen adds its own, and never takes one away by itself.
class HeaderCommand final : public TypedBaseCommand<HeaderCommand> {
 public:
  static Ref<HeaderCommand> Create(BaseCommand* parent);  // or the one there is
  static HeaderCommand* Instance() { return *instance; }

  // Usual choices of what to show
  static constexpr PlayerDataFlags currencies = PlayerDataFlags::SoftCurrency | PlayerDataFlags::HardCurrency,
                                   currencyAndPasses = currencies | PlayerDataFlags::TimerAndPasses,
                                   allExceptClub = currencies | PlayerDataFlags::Level | PlayerDataFlags::Tier,
                                   allExceptProfile = allExceptClub | PlayerDataFlags::TimerAndPasses,
                                   profileAndTier = PlayerDataFlags::Profile | PlayerDataFlags::Tier,
                                   profileLevelTier = profileAndTier | PlayerDataFlags::Level;

  NavHandlePtr CreateHandle(const NavHandlePtr& handle);  // puts it on top
  void DestroyHandle(const NavHandlePtr& handle);
  void UpdateHandle(const NavHandlePtr& handle);  // after a change; nothing happens to one that isn't shown
  void HideHandle(const NavHandlePtr& handle, bool isVisible, HeaderMode mode);
  void Reset();  // forgets the handles of all screens

  void HidePanel(bool hide);
  void EnableButtons(bool enable, bool excludeBackButton);  // of the small header

  std::function<void(const DeepLinkPtr&)> onButtonPushed;  // where to go; the main menu sees to it

 private:
  Routine RunInternal() override;
  void Destroyed() override;

  void PreparePanel();
  void ShowTop();
  Routine Show(NavHandlePtr handle);

  Routine ClickLoop();
  void HandleClick(const std::string& name);
  void Go(const DeepLinkPtr& link);
  void OpenPurchaseFlow(bool forCoins);
  void OpenCountryClub();

  void ListenToPlayer();
  void OnPlayerUpdate(Player& player);
  void UpdatePasses();
  Routine WaitForNewPass();

  std::vector<NavHandlePtr> allHandles;  // the last one is on top
  NavHandlePtr currentHandle;
  Ref<HeaderPanel> headerPanel;
  Ref<::Run> clickLoop, passTimer;

  static inline ProcessWide<Weak<HeaderCommand>> instance;
};

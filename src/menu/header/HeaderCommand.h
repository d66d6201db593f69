#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/ApplicationEventManager.h"
#include "core/events/DeepLink.h"
#include "menu/header/NavHandle.h"

class HeaderPanel;
class HeaderPasses;
class HeaderScreens;
class PlayTween;
struct Player;
struct PowerUpDef;

// The bar above the menus, with the player's data and the back button. There is one instance. It shows the top of a
// stack of handles; each screen adds its own and must remove it again.
class HeaderCommand final : public TypedBaseCommand<HeaderCommand> {
 public:
  static Ref<HeaderCommand> Create(BaseCommand* parent);  // or returns the existing one
  static HeaderCommand* Instance() { return *instance; }

  // New handles, named after the player data that they show
  static constexpr PlayerDataFlags currencies = PlayerDataFlags::SoftCurrency | PlayerDataFlags::HardCurrency,
                                   levelAndTier = PlayerDataFlags::Level | PlayerDataFlags::Tier,
                                   profileAndTier = PlayerDataFlags::Profile | PlayerDataFlags::Tier,
                                   AllExceptCCProfileData = currencies | levelAndTier;
  static NavHandlePtr TemplateAllVisible() { return Make(PlayerDataFlags::All); }
  static NavHandlePtr TemplateNone() { return Make(PlayerDataFlags::None); }
  static NavHandlePtr TemplateNoPlayerData() { return TemplateNone(); }
  static NavHandlePtr TemplateCurrency() { return Make(currencies); }
  static NavHandlePtr TemplateCurrencyAndPasses() { return Make(currencies | PlayerDataFlags::TimerAndPasses); }
  static NavHandlePtr TemplateHardCurrencyOnly() { return Make(PlayerDataFlags::HardCurrency); }
  static NavHandlePtr TemplateAllExceptCC() { return Make(AllExceptCCProfileData); }
  static NavHandlePtr TemplateAllExceptProfile() {
    return Make(AllExceptCCProfileData | PlayerDataFlags::TimerAndPasses);
  }
  static NavHandlePtr TemplateProfileLevelTier() { return Make(PlayerDataFlags::Profile | levelAndTier); }
  static NavHandlePtr TemplateProfileAndTier() { return Make(profileAndTier); }

  NavHandlePtr CreateHandle(const NavHandlePtr& handle);  // puts it on top
  void DestroyHandle(const NavHandlePtr& handle);
  void DestroyHandleNoBack(const NavHandlePtr& handle);  // the header stays as it is until another handle is shown
  Routine RemoveHandle(NavHandlePtr handle);             // for screens that wait while they close
  void RemoveCurrent() { DestroyHandle(currentHandle); }
  void UpdateHandle(const NavHandlePtr& handle);  // call after a change; ignored unless the handle is shown
  void HideHandle(const NavHandlePtr& handle, bool isVisible, HeaderMode mode);
  void Reset();  // forgets the handles of all screens

  // Screens that the header itself has opened on top of the current one
  bool HasScreen() const;
  void CloseScreens();

  void EnableButtons(bool enable, bool excludeBackButton);  // of the small header
  void EnableCountryClubInfo(bool enable);
  void ShowGoals();        // refreshes the goals
  void UpdateGoalsHint();  // the hint to reach goals, or to collect rewards
  void SetProfileBlip();   // shows the number of unseen pieces of gear

  bool ProfileAvailable() const { return Shows(currentHandle->profileData, PlayerDataFlags::Profile); }
  void SelectProfile();

  // Targets of the tutorial's pointer; null without a header
  GameObject* ProfileFTEReference() const;
  GameObject* GoalsFTEReference() const;
  GameObject* BackButtonFTEReference() const;
  PlayTween* MainPanelPlayTween() const;  // shows the big header

  std::function<void(const DeepLinkPtr&)> onButtonPushed;  // handled by the main menu
  Event<void(bool isShown)> OnDisplayBoost;                // dialog with the remaining time of power-ups
  Event<void(const PowerUpDef&)> OnMembershipRenewal;      // the membership to buy

 private:
  static NavHandlePtr Make(PlayerDataFlags shown) { return std::make_shared<NavHandle>(shown); }

  Routine RunInternal() override;
  void Destroyed() override;

  void PreparePanel();
  void ShowTop();
  void ResetBackButton() const;
  Routine Show(NavHandlePtr handle);

  Routine ClickLoop();
  Routine HandleClick(Ref<GameObject> clicked);
  void Go(const DeepLinkPtr& link);
  void OpenCountryClub();

  void ListenToPlayer();
  void OnPlayerUpdate(Player& player);

  std::vector<NavHandlePtr> allHandles;  // the last one is on top
  NavHandlePtr currentHandle;
  Ref<HeaderPanel> headerPanel;
  Ref<HeaderScreens> screens;
  Ref<HeaderPasses> passes;
  Ref<::Run> clickLoop;

  static inline ProcessWide<Weak<HeaderCommand>> instance;
};

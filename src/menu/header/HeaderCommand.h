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

// The bar above the menus: who is signed in, what they own, the way back. There is one. It shows the handle on top of
// a stack to which every screen adds its own, and never takes one away by itself.
class HeaderCommand final : public TypedBaseCommand<HeaderCommand> {
 public:
  static Ref<HeaderCommand> Create(BaseCommand* parent);  // or the one there is
  static HeaderCommand* Instance() { return *instance; }

  // New handles, by what they show of the player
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
  void DestroyHandleNoBack(const NavHandlePtr& handle);  // what it shows stays until another one is shown
  Routine RemoveHandle(NavHandlePtr handle);             // for screens that wait while they close
  void RemoveCurrent() { DestroyHandle(currentHandle); }
  void UpdateHandle(const NavHandlePtr& handle);  // after a change; nothing happens to one that isn't shown
  void HideHandle(const NavHandlePtr& handle, bool isVisible, HeaderMode mode);
  void Reset();  // forgets the handles of all screens

  // What the header has opened itself, over the screen in front.
  bool HasScreen() const;
  void CloseScreens();

  void EnableButtons(bool enable, bool excludeBackButton);  // of the small header
  void EnableCountryClubInfo(bool enable);
  void ShowGoals();        // as they are known now
  void UpdateGoalsCall();  // to reach them, or to collect what they bring
  void SetProfileBlip();   // how many pieces of gear the player hasn't seen yet

  bool ProfileAvailable() const { return Shows(currentHandle->profileData, PlayerDataFlags::Profile); }
  void SelectProfile();

  // What the tutorial points at; absent while there is no header
  GameObject* ProfileFTEReference() const;
  GameObject* GoalsFTEReference() const;
  GameObject* BackButtonFTEReference() const;
  PlayTween* MainPanelPlayTween() const;  // brings the big header in

  std::function<void(const DeepLinkPtr&)> onButtonPushed;  // where to go; the main menu sees to it
  Event<void(bool isShown)> OnDisplayBoost;                // the times that power-ups have left
  Event<void(const PowerUpDef&)> OnMembershipRenewal;      // the one to buy

 private:
  static NavHandlePtr Make(PlayerDataFlags shown) { return std::make_shared<NavHandle>(shown); }

  Routine RunInternal() override;
  void Destroyed() override;

  void PreparePanel();
  void ShowTop();
  void LetArrowRest() const;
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

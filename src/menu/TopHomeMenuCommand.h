#pragma once
#include "core/commands/CommandHook.h"
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"
#include "core/terms/SwingDeviceType.h"
#include "events/shootouts/model/ShootoutsData.h"
#include "events/shootouts/model/ShootoutsModel.h"
#include "menu/header/NavHandle.h"
#include "tutorial/tours/FTEPointerCommand.h"

class ClickListener;
class LoadProfileCommand;
class MainMenuCardCommand;
class SystemMessageCommand;
class TopFooterNavCommand;
class TopHomeMenuPanel;

// The home screen. Passes clicks as links to the main menu, which runs the features and suspends the home screen while
// one is open.
class TopHomeMenuCommand final : public TypedBaseCommand<TopHomeMenuCommand> {
 public:
  // `startLink` is followed once the screen is loaded. `profile` provides the level-up notices.
  static Ref<TopHomeMenuCommand> Create(BaseCommand* parent, const Ref<LoadProfileCommand>& profile,
                                        const DeepLinkPtr& startLink, const ShootoutsDataPtr& shootouts);

  std::function<void(const DeepLinkPtr&)> onButtonPushed;
  Ref<::Run> news;  // still loading; the cards wait for it

  bool IsLoaded() const { return isLoaded; }
  bool AppExitAlreadyShowing() const { return IsSuspended() || IsInputLocked(); }
  ShootoutsModelPtr ShootoutsModel() const;
  void UpdateTurfWarEvent();

 private:
  void OnRun() override;
  void OnSuspend() override;
  void OnResume() override;
  void Destroyed() override;
  void SetLockInputInternal(bool isLocked) override;

  // The start, in order
  Routine RunMenu();
  Routine LoadGoalsAchievementsStatus();
  Routine DisplayConsent();
  Routine CheckSwingDeviceSession();
  Routine SetupGearProgress();
  Routine DisplayPromptForLoad();
  Routine SetupFinishedGame();
  Routine RunHomeMenu();
  Routine ShowNews();

  void CreateHandle();
  void FadeInAvatar();
  Routine LoadAvatar();
  void ShowMenuCards();
  void OnSelection(const DeepLinkPtr& link);
  void Animate(Routine movement);  // replaces the running animation

  void ResetClickLoop();
  void StopClickLoop();
  Routine ClickLoop();
  void HandlePlay();
  void Go(const DeepLinkPtr& link);

  Routine CheckLevelUp();
  DeepLinkPtr NextLevelUp() const;
  void CheckForMandatoryFte();
  void StartTour(const FTEPointerCommand::Tour& tour);
  void ChangeDeviceMode(SwingDeviceType device);
  void ChangeSwingPresentation();

  Ref<LoadProfileCommand> profile;
  ShootoutsDataPtr shootoutsData;
  Ref<TopHomeMenuPanel> panel;
  Ref<MainMenuCardCommand> menuCards;
  Ref<TopFooterNavCommand> footer;
  NavHandlePtr navHandle;
  DeepLinkPtr startLink;
  SwingDeviceType swingDeviceMode = SwingDeviceType::None;  // device that the screen was laid out for
  Ref<SystemMessageCommand> messages;                       // after a game
  Ref<BaseCommand> activeFteCommand;                        // the tutorial's pointer
  Ref<BaseCommand> versionCheck;
  Ref<ClickListener> clicks;
  Ref<::Run> clickLoop, movement;
  bool isLoaded = false;
};

#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/deeplinks/DeepLink.h"
#include "menu/NavHandle.h"

class ClickListener;
class TopFooterNavCommand;
class TopHomeMenuPanel;

// The home screen. It opens no feature itself: whatever is pressed goes to the main menu as a navigation target, which
// suspends the screen for as long as the feature runs.
class TopHomeMenuCommand final : public TypedBaseCommand<TopHomeMenuCommand> {
 public:
  std::function<void(const DeepLinkPtr&)> onButtonPushed;

  bool IsLoaded() const { return isLoaded; }
  bool AppExitAlreadyShowing() const { return IsSuspended() || IsInputLocked(); }

 private:
  void OnRun() override;
  void OnSuspend() override;
  void OnResume() override;
  void Destroyed() override;

  Routine RunMenu();
  Routine LoadGoalsAchievementsStatus();
  Routine ShowMessages();
  Routine RunHomeMenu();

  void Animate(Routine movement);  // in place of the one under way
  void ResetClickLoop();
  void StopClickLoop();
  Routine ClickLoop();
  void HandleClick(const std::string& name);
  Routine AskToQuit();
  void Go(const DeepLinkPtr& link);

  Ref<TopHomeMenuPanel> panel;
  Ref<TopFooterNavCommand> footer;
  NavHandlePtr navHandle;
  DeepLinkPtr startLink;  // that a message left
  Ref<ClickListener> clicks;
  Ref<::Run> clickLoop, movement;
  bool isLoaded = false;
};

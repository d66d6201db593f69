#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/deeplinks/DeepLink.h"
#include "menu/Destinations.h"

class AvatarDisplayCommand;
class TopHomeMenuCommand;
struct BaseEvent;

// The menus' hub. Brings up the home screen and runs one feature at a time for the navigation targets that buttons,
// messages and addresses name. Its main routine only starts it; it works until a game or another sign-in begins.
class TopMainMenuCommand final : public TypedBaseCommand<TopMainMenuCommand> {
 public:
  static Ref<TopMainMenuCommand> Create(BaseCommand* parent, const DeepLinkPtr& startLink);

  void DispatchDeepLink(const DeepLinkPtr& link);
  // The same kind of feature as the one that is running changes nothing.
  void RunFeature(const Feature& feature);
  void SignOut();  // and begin anew

 private:
  Routine RunInternal() override;
  void Destroyed() override;

  // The start, in order
  Routine LoadGoalMilestones();
  Routine LoadClubResults();
  Routine PrepareScene();
  Routine LoadProfile();
  Routine ShowRentalNotice();
  void ShowHome();
  void ListenToEvents();

  Routine RunToEnd(Feature feature);
  void RunAndExit(const Feature& game);
  void SuspendHome();
  Routine ResumeHome();

  void OnRavorerEventReceived(const BaseEvent& event);
  void OnUrgentMessage();
  Routine ShowUrgentMessages();
  Routine UpdateClubContest();

  Ref<BaseCommand> activeCommand;  // home, or the feature in front of it
  Ref<TopHomeMenuCommand> homeMenuCommand;
  Ref<AvatarDisplayCommand> avatarDisplay;
  DeepLinkPtr startLink;  // followed once the menu stands
};

#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"

class AvatarDisplayCommand;
class BasePanel;
class LoadProfileCommand;
class MenuNews;
class SystemMessageCommand;
class TopHomeMenuCommand;
class TournamentResultsCommand;
struct Feature;
struct ShootoutsData;

// The main menu. Shows the home screen and runs one feature at a time for the links of buttons, messages and addresses.
// `RunInternal` only starts the menu: the command stays until a game begins or the player signs out.
class TopMainMenuCommand final : public TypedBaseCommand<TopMainMenuCommand> {
 public:
  TopMainMenuCommand();
  static Ref<TopMainMenuCommand> Create(BaseCommand* parent, const DeepLinkPtr& startLink);

  bool hasFreshProfile = false;  // the profile was loaded by the sign-in just now

  void DispatchDeepLink(const DeepLinkPtr& link);
  // Does nothing if the same kind of feature is already open, except for a store with a new promotion.
  void RunFeature(const Feature& feature);
  void DestroyAvatar();  // games bring their own
  void SignOut();        // and restarts the client

  // Data that features pass on to later ones
  const std::shared_ptr<ShootoutsData> shootoutsData;
  Ref<BasePanel> versusPanel;  // stays up until the game has loaded
  TopHomeMenuCommand* Home() const;
  bool IsAtHome() const;

 private:
  Routine RunInternal() override;

  // The start, in order
  Routine LoadGoalMilestones();
  Routine FollowWeeks();
  Routine LoadNews();
  Routine PrepareScene();
  Routine ConnectSwingDevice();
  Routine LoadProfile();
  Routine ShowRentalNotice();
  void ShowTournamentResults();
  Routine PrepareAvatar();
  void OnAvatarGenderChange(bool isMale);
  void ShowHome(const Ref<::Run>& loading);
  Routine AnnounceSpenderAwards();
  void UpdateCountryClub();
  void LoadFriends();

  void Refuse(const std::string& reason);
  void Open(const Feature& feature);
  RoutineOf<bool> MayLeaveRoom();
  Routine AskToLeave(Feature feature);
  Routine RunToEnd(Feature feature);
  void RunAndExit(const Feature& game);
  void SuspendHome();
  Routine ResumeHome();

  // Events
  void ListenToHeader();
  void ListenToEvents();
  void OnSaveAccountDisplay(bool isShown);
  void OnUrgentMessage();
  Routine ShowUrgentMessages();

  Ref<BaseCommand> activeCommand;  // home, or the feature in front of it
  Ref<::Run> displayingBoost;
  Ref<TopHomeMenuCommand> homeMenuCommand;
  Ref<LoadProfileCommand> profile;
  Ref<AvatarDisplayCommand> avatarDisplay;
  Ref<TournamentResultsCommand> tournamentResults;
  Ref<MenuNews> news;
  Ref<BaseCommand> refusal;  // the dialog that says why a link leads nowhere
  Ref<SystemMessageCommand> urgentNews;
  DeepLinkPtr startLink;  // the home screen follows it once loaded
  int urgentMessages = 0;
  bool isAskingToLeave = false;
};

#pragma once
#include "core/commands/TypedBaseCommand.h"

class BackdropCoverPanel;
class CC_AutoJoinClubEntry;
class CCAutoJoinHomePanel;
class ClickListener;
class ConfirmPanel;
struct BaseEvent;

// The club finder: clubs that take new members, to look at and to join, and the way to a club of one's own. It ends
// when the player has found one. Whether they have, their club tells.
class CCAutoJoinHomeCommand final : public TypedBaseCommand<CCAutoJoinHomeCommand> {
 public:
  enum class CommandResult { NoClubJoined, ClubJoined, ToolsSection, ClubCreated };
  CommandResult result = CommandResult::NoClubJoined;

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  void ShowPanels();
  Routine LetChoose();  // until the player has a club, or leaves
  Routine React(Ref<GameObject> clicked);
  Routine ReactToClub(Ref<CC_AutoJoinClubEntry> entry, Ref<GameObject> clicked);

  Routine ShowAskedClubs();
  void OnEventReceived(const BaseEvent& event);

  Routine FindJoinableClubs();
  Routine StartSearch();
  Routine LoadSearchResults(std::string text);

  Routine JoinClub(Ref<CC_AutoJoinClubEntry> entry);
  Routine AutoJoinClub();
  Routine CreateClub();
  Routine ManageRequests();
  Routine ShowCountryClubInfoScreen(std::int32_t clubId);
  Routine DisplayAlreadyInClubError();
  Routine Show(Ref<ConfirmPanel> dialog, std::string header);

  Ref<BackdropCoverPanel> backdropPanel;
  Ref<CCAutoJoinHomePanel> homePanel;
  Ref<ClickListener> click;  // of the current wait
  bool isSearching = false;
  bool wasLetIn = false;  // by a club that was asked, while the player was here
};

#pragma once
#include "core/commands/TypedBaseCommand.h"

class BackdropCoverPanel;
class CC_AutoJoinClubEntry;
class CCAutoJoinHomePanel;
class ClickListener;
class ConfirmPanel;
struct BaseEvent;

// The club finder: lists clubs to join, and lets the player found one. Ends when the player has joined a club;
// CCLogic::IsInClub() tells whether this happened.
class CCAutoJoinHomeCommand final : public TypedBaseCommand<CCAutoJoinHomeCommand> {
 public:
  enum class CommandResult { NoClubJoined, ClubJoined, ToolsSection, ClubCreated };
  CommandResult result = CommandResult::NoClubJoined;

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  void ShowPanels();
  Routine RunClubSelection();  // until the player has a club, or leaves
  Routine React(Ref<GameObject> clicked);
  Routine ReactToClub(Ref<CC_AutoJoinClubEntry> entry, Ref<GameObject> clicked);

  Routine ShowRequestedClubs();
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
  bool wasLetIn = false;  // a club accepted a pending request while this screen was open
};

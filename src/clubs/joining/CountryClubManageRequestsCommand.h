#pragma once
#include "clubs/joining/CCAutoJoinManageRequestsPanel.h"
#include "core/commands/TypedBaseCommand.h"
#include "net/transport/SendOptions.h"

class ConfirmPanel;
struct CCInvitation;

// Manages the pending requests and invitations of the player's club or, without a club, those of the player. Ends when
// a player without a club has joined one.
class CountryClubManageRequestsCommand final : public TypedBaseCommand<CountryClubManageRequestsCommand> {
 public:
  enum class CommandResult { None, ToolsSection };
  CommandResult result = CommandResult::None;

 private:
  using PendingClubs = CCAutoJoinManageRequestsPanel::PendingClubs;

  Routine RunInternal() override;
  void ShowHeader();
  void Log(const char* event) const;
  Routine ReactToClub(Ref<CC_ClubInvitationEntry> entry, Ref<GameObject> clicked);
  Routine ReactToPlayer(Ref<FriendEntry> entry, Ref<GameObject> clicked);

  Routine GetClubInfo();
  Routine UpdatePanelVisuals(SendOptions options);
  RoutineOf<FriendsLogic::Friends> GetClubJoinRequestsFromPlayers(SendOptions options);
  RoutineOf<std::shared_ptr<FriendData>> GetRequestFriendData(std::shared_ptr<CCInvitation> request,
                                                              SendOptions options);

  Routine AcceptRequest(Ref<CC_ClubInvitationEntry> entry);
  Routine DenyRequest(Ref<CC_ClubInvitationEntry> entry);
  Routine CancelRequest(Ref<CC_ClubInvitationEntry> entry);
  Routine AcceptRequest(Guid inviteCode, Ref<FriendEntry> entry);
  Routine DenyRequest(Guid inviteCode, Ref<FriendEntry> entry);
  Routine ShowClubIsFull();
  RoutineOf<bool> Answer(Guid inviteCode, bool accept);
  RoutineOf<bool> Ask(Ref<ConfirmPanel> question, std::string header);

  std::shared_ptr<CountryClubData> club;  // null for players without a club
  Ref<CCAutoJoinManageRequestsPanel> requestsPanel;
  Ref<ClickListener> click;  // of the current wait
  int lastReload = 0;        // older reloads are ignored
};

#pragma once
#include "clubs/joining/CCAutoJoinManageRequestsPanel.h"
#include "core/commands/TypedBaseCommand.h"
#include "net/transport/SendOptions.h"

class ConfirmPanel;
struct CCInvitation;

// Who wants to join the club and whom it has invited; or, for a player without one, which clubs have invited them and
// which they have asked. It ends when such a player has joined a club.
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

  std::shared_ptr<CountryClubData> club;  // the member's own
  Ref<CCAutoJoinManageRequestsPanel> requestsPanel;
  Ref<ClickListener> click;  // of the current wait
  int lastReload = 0;        // What an older one brings doesn't count.
};

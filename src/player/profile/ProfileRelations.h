#pragma once
#include <memory>
#include <optional>

#include "engine/object/Component.h"
#include "net/records/PlayerInfoData.h"
#include "player/profile/ProfileStatsPanel.h"

class BaseCommand;
class FriendRequestConfirmatonPanel;

// The actions that a profile offers on another player: friendship, blocking, and club invitations, requests and gifts.
class ProfileRelations final : public Component {
 public:
  using FriendButton = ProfileStatsPanel::FriendButton;
  static FriendButton ButtonFor(const std::string& userId);

  void Init(BaseCommand* ofProfile, const std::shared_ptr<Player>& shown, const std::optional<PlayerInfoData>& card);
  Routine LoadCCInvitationStatus();
  void ShowOn(ProfileStatsPanel* panel);
  Routine HandleClick(std::string button);  // ignores unknown buttons

 private:
  enum class FriendAction { Remove, Send, Decline, Accept };
  Routine AddFriend();
  Routine RemoveFriend() { return RunRemoveConfirmationPanel(FriendAction::Remove); }
  Routine DeclineFriend() { return RunRemoveConfirmationPanel(FriendAction::Decline); }
  Routine RunRemoveConfirmationPanel(FriendAction action);
  RoutineOf<bool> RequestFriend(FriendAction action);  // false after a failure, which the player has seen
  Routine BlockUser();
  Routine UnblockUser();
  Routine CCInviteUser();
  Routine CCRequestUser();
  Routine CCGiftUser();

  Weak<BaseCommand> profile;
  std::shared_ptr<Player> player;
  std::optional<PlayerInfoData> playerInfoData;  // set only if the profile was opened by a numeric id
  Weak<ProfileStatsPanel> profilePanel;
  Ref<FriendRequestConfirmatonPanel> confirmationPanel;
  bool isPlayerInvitedToCC = false;
};

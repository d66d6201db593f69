#pragma once
#include <memory>
#include <optional>

#include "engine/object/Component.h"
#include "net/records/PlayerInfoData.h"
#include "player/profile/ProfileStatsPanel.h"

class BaseCommand;
class FriendRequestConfirmatonPanel;

// What a profile offers towards another player: friendship, blocking, and what clubs have for them.
class ProfileRelations final : public Component {
 public:
  using FriendButton = ProfileStatsPanel::FriendButton;
  static FriendButton ButtonFor(const std::string& userId);

  void Init(BaseCommand* ofProfile, const std::shared_ptr<Player>& shown, const std::optional<PlayerInfoData>& card);
  Routine LoadCCInvitationStatus();
  void ShowOn(ProfileStatsPanel* panel);
  Routine HandleClick(std::string button);  // nothing happens for one that it doesn't know

 private:
  enum class FriendAction { Remove, Send, Decline, Accept };
  Routine AddFriend();
  Routine RemoveFriend() { return RunRemoveConfirmationPanel(FriendAction::Remove); }
  Routine DeclineFriend() { return RunRemoveConfirmationPanel(FriendAction::Decline); }
  Routine RunRemoveConfirmationPanel(FriendAction action);
  RoutineOf<bool> RequestFriend(FriendAction action);  // false: it has failed, and the player knows
  Routine BlockUser();
  Routine UnblockUser();
  Routine CCInviteUser();
  Routine CCRequestUser();
  Routine CCGiftUser();

  Weak<BaseCommand> profile;
  std::shared_ptr<Player> player;
  std::optional<PlayerInfoData> playerInfoData;  // when only the number was known
  Weak<ProfileStatsPanel> profilePanel;
  Ref<FriendRequestConfirmatonPanel> confirmationPanel;
  bool isPlayerInvitedToCC = false;
};

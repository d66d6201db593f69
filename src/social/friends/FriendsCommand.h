#pragma once
#include "core/commands/TypedBaseCommand.h"

class FriendPromoPanel;
class FriendsHomePanel;
class FriendsPageCommand;

// The friends screen: its tabs, and one page at a time below them.
class FriendsCommand final : public TypedBaseCommand<FriendsCommand> {
 public:
  enum class Result { Cancel, PlayGame, JoinInvitedGame };  // JoinInvitedGame: of the active invitation
  // The first five have tabs, in this order.
  enum class NavState { MyFriends, FindFriends, FriendRequests, ReferralBonus, BlockedPlayers, EditPlayers, None };

  // For use during a multiplayer game, which continues after a countdown.
  static Ref<FriendsCommand> CreateWithTimer(BaseCommand* parent);

  void RunCommand(NavState state);  // A page that calls this is destroyed inside the call.
  void OnPlay(const std::string& userId) { StartRoutine(PlayWith(userId)); }

  Result result = Result::Cancel;
  Ref<FriendsHomePanel> friendsHomePanel;

 private:
  void OnRun() override;
  void OnSuspend() override;
  void OnResume() override;
  void SetLockInputInternal(bool) override {}

  void CreateHandle();
  void ShowPromotion();
  Ref<FriendsPageCommand> CreatePage(NavState state);
  Routine PlayWith(std::string userId);
  RoutineOf<bool> SetUpGameWith(std::string userId);
  Routine ResumeTimer();

  bool showMPTimer = false;
  NavState currentState = NavState::None;
  Ref<FriendsPageCommand> page;
  Ref<FriendPromoPanel> friendPromoPanel;
};

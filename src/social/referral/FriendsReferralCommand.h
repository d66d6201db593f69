#pragma once
#include "social/friends/FriendsPageCommand.h"

class FriendsReferralCodePanel;

// The page on which players share their code, and new ones redeem a friend's. A code is the number of the account.
class FriendsReferralCommand final : public FriendsPageCommand {
 public:
  static void ShareCode(const std::string& targetApp);  // empty: the player chooses

 private:
  Routine Open() override;
  RoutineOf<bool> RunCodePanel();  // whether the player wants to equip the ball
  Routine Redeem(Ref<FriendsReferralCodePanel> panel);
  Routine Equip();
};

#pragma once
#include "social/friends/FriendsPageCommand.h"

class FriendsReferralCodePanel;

// The page where players share their referral code, and new players redeem a friend's. The code is the account number.
class FriendsReferralCommand final : public FriendsPageCommand {
 public:
  static void ShareCode(const std::string& targetApp);  // empty: the player chooses

 private:
  Routine Open() override;
  RoutineOf<bool> RunCodePanel();  // whether the player wants to equip the ball
  Routine Redeem(Ref<FriendsReferralCodePanel> panel);
  Routine Equip();
};

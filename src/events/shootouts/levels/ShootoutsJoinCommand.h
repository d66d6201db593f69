#pragma once
#include "events/shootouts/flow/ShootoutsBaseCommand.h"

// Enters the player into a level, for its fee.
class ShootoutsJoinCommand final : public ShootoutsBaseCommand {
 public:
  enum class DetailedResult { UnhandledError, Joined, NotEnoughCoins, NotEnoughCredits, InvalidSection, Refused };
  using PlayerStatus = ShootoutPlayerResults::PlayerState::Status;

  std::string sectionId;
  PlayerStatus playerStatus = PlayerStatus::NotJoined;  // before
  DetailedResult detailedResult = DetailedResult::UnhandledError;

 private:
  Routine RunShootoutsCommand() override;
};

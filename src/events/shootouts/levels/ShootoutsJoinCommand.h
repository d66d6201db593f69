#pragma once
#include "events/shootouts/flow/ShootoutsBaseCommand.h"

// Joins a level of the shootout and pays its entry fee.
class ShootoutsJoinCommand final : public ShootoutsBaseCommand {
 public:
  enum class DetailedResult { UnhandledError, Joined, NotEnoughCoins, NotEnoughCredits, InvalidSection, Refused };
  using PlayerStatus = ShootoutPlayerResults::PlayerState::Status;

  std::string sectionId;
  PlayerStatus playerStatus = PlayerStatus::NotJoined;  // before joining
  DetailedResult detailedResult = DetailedResult::UnhandledError;

 private:
  Routine RunShootoutsCommand() override;
};

#pragma once
#include <memory>
#include <string>

#include "multiplayer/match/identifier/MpGameIdentifier.h"

struct MpLobbyShootoutsNavSession;

// The coin game that was chosen: what to look for, and what to open when nobody has.
struct SelectedCoinGame {
  MpGameIdentifier::HoleGroup holeGroup = MpGameIdentifier::HoleGroup::Any;
  std::string entryFee;  // "-1": all coins
  std::string teeCode, name;
  std::string courseIdName, courseIdSearch;  // the course of a new game, and the one to search for
  std::shared_ptr<MpLobbyShootoutsNavSession> mpLobbyShootoutsNavSession;  // of a shootout's game
  bool playBot = false;
  bool isShowdownEntrant = false;
};

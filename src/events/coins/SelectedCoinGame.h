#pragma once
#include <memory>
#include <string>

#include "multiplayer/match/identifier/MpGameIdentifier.h"

struct MpLobbyShootoutsNavSession;

// The chosen coin game: what to search for, and the settings of a new game if none is found.
struct SelectedCoinGame {
  MpGameIdentifier::HoleGroup holeGroup = MpGameIdentifier::HoleGroup::Any;
  std::string entryFee;  // "-1": all coins
  std::string teeCode, name;
  std::string courseIdName, courseIdSearch;  // the course of a new game, and the one to search for
  std::shared_ptr<MpLobbyShootoutsNavSession> mpLobbyShootoutsNavSession;  // only for a shootout's game
  bool playBot = false;
  bool isShowdownEntrant = false;
};

#pragma once
#include <string>

#include "engine/object/Routine.h"

class BaseCommand;
struct SavedGame;

// What the player is asked before giving up a game.
struct WithdrawQuestion {
  std::string title, body, confirm;
  bool namesTheStake = false;

  static WithdrawQuestion OfActiveGame();
  static WithdrawQuestion OfSavedRound(const SavedGame& round);
};

// The player's loss when forfeiting a coin game. All members are empty if the room or its prize is unknown.
struct CoinGameStake {
  std::string entryFee, room, prize;
  bool isAllIn = false;

  // `entryFee` identifies the room. Both functions fetch the rooms' prizes if necessary.
  static RoutineOf<CoinGameStake> OfRoom(Ref<BaseCommand> parent, std::string entryFee);
  static RoutineOf<CoinGameStake> OfActiveGame(Ref<BaseCommand> parent);
  void LogForfeit(const std::string& eventName) const;
};

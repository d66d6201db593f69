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

// What a player loses who forfeits a coin game. All is empty for a room that isn't known, or whose prize isn't.
struct CoinGameStake {
  std::string entryFee, room, prize;
  bool isAllIn = false;

  // By the room's entry fee. These fetch the rooms' prizes if need be.
  static RoutineOf<CoinGameStake> OfRoom(Ref<BaseCommand> parent, std::string entryFee);
  static RoutineOf<CoinGameStake> OfActiveGame(Ref<BaseCommand> parent);
  void LogForfeit(const std::string& eventName) const;
};

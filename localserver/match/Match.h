#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "play/Round.h"
#include "play/Swing.h"
#include "world/World.h"

// What players have agreed to before the game, in credits. A room keeps it, and GameSetup charges everybody.
struct Stakes {
  int price = 0;      // that each player pays when the game begins
  int purse = 0;      // of a match, without what the house keeps: the winner wins half of it
  int skinValue = 0;  // for each skin
};

// One who plays. The seats stay in the order in which they began, and so does that of those who have left.
struct Seat {
  Player* player = nullptr;
  std::shared_ptr<Round> round;  // their card, their ball and their number in the room
  int side = 0;                  // those of one side play one ball: Green is 0, Gold 1
  int triesLeft = 0;             // of letting the clock run out
  int concessions = 0;
  bool hasLoaded = false;     // sees the next shot and waits for the others
  bool hasBegun = false;      // has seen the first one
  bool isOut = false;         // left, or was sent away
  bool isThere = true;        // to hear what happens
  bool hasSeenEnd = false;    // of the match
  bool isInShootout = false;  // for which these holes count
};

// Who has won a hole. Nobody has when it was halved.
struct HoleResult {
  int side = -1;
  int skins = 0;
};

// Values of the games of several players among the types of games.
enum GameKind : int { kStrokePlay = 1, kMatchPlay = 3, kAlternateShot = 8, kSkins = 9 };

// As the end of a game numbers them.
enum class EndReason {
  Regular,
  Drop,
  Forfeit,
  DisconnectMaxReached,
  DisconnectTimeout,
  HitBallTimeouts,
  ShotLoadTimeouts
};

enum class MatchPhase { Loading, Shot, Halted, Over };

// A game of several players, who play in turn. The server begins, times, scores and ends it.
struct Match {
  std::string gameId;
  std::string name;  // "Type=1;CourseId=LARK;..."
  int type = kStrokePlay;
  std::vector<Seat> seats;
  std::vector<HoleResult> holes;  // those that are complete

  MatchPhase phase = MatchPhase::Loading;
  std::int64_t phaseBegan = 0;  // by AwakeMilliseconds
  std::string stateId;  // of the turn, as the clients name it; none after a break, from which all come back anew
  int next = -1;        // the number of the actor whose turn it is; none once it is over

  Stakes stakes;
  int entryFee = 0, winnings = 0;  // coins
  int roomFee = 0;                 // by which coin rooms are known: -1 where all one's coins are at stake
  int shotTimeout = 90;            // seconds
  int triesAllowed = 2;
  bool endsWhenDecided = false;  // a coin game, on its last hole
  std::string shootoutId;        // of those whose seats say so
  int shootoutPhase = -1;
  int lastSide = -1;  // which was left alone and so has won, though it plays its holes of the shootout to the end

  std::string dropId, dropAsker;  // who asks to drop the game, while nobody has answered
  bool isDropped = false;         // all have agreed, and nobody has won
  std::optional<Swing> aim;       // that company has shown, before it swings

  bool IsCoinGame() const { return entryFee > 0; }
  bool IsTeamGame() const { return type == kAlternateShot; }
  bool IsMatchPlay() const { return type == kMatchPlay || IsTeamGame(); }
  bool IsRunning() const { return phase == MatchPhase::Loading || phase == MatchPhase::Shot; }

  Seat* FindSeat(const Player& player);
  Seat* FindSeat(int actor);
  const Seat* FindSeat(int actor) const { return const_cast<Match*>(this)->FindSeat(actor); }
  std::vector<int> Sides() const;      // that still play
  const Seat& SeatOf(int side) const;  // the first of its players
  const HoleCard& CardOf(int side) const { return SeatOf(side).round->Card(); }
  std::vector<Player*> Listeners() const;  // real players
};

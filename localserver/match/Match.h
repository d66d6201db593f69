#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "play/Round.h"
#include "play/Swing.h"
#include "world/World.h"

namespace localserver {

// Stakes in credits, agreed on in the room before the game. GameSetup charges every player.
struct Stakes {
  int price = 0;      // paid by each player when the game begins
  int purse = 0;      // of a match, without the house's share: the winner gets half of it
  int skinValue = 0;  // for each skin
};

// A player in a match. Seats never change their order, and players who have left keep theirs.
struct Seat {
  Player* player = nullptr;
  std::shared_ptr<Round> round;  // the player's card, ball and number in the room
  int side = 0;                  // players of one side share a ball: Green is 0, Gold 1
  int triesLeft = 0;             // timeouts before the player is out
  int concessions = 0;
  bool hasLoaded = false;     // has loaded the next shot and waits for the others
  bool hasBegun = false;      // has loaded the first shot
  bool isOut = false;         // left, or was sent away
  bool isThere = true;        // still receives events
  bool hasSeenEnd = false;    // of the match
  bool isInShootout = false;  // these holes count for a shootout
};

// The side that has won a hole; -1 if the hole was halved.
struct HoleResult {
  int side = -1;
  int skins = 0;
};

// The types of multiplayer games, as clients number them.
enum GameKind : int { kStrokePlay = 1, kMatchPlay = 3, kAlternateShot = 8, kSkins = 9 };

// Sent to clients as the number "ResultReason".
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
  std::string stateId;          // id of the turn, which clients send back; empty after an interruption
  int next = -1;                // number of the actor whose turn it is; -1 once the match is over

  Stakes stakes;
  int entryFee = 0, winnings = 0;  // coins
  int roomFee = 0;                 // identifies the coin room; -1: players stake all their coins
  int shotTimeout = 90;            // seconds
  int triesAllowed = 2;
  bool endsWhenDecided = false;  // for coin games, on the last hole
  std::string shootoutId;        // for the seats with `isInShootout`
  int shootoutPhase = -1;
  int lastSide = -1;  // the only side left: has won, but still plays its shootout holes; -1: none

  std::string dropId, dropAsker;  // open request to drop the game, and who asked
  bool isDropped = false;         // dropped or cancelled: nobody wins
  std::optional<Swing> aim;       // shown by a bot before the swing

  bool IsCoinGame() const { return entryFee > 0; }
  bool IsTeamGame() const { return type == kAlternateShot; }
  bool IsMatchPlay() const { return type == kMatchPlay || IsTeamGame(); }
  bool IsRunning() const { return phase == MatchPhase::Loading || phase == MatchPhase::Shot; }

  const Seat* FindSeat(const Player& player) const;
  const Seat* FindSeat(int actor) const;
  Seat* FindSeat(const Player& player) { return const_cast<Seat*>(std::as_const(*this).FindSeat(player)); }
  Seat* FindSeat(int actor) { return const_cast<Seat*>(std::as_const(*this).FindSeat(actor)); }
  std::vector<int> Sides() const;      // that still play
  const Seat& SeatOf(int side) const;  // the first of its players
  const HoleCard& CardOf(int side) const { return SeatOf(side).round->Card(); }
  std::vector<Player*> Listeners() const;  // real players
};

}  // namespace localserver

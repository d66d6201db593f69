#pragma once
#include <pugixml.hpp>
#include <string>
#include <vector>

#include "World.h"
#include "contests/Contests.h"

namespace localserver {

// Tournaments are contests (`contests/README.md`) of the kind "tournament". Their records have the format that the call
// router sends; dates, counts and prizes come from the contest. Elements that begin with a small letter stay on the
// server: the "code" needed to enter, the "club" and the "tiers" that may enter, the creator's share of the "purse" and
// the "payoutRule" that divides it, the "flagImage" and "teeMarker" of the holes, "walkIn" if playing the course's
// challenge enters the tournament, and "crowd" if the players of `World::Crowd` take part.

extern const ContestRules kTournamentRules;

bool IsTierReached(std::string_view tier, std::string_view least);  // by their names

std::vector<const Contest*> Tournaments(const World& world);  // earliest first
const Contest* FindTournament(const World& world, const std::string& id);
pugi::xml_node RecordOf(const Contest& tournament);        // updated from the contest
pugi::xml_node CurrentRoundOf(const Contest& tournament);  // in that record; round 1 if the tournament hasn't begun
bool IsWalkIn(const Contest& tournament);
bool IsChallenge(const Contest& tournament);           // scored by distance, not in strokes
pugi::xml_node KeptRecord(const Contest& tournament);  // as last written

// The phases in which a round is played. A phase that continues the previous results belongs to the same round.
struct PhasesOfRound {
  std::size_t first, last;
};
std::vector<PhasesOfRound> RoundsOf(const Contest& tournament);

enum class Stage { Future, Active, Past };
Stage StageOf(const Contest& tournament);

// A player's status in a tournament, and the reason for it.
struct EntryStatus {
  const char* name;
  int number;
  const char* reason;
  int reasonNumber;
};
extern const EntryStatus kCanEnter;
const EntryStatus& StatusOf(const Contest& tournament, const Player& player);

// `WriteRecord` writes a tournament as lists show it, with the player's status.
bool HasMatchWaiting(const Contest& tournament, const Player& player);  // in a bracket, to be played in time
void WriteRecord(const World& world, const Contest& tournament, const Player& player, pugi::xml_node record);
bool IsInRange(const Contest& tournament, const std::string& range);  // "Today", "Past3Days"; false if it ended before

// A round that can be played once only is used up as soon as it begins.
bool CanPlayRound(const Contest& tournament, const Player& player);
void BeginRound(World& world, const std::string& tournamentId, const Player& player);
void RefundTry(World& world, const Round& round, const Player& player);  // if no stroke was played
void Disqualify(World& world, const Round& round, const Player& player);
void RemovePlayNotices(const World& world, const Round& round,
                       Player& player);  // removes the notices to play if no try is left

// False if the tournament or its round ended while the game was being played.
bool StillCounts(const World& world, const Round& round);
std::string ClosedRoundEvent(const World& world, const Round& round);  // the event that tells its player

// The best round counts.
void PostScore(World& world, const std::string& tournamentId, const Player& player, int strokes, int par);
void PostChallenge(World& world, const std::string& tournamentId, const Player& player,
                   int score);  // hundredths of a foot

const Contest* FindChallengeOn(const World& world, const std::string& courseId);  // first open walk-in tournament

enum PlayType { kSingleTry = 1, kManyTries };
int PlayTypeOf(const pugi::xml_node& round);

}  // namespace localserver

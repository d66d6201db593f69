#pragma once
#include <pugixml.hpp>
#include <string>
#include <vector>

#include "World.h"
#include "contests/Contests.h"

// Tournaments are contests (`contests/README.md`) of the kind "tournament". Their records are written as the call
// router sends them; dates, counts and prizes come from the contest. What begins with a small letter stays here: the
// "code" that a tournament asks for, the "club" it is for and the only "tiers" that may enter, what its creator gave to
// the "purse" and by which "payoutRule" it is divided, the "flagImage" and "teeMarker" of its holes, "walkIn" when
// whoever plays the challenge of its course takes part, and "crowd" when players come who are seen nowhere else.

extern const ContestRules kTournamentRules;

bool IsTierReached(std::string_view tier, std::string_view least);  // by their names

std::vector<const Contest*> Tournaments(const World& world);  // the first to begin first
const Contest* FindTournament(const World& world, const std::string& id);
pugi::xml_node RecordOf(const Contest& tournament);        // as it is now
pugi::xml_node CurrentRoundOf(const Contest& tournament);  // in that record; the first before the beginning
bool IsWalkIn(const Contest& tournament);
bool IsChallenge(const Contest& tournament);           // whose score isn't in strokes
pugi::xml_node KeptRecord(const Contest& tournament);  // as it was written last

// The phases in which a round is played. One that goes on with the results of another belongs to the same round.
struct PhasesOfRound {
  std::size_t first, last;
};
std::vector<PhasesOfRound> RoundsOf(const Contest& tournament);

enum class Stage { Future, Active, Past };
Stage StageOf(const Contest& tournament);

// Where a player stands in a tournament, and why.
struct EntryStatus {
  const char* name;
  int number;
  const char* reason;
  int reasonNumber;
};
extern const EntryStatus kCanEnter;
const EntryStatus& StatusOf(const Contest& tournament, const Player& player);

// As lists have it, with where the player stands.
bool HasMatchWaiting(const Contest& tournament, const Player& player);  // in a bracket, where others don't wait long
void WriteRecord(const World& world, const Contest& tournament, const Player& player, pugi::xml_node record);
bool IsInRange(const Contest& tournament, const std::string& range);  // over since "Today" began or for "Past3Days"

// A round that can be played once only is used up as soon as it begins.
bool CanPlayRound(const Contest& tournament, const Player& player);
void BeginRound(World& world, const std::string& tournamentId, const Player& player);
void GiveBackTry(World& world, const Round& round, const Player& player);  // if it is still without a stroke
void Disqualify(World& world, const Round& round, const Player& player);
void EndCalls(const World& world, const Round& round, Player& player);  // to play, if this was the only try

// Whether its result will be taken. Not when the tournament, or its round, has ended while it was being played.
bool StillCounts(const World& world, const Round& round);
std::string NewsOfClosedRound(const World& world, const Round& round);  // the event that tells its player

// The best round counts.
void PostScore(World& world, const std::string& tournamentId, const Player& player, int strokes, int par);
void PostChallenge(World& world, const std::string& tournamentId, const Player& player,
                   int score);  // hundredths of a foot

const Contest* FindChallengeOn(const World& world, const std::string& courseId);  // to walk in, the first that is open

enum PlayType { kSingleTry = 1, kManyTries };
int PlayTypeOf(const pugi::xml_node& round);

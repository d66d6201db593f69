#pragma once
#include <optional>
#include <string_view>

#include "contests/Contest.h"
#include "contests/Rules.h"

namespace localserver {

class World;
struct Player;

// `World::contests` holds all contests that are planned, on or recently over.

// ---- Time
// Processes everything that is due by now, in order. Called before each request, so that contests are up to date even
// if the server didn't run.
void AdvanceContests(World& world);

// ---- Lookup
const Contest* FindContest(const World& world, const std::string& id);
std::vector<const Contest*> ContestsOf(const World& world, std::string_view kind);  // by start

std::vector<Standing> Ranking(const Contest& contest, const std::string& group = "", std::optional<int> phase = {});
std::optional<Standing> StandingOf(const Contest& contest, const std::string& id, std::optional<int> phase = {});

// Ranks groups by their entrants' total, for instance clubs by their members. `entrant` is the best of each group.
std::vector<Standing> RankingOfGroups(const Contest& contest, std::optional<int> phase = {});

struct Pair {
  const Entrant *first = nullptr, *second = nullptr;  // either may be missing
  const Entrant* winner = nullptr;                    // once the phase is over
};
std::vector<Pair> Pairs(const Contest& contest, int phase);

// The entrants among whom the current phase's cut decides: those who have played in it. The contest must be on.
std::vector<Standing> RankingForCut(const Contest& contest, const std::string& group);
int CountSurvivors(const Phase& phase, int players);  // how many of the players survive the phase's cut

// All entrants with a place, group by group, the best first. Entrants who share a place also share its prizes.
std::vector<Winner> Winners(const Contest& contest);

// ---- Entry and results
enum class Entry { Done, IsIn, Closed, Full, TooPoor };

// Takes the fee. Eliminated players can enter again while entry is open.
Entry EnterContest(World& world, const std::string& contestId, Player& player, const std::string& group = "");
// Without a fee. The entrant needn't be a player.
Entry AddEntrant(World& world, const std::string& contestId, const std::string& entrantId,
                 const std::string& group = "");
void LeaveContest(World& world, const std::string& contestId, const std::string& entrantId);

// Counts as eliminated by the cut.
void GiveUpContest(World& world, const std::string& contestId, const std::string& entrantId);

// Returns false if the entrant can't post a result now.
bool PostResult(World& world, const std::string& contestId, const std::string& entrantId, long long score,
                const std::string& card = "");

// ---- Events
// Sends an event with the next call of the player's client. Clients that start later load the new state anyway.
void TellIfOnline(World& world, const std::string& id, const std::string& event);

// ---- Creating and changing
// Creates a contest that players ask for: a battle, a club's tournament, a game in a room. `plan` has the form of a
// schedule entry. Without `begins` the contest starts at once.
Contest& BeginContest(World& world, const pugi::xml_node& plan, const std::string& id = "", std::int64_t begins = 0);

// Gives write access for changes that the functions above don't make. Without this call, only changes by the rules are
// saved.
Contest& ChangeContest(World& world, const std::string& id);

void CancelContest(World& world, const std::string& id);  // deletes the contest; not from a rule function

// Ends the phase at once. Later phases and the next contest of the plan begin earlier by the time saved.
void EndPhase(World& world, Contest& contest);
// Ends the phase of the running contest with this name or id. If none is on, the next planned one begins. Returns null
// if there is no such contest.
const Contest* SkipToNextPhase(World& world, const std::string& name);

}  // namespace localserver

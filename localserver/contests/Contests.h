#pragma once
#include <optional>
#include <string_view>

#include "contests/Contest.h"
#include "contests/Rules.h"

class World;
struct Player;

// All contests stand in `World::contests`: those that are coming, on, or over for not too long.

// ---- Time
// Lets everything happen that is due by now, in its order. The server does it before each call, so that a contest that
// is looked at stands where it would, had the server run all the time.
void AdvanceContests(World& world);

// ---- Looking
const Contest* FindContest(const World& world, const std::string& id);
std::vector<const Contest*> ContestsOf(const World& world, std::string_view kind);  // the first to begin first

std::vector<Standing> Ranking(const Contest& contest, const std::string& group = "", std::optional<int> phase = {});
std::optional<Standing> StandingOf(const Contest& contest, const std::string& id, std::optional<int> phase = {});

// The groups by what their entrants have together, for instance clubs by their members. `entrant` is the best of each.
std::vector<Standing> RankingOfGroups(const Contest& contest, std::optional<int> phase = {});

struct Pair {
  const Entrant *first = nullptr, *second = nullptr;  // either may be missing
  const Entrant* winner = nullptr;                    // once the phase is over
};
std::vector<Pair> Pairs(const Contest& contest, int phase);

int CountOfStaying(const Phase& phase, int players);  // of so many who have played, those whom its cut spares

// Everybody who has a place, the best of each group first. Who shares a place shares its prizes, to the last coin.
std::vector<Winner> Winners(const Contest& contest);

// ---- Taking part
enum class Entry { Done, IsIn, Closed, Full, TooPoor };

// Takes the fee. Who was cut can enter again, while entrants are taken.
Entry EnterContest(World& world, const std::string& contest, Player& player, const std::string& group = "");
// Without a fee, and not only for players.
Entry AddEntrant(World& world, const std::string& contest, const std::string& id, const std::string& group = "");
void LeaveContest(World& world, const std::string& contest, const std::string& id);

void GiveUpContest(World& world, const std::string& contest,
                   const std::string& id);  // they are out as if they were cut

// False: no results are taken now, or not from them.
bool PostResult(World& world, const std::string& contest, const std::string& id, long long score,
                const std::string& card = "");

// ---- Telling
// Whose client runs hears of it, when it calls the next time. The others find what concerns them at their next start.
void TellIfOnline(World& world, const std::string& id, const std::string& event);

// ---- Making and changing
// One that players ask for: a battle, a club's tournament, a game in a room. `plan` is written like an entry of the
// schedule, or is one that begins only on demand. It begins at once, unless that is to be later.
Contest& BeginContest(World& world, const pugi::xml_node& plan, const std::string& id = "", std::int64_t begins = 0);

// For what the functions above don't do. Whatever is changed elsewhere than in here and in the rules isn't kept.
Contest& ChangeContest(World& world, const std::string& id);

void CallOffContest(World& world, const std::string& id);  // as if it had never been; not from a rule function

// Ends the phase at once. Those after it, and the contest that follows, come earlier by as much.
void EndPhase(World& world, Contest& contest);
// The same for who only knows a name or id: the first that is on, otherwise the first to come, which then begins. None:
// there is no such contest.
const Contest* MoveOn(World& world, const std::string& name);

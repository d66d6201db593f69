/*
 * Runs wars between two clubs, from the passes that members use beforehand to the spoils at the
 * end. `CallForTurfWar` joins a club that is searching or begins a new contest, `CountForTurfWar`
 * adds the coins won during the battle, and `OnPhase` settles the war once it is over. The
 * contest's record names the two clubs, while passes, trophies and season figures are kept in the
 * clubs' own elements. The describing functions read both to fill replies and events.
 */
#include "TurfWars.h"

#include <algorithm>
#include <cmath>
#include <functional>

#include "Clashes.h"
#include "ClubGrowth.h"
#include "ClubRecords.h"
#include "FarClubs.h"
#include "Prepared.h"
#include "Purse.h"
#include "Ties.h"
#include "common/Codes.h"
#include "common/Xml.h"
#include "store/Pictures.h"

namespace localserver {

namespace {

constexpr const char* kKind = "turfWar";
constexpr const char* kPlan = "turf-war";  // id of the schedule entry for wars
constexpr int kPassesRequired = 4;
constexpr std::int64_t kWaitForGuest = 3000;  // milliseconds

constexpr long long kCoinsForExperience = 8;  // coins per point of experience, before the club's share below
// The shares apply to the coins a member won and to the experience of the club; the fixed bonus
// below goes to members only. For 1000 coins a winner gets 150 + 2000 = 2150 more, a loser 50 +
// 200 = 250.
constexpr double kWinnersShare = 0.15, kLosersShare = 0.05;
constexpr long long kWinnersBonus = 2000, kLosersBonus = 200;
constexpr int kTrophiesWon = 10, kTrophiesLost = 8;

// ---- Clubs at war
bool IsSearching(const Contest& war) { return war.IsOn() && war.Now()->name == "search"; }

std::string ClubIn(const Contest& war, const char* side) { return war.record.first_child().attribute(side).value(); }
// Two clubs that looked for a rival have found each other.
bool HaveMet(const Contest& war) { return war.record.first_child().attribute("haveMet").as_bool(); }
// While a club searches, "guest" is only the fallback rival, which isn't at war yet.
bool IsPartOf(const Contest& war, const std::string& club) {
  return ClubIn(war, "home") == club || (ClubIn(war, "guest") == club && (HaveMet(war) || !IsSearching(war)));
}
// The club must be one of the two at war: for one that is neither, this would return the home
// club.
std::string RivalOf(const Contest& war, const std::string& club) {
  return ClubIn(war, ClubIn(war, "home") == club ? "guest" : "home");
}

// Returns the last match in the order of `ContestsOf`, or null. A war that is still to come
// doesn't count, and neither does one that names the club only as the fallback rival of a search.
const Contest* FindTurfWar(const World& world, const std::string& club, bool isOver) {
  const Contest* last = nullptr;
  for (const Contest* war : ContestsOf(world, kKind)) {
    if (!war->IsComing() && war->IsOver() == isOver && IsPartOf(*war, club)) last = war;
  }
  return last;
}

// ---- Coins and trophies
long long CoinsOf(const Contest& war, const std::string& club) {
  long long coins = 0;
  for (const Standing& member : Ranking(war, club)) coins += member.score;
  return coins;
}
// Whole points only: 807 coins give 100, and the remaining 7 count for nothing.
long long ExperienceIn(const Contest& war, const std::string& club) { return CoinsOf(war, club) / kCoinsForExperience; }

// Creates the season at its first use, so even code that only asks for trophies can write to the
// club. A club of level 3 begins with 90 trophies, one without a level with 30. "Type" marks a
// season that has its first values.
pugi::xml_node SeasonOf(pugi::xml_node club) {
  auto season = ChildOrNew(ChildOrNew(club, "TurfWarSeasonStats"), "e");
  if (!season.attribute("Type")) {
    Set(season, "Type", "T");
    Set(season, "TrophyCount", club.attribute("level").as_int(1) * 30);
    Set(season, "HighestTrophyCount", club.attribute("level").as_int(1) * 30);
  }
  return season;
}
int TrophiesOf(const pugi::xml_node& club) { return SeasonOf(club).attribute("TrophyCount").as_int(); }

// ---- Rivals
bool HasOnlyBots(World& world, const pugi::xml_node& club) {
  // A member whom the world doesn't know counts as a bot, and a club without members passes as
  // well.
  return std::ranges::all_of(club.children("member"), [&](const pugi::xml_node& member) {
    const Player* player = world.FindByName(member.attribute("player").value());
    return !player || player->IsBot();
  });
}
// Stricter than `FindTurfWar`: wars to come and fallback rivals count too, so that a club of bots
// isn't picked for two wars at once.
bool IsAtWar(const World& world, const std::string& club) {
  return std::ranges::any_of(ContestsOf(world, kKind), [&](const Contest* war) {
    return !war->IsOver() && (ClubIn(*war, "home") == club || ClubIn(*war, "guest") == club);
  });
}

// Trophies are the measure by which `FindRival` compares clubs. Clubs with real players are left
// out, since they enter a war only by calling for it.
std::string FindEnemy(World& world, const pugi::xml_node& club) {
  return FindRival(world, club, TrophiesOf, [&](const pugi::xml_node& other) {
    return HasOnlyBots(world, other) && !IsAtWar(world, other.attribute("id").value());
  });
}

// ---- Bots
std::vector<Bot> BotsForWar(const World& world, const Contest& war) {
  std::vector<Bot> bots;
  for (const char* side : {"home", "guest"}) {
    // A club that no longer exists adds no bots. `Everybody` leaves the crowd out, so its players
    // don't fight here.
    const auto club = FindClub(world, ClubIn(war, side));
    for (const Player* player : club ? world.Everybody() : std::vector<Player*>()) {
      if (!player->IsBot() || !MemberOf(club, *player)) continue;
      bots.push_back(AsBot(*player));
      // The group is the club's id, by which `CoinsOf` later adds up the coins of each side.
      bots.back().group = ClubIn(war, side);
    }
  }
  return bots;
}
Result WinCoins(const Contest&, const Bot& who, const Luck& luck) {
  // Skill falls as the bot's average rises: 15 over par gives 1.5 - 0.5 = 1.0, while 36 or more
  // gives the least, 0.3.
  const double skill = std::clamp(1.5 - who.overPar / 30, 0.3, 1.8);
  // Coins come in tens and are at least 10. With skill 1.0, a normal value of 0 gives 180 coins
  // and a value of 1 gives 330, so large wins are rare but possible.
  return {.score = 10 * std::max(1LL, std::llround(18 * skill * std::exp(0.6 * luck.NormalValue("coins"))))};
}

// ---- News
std::vector<Player*> PlayersOf(World& world, const pugi::xml_node& club) {
  std::vector<Player*> players;
  for (const auto member : club.children("member")) {
    Player* player = world.FindByName(member.attribute("player").value());
    if (player && !player->IsBot()) players.push_back(player);
  }
  return players;
}

// The event describes the club and not its reader, so one text is built and sent to all its real
// players.
void NotifyMembers(World& world, const pugi::xml_node& club) {
  pugi::xml_document event;
  auto news = event.append_child("e");
  Set(news, "Code", kTurfWarChanged);
  DescribeTurfWar(world, club, news);
  for (const Player* player : PlayersOf(world, club)) TellIfOnline(world, player->userId, ToText(event));
}

// ---- The end
struct Outcome {
  pugi::xml_node club, rival;
  long long coins = 0, rivalsCoins = 0, experience = 0;
  int trophies = 0, rivalsTrophies = 0;

  // Seen from `club`, so the two outcomes of a war mirror each other. Equal coins are a tie, even
  // if neither side won any.
  char State() const { return coins > rivalsCoins ? 'W' : coins < rivalsCoins ? 'L' : 'T'; }
};

void NoteSeason(World& world, const Contest& war, const Outcome& outcome) {
  auto season = SeasonOf(outcome.club);
  // Raises a record and tells whether it was broken. A missing attribute reads as 0, so a value of
  // 0 never sets one.
  const auto raise = [&](const char* name, long long value) {
    if (season.attribute(name).as_llong() >= value) return false;
    Set(season, name, value);
    return true;
  };
  const char* count = outcome.State() == 'W' ? "Wins" : outcome.State() == 'L' ? "Losses" : "Ties";
  Set(season, count, season.attribute(count).as_int() + 1);
  Set(season, "TrophyCount", outcome.trophies);
  raise("HighestTrophyCount", outcome.trophies);
  raise("HighestClubScore", outcome.coins);
  const auto ranking = Ranking(war, outcome.club.attribute("id").value());
  // The name below belongs to the highest score, so it changes only together with it. An equal
  // score leaves the earlier player in place.
  if (ranking.empty() || !raise("HighestPlayerScoreValue", ranking.front().score)) return;
  const Player* best = world.FindByName(ranking.front().entrant->id);
  Set(season, "HighestPlayerScoreName", best ? best->username : std::string());
}

// Pays the club's real players as they are at the end of the war. Those who won nothing still get
// the fixed bonus, and a tie pays like a loss.
void GiveSpoils(World& world, const Contest& war, const Outcome& outcome) {
  const bool hasWon = outcome.State() == 'W';
  if (hasWon) Set(outcome.club, "superPasses", outcome.club.attribute("superPasses").as_int() + 1);
  for (Player* player : PlayersOf(world, outcome.club)) {
    const auto standing = StandingOf(war, player->userId);
    // A player may have changed clubs since their last result. Coins that they won for another
    // club don't count for their bonus here.
    const bool isTheirs = standing && standing->entrant->group == outcome.club.attribute("id").value();
    const long long won = isTheirs ? standing->score : 0;
    const long long bonus =
        std::llround(double(won) * (hasWon ? kWinnersShare : kLosersShare)) + (hasWon ? kWinnersBonus : kLosersBonus);
    // Taken before `AddCoins`, so that `HoldMissedEvents` knows which events were there before the
    // bonus.
    const std::size_t told = player->events.size();
    AddCoins(*player, bonus);
    HoldMissedEvents(*player, told);
    pugi::xml_document event;
    auto end = event.append_child("e");
    Set(end, "Code", kTurfWarEnded);
    Set(end, "CountryClubXpEarned", outcome.experience);
    Set(end, "CountryClubCoinsWon", outcome.coins);
    Set(end, "OpponentCountryClubCoinsWon", outcome.rivalsCoins);
    Set(end, "OpponentCountryClubName", outcome.rival.attribute("name").value());
    Set(end, "OpponentCountryClubLogo", LogoAddressOf(world, outcome.rival));
    Set(end, "CountryClubRating", outcome.trophies);
    Set(end, "OpponentCountryClubRating", outcome.rivalsTrophies);
    Set(end, "CoinBonus", bonus);
    Set(end, "CoinsWon", won);
    Set(end, "MatchState", std::string(1, outcome.State()));
    // Players who took part also get the event at their next start.
    if (isTheirs && !player->IsBot()) {
      player->news.push_back(ToText(event));
    } else {
      TellIfOnline(world, player->userId, ToText(event));
    }
  }
}

Outcome OutcomeFor(World& world, const Contest& war, const std::string& club) {
  const std::string rival = RivalOf(war, club);
  Outcome outcome{.club = FindClub(world, club),
                  .rival = FindClub(world, rival),
                  .coins = CoinsOf(war, club),
                  .rivalsCoins = CoinsOf(war, rival)};
  // Trophies never fall below 0: a club with 5 that loses keeps 0, not -3. A club that no longer
  // exists gets 0.
  const auto after = [&](const pugi::xml_node& who, long long own, long long other) {
    const int change = own > other ? kTrophiesWon : own < other ? -kTrophiesLost : 0;
    return who ? std::max(TrophiesOf(who) + change, 0) : 0;
  };
  outcome.trophies = after(outcome.club, outcome.coins, outcome.rivalsCoins);
  outcome.rivalsTrophies = after(outcome.rival, outcome.rivalsCoins, outcome.coins);
  const double share = outcome.State() == 'W' ? kWinnersShare : kLosersShare;
  // 8000 coins make 1000 points, of which the winners' club gets 150 and the other 50. In a tie
  // both get the smaller share.
  outcome.experience = std::llround(double(ExperienceIn(war, club)) * share);
  return outcome;
}

void EndTurfWar(World& world, const Contest& war) {
  // Both outcomes are worked out before either is noted, since `NoteSeason` changes the trophies
  // that they start from. If both clubs have 60 and the home club wins, they get 70 and 52. Worked
  // out after the first was noted, the guest's event would show its rival with 80.
  const Outcome outcomes[] = {OutcomeFor(world, war, ClubIn(war, "home")),
                              OutcomeFor(world, war, ClubIn(war, "guest"))};
  for (const Outcome& outcome : outcomes) {
    if (!outcome.club) continue;  // the club was closed
    NoteSeason(world, war, outcome);
    AddClubExperience(world, outcome.club, static_cast<int>(outcome.experience));
    // The passes stay counted during the war. Clearing them here makes the members use new ones
    // before the next call.
    Set(outcome.club, "passesForTurfWar", 0);
    GiveSpoils(world, war, outcome);
    NotifyMembers(world, outcome.club);
  }
}

// Results of wars that ended before the world began are part of the sample data.
void OnPhase(World& world, Contest& war) {
  if (UtcMilliseconds() < world.began) return;
  if (war.IsOver()) return EndTurfWar(world, war);
  // `CallForTurfWar` itself tells the club that begins a search, so only the start of the battle
  // is news here.
  if (IsSearching(war)) return;
  for (const char* side : {"home", "guest"}) {
    if (const auto club = FindClub(world, ClubIn(war, side))) NotifyMembers(world, club);
  }
}

// ---- Boards
void ListPlayers(World& world, const Contest* war, pugi::xml_node list) {
  constexpr std::size_t kShown = 50;
  if (!war) return;
  std::vector<Standing> players;
  // `Ranking` orders each club on its own, so the players of both are gathered and ranked anew.
  // Entrants without a place are left out.
  for (const std::string& group : war->Groups()) {
    for (const Standing& standing : Ranking(*war, group)) {
      if (standing.place) players.push_back(standing);
    }
  }
  // Equal scores are ordered by id, which keeps the list the same from one request to the next.
  // Ranks simply count up and are never shared.
  std::ranges::sort(players, std::greater(),
                    [](const Standing& one) { return std::pair(one.score, std::string_view(one.entrant->id)); });
  if (players.size() > kShown) players.resize(kShown);
  int rank = 0;
  for (const Standing& standing : players) {
    const Player* player = world.FindByName(standing.entrant->id);
    const auto club = FindClub(world, standing.entrant->group);
    auto row = list.append_child("e");
    Set(row, "Rank", ++rank);
    Set(row, "PlayerName", player ? player->username : std::string());
    Set(row, "Country", player ? player->profile.first_child().attribute("Region").value() : "");
    Set(row, "ClubName", club.attribute("name").value());
    Set(row, "CountryClubLogoImageUrl", LogoAddressOf(world, club));
    Set(row, "CoinsWon", standing.score);
  }
}

void ListClubs(World& world, pugi::xml_node list) {
  auto clubs = AllClubs(world);
  // Most trophies first; clubs with equally many are ordered by experience.
  std::ranges::sort(clubs, std::greater(), [](const auto& club) {
    return std::pair(TrophiesOf(club), club.attribute("experience").as_llong());
  });
  int position = 0;
  for (const auto& club : clubs) {
    auto row = list.append_child("e");
    Set(row, "Position", ++position);
    Set(row, "CountryClubName", club.attribute("name").value());
    Set(row, "Level", club.attribute("level").as_int(1));
    Set(row, "Trophies", TrophiesOf(club));
  }
}

void DescribeWar(World& world, const Contest& war, const pugi::xml_node& club, pugi::xml_node target) {
  const std::string id = club.attribute("id").value(), rivalId = RivalOf(war, id);
  const auto rival = FindClub(world, rivalId);
  Set(target, "CountryClubCoinsWon", CoinsOf(war, id));
  Set(target, "CountryClubXpEarned", ExperienceIn(war, id));
  Set(target, "OpponentCountryClubCoinsWon", CoinsOf(war, rivalId));
  Set(target, "OpponentCountryClubXpEarned", ExperienceIn(war, rivalId));
  Set(target, "OpponentCountryClubId", rivalId);
  Set(target, "OpponentCountryClubName", rival.attribute("name").value());
  Set(target, "OpponentCountryClubLogo", LogoAddressOf(world, rival));
  Set(target, "OpponentCountryClubRating", rival ? TrophiesOf(rival) : 0);
  // The battle is the last phase, so the start date written here is the end of the search and not
  // the moment of the call.
  const auto battle = static_cast<std::size_t>(war.phases.size() - 1);
  Set(target, "TurfWarStartDate", WriteDate(war.StartOf(battle)));
  Set(target, "TurfWarEndDate", WriteDate(war.End()));
}

}  // namespace

// The most coins win, and the results of an entrant add up, so each game can be posted on its own.
const ContestRules kTurfWarRules = {.lowestWins = false,
                                    .several = Several::Sum,
                                    .bots = BotsForWar,
                                    .resultsInPhase = 4,
                                    .play = WinCoins,
                                    .onPhase = OnPhase};

// Counts a pass until the club has enough. During a war, its search included, passes aren't
// counted.
bool CountPassForTurfWar(World& world, const Player& member) {
  auto club = ClubOf(world, member);
  // Without a club the node is empty and reads as 0 passes, so the check can wait until the next
  // line.
  const int used = club.attribute("passesForTurfWar").as_int();
  if (!club || used >= kPassesRequired || FindTurfWar(world, club.attribute("id").value(), false)) return false;
  Set(club, "passesForTurfWar", used + 1);
  NotifyMembers(world, club);
  return true;
}

void TakePassFromTurfWar(World& world, const Player& member) {
  auto club = ClubOf(world, member);
  const int used = club.attribute("passesForTurfWar").as_int();
  // Once the club has called, its passes are spent and can't be taken back; `EndTurfWar` clears
  // them.
  if (used < 1 || FindTurfWar(world, club.attribute("id").value(), false)) return;
  Set(club, "passesForTurfWar", used - 1);
  NotifyMembers(world, club);
}

// Joins the first club that is searching and has no rival yet, or else begins a search of its own.
// Calling again during a war changes nothing and returns true.
bool CallForTurfWar(World& world, const Player& member) {
  const auto club = ClubOf(world, member);
  const std::string id = club.attribute("id").value();
  if (!club) return false;
  if (FindTurfWar(world, id, false)) return true;  // another member was faster
  if (club.attribute("passesForTurfWar").as_int() < kPassesRequired || ClashFor(world, club)) return false;
  for (const Contest* war : ContestsOf(world, kKind)) {
    // The searching club can't be the caller's own, since `FindTurfWar` would have found that war
    // above.
    if (!IsSearching(*war) || HaveMet(*war)) continue;
    Contest& met = ChangeContest(world, war->id);
    // The caller takes the place of the fallback rival. "haveMet" makes `IsPartOf` accept the
    // guest while the search still lasts, and keeps a third club from joining.
    Set(met.record.first_child(), "guest", id);
    Set(met.record.first_child(), "haveMet", true);
    // Clients expect a club that has just called to be searching, so the war begins a moment later.
    Phase& search = met.phases.front();
    // The length counts from the start of the search: if that was 40 seconds ago, it becomes 43000
    // milliseconds. A search with less than 3 seconds left keeps its end.
    search.lasts = std::min(search.lasts, UtcMilliseconds() - met.starts.front() + kWaitForGuest);
    // The club that was searching hears of its rival from `OnPhase`, when the battle begins.
    NotifyMembers(world, club);
    return true;
  }
  const auto plan = world.plans.first_child().find_child_by_attribute("id", kPlan);
  pugi::xml_document called;
  auto record = called.append_copy(plan).append_child("record");
  Set(record, "home", id);
  // Named at once, so that the war has a guest if no other club calls before the search ends.
  Set(record, "guest", FindEnemy(world, club));
  // The count makes the contest's id unique: the third search of club "abc" is "turf-war-abc-3".
  // Joining another club's search doesn't raise it.
  const int number = club.attribute("turfWars").as_int() + 1;
  Set(club, "turfWars", number);
  BeginContest(world, called.first_child(), std::string(kPlan) + "-" + id + "-" + std::to_string(number));
  NotifyMembers(world, club);
  return true;
}

void CountForTurfWar(World& world, const Player& winner, const Player& loser, long long coins) {
  const auto club = ClubOf(world, winner);
  const Contest* war = club ? FindTurfWar(world, club.attribute("id").value(), false) : nullptr;
  // Coins count only in the battle. The loser may belong to any other club or to none, not just to
  // the rival.
  if (!war || IsSearching(*war) || MemberOf(club, loser)) return;
  const std::string id = war->id, group = club.attribute("id").value();
  const Entrant* entrant = war->Find(winner.userId);
  // A member who has moved from one side to the other is entered again, so that these coins go to
  // their present club.
  if (entrant && entrant->group != group) LeaveContest(world, id, winner.userId);
  AddEntrant(world, id, winner.userId, group);
  PostResult(world, id, winner.userId, coins);
}

void DescribeTurfWar(World& world, const pugi::xml_node& club, pugi::xml_node target) {
  const Contest* war = FindTurfWar(world, club.attribute("id").value(), false);
  Set(target, "TurfWarState", !war ? "C" : IsSearching(*war) ? "P" : "A");
  Set(target, "PassesRequired", kPassesRequired);
  Set(target, "PassesSpent", club.attribute("passesForTurfWar").as_int());
  Set(target, "CountryClubRating", TrophiesOf(club));
  Set(target, "turfWarPoolRating", TrophiesOf(club));
  if (!war && ClashFor(world, club)) Set(target, "CCEventState", "A");  // a club can't have both at once
  if (!war) return;
  Set(target, "turfWarPoolActivationDate", WriteDate(war->StartOf(0)));
  // During a search the guest may still be replaced, so neither rival nor battle dates are
  // written.
  if (!IsSearching(*war)) DescribeWar(world, *war, club, target);
}

// Written each time, since the best player's picture and the server's address can change.
void DescribeSeasons(World& world, const pugi::xml_node& club, pugi::xml_node response) {
  response.append_copy(club.child("CCEventSeasonStats"));
  // The picture's address is set in the response's copy, so the club's own season stays without
  // it.
  for (auto season : response.append_copy(club.child("TurfWarSeasonStats")).children()) {
    const Player* best = world.FindByName(season.attribute("HighestPlayerScoreName").value());
    if (best) Set(season, "HighestPlayerScoreImageUrl", PictureAddressOf(world, *best));
  }
}

void DescribeTurfWars(World& world, const Player& member, pugi::xml_node response) {
  const auto club = ClubOf(world, member);
  if (!club) return;
  const std::string id = club.attribute("id").value();
  const Contest *war = FindTurfWar(world, id, false), *last = FindTurfWar(world, id, true);
  DescribeTurfWar(world, club, response.append_child("TurfWarState").append_child("e"));
  // Written even without a war, as an empty list, while the parts about the last war appear only
  // if there was one.
  ListPlayers(world, war, response.append_child("TurfWarLeaderboard"));
  if (last) {
    DescribeWar(world, *last, club, response.append_child("TurfWarLastMatchResults").append_child("e"));
    ListPlayers(world, last, response.append_child("TurfWarLeaderboardLastMatch"));
  }
  ListClubs(world, response.append_child("TurfWarHistory"));
  // Called for its effect: it makes sure that there is a season to copy.
  SeasonOf(club);
  DescribeSeasons(world, club, response);
}

}  // namespace localserver

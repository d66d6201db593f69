/*
 * Answers requests about clashes, the events in which clubs meet in battles of two. A handler
 * finds the clash through NamedClash or the battle by its id, has StateOf or RankClash work out
 * the standings, and passes them to the Describe and List helpers, which write XML. The helpers
 * keep nothing between calls, so each reply is computed afresh. CreateOrGetBattle differs, as it
 * asks for a battle instead of describing one.
 */
#include "world/Clashes.h"

#include <algorithm>
#include <functional>
#include <map>

#include "common/Codes.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "store/Pictures.h"
#include "world/ClubRecords.h"

namespace localserver {

namespace {

// Empty if the player has no club, because a null node's attributes read as empty text. NamedClash
// turns that case into an error.
std::string ClubIdOf(const GameCall& call) { return ClubOf(call.world, *call.player).attribute("id").value(); }

// `EventId` may also be a battle's id: clients in the middle of a game know only the battle.
const Contest& NamedClash(const GameCall& call) {
  const Contest* clash = FindClash(call.world, call.Parameter("EventId"));
  // Also refuses players without a club, so handlers that have called this can look up their own
  // side.
  if (!clash || ClubIdOf(call).empty()) throw GameError{kNoClashFound, "no clash " + call.Parameter("EventId")};
  return *clash;
}

// If the player is no longer found, the row keeps its score and rank but has an empty name and
// country. Dropping it would leave a gap in the ranks.
void DescribePlayer(const GameCall& call, const Standing& standing, int rank, pugi::xml_node row) {
  const Player* player = call.world.FindByName(standing.entrant->id);
  Set(row, "PlayerName", player ? player->username : std::string());
  Set(row, "Country", player ? player->profile.first_child().attribute("Region").value() : "");
  Set(row, "Score", standing.score);
  Set(row, "Rank", rank);
}

std::vector<Standing> PlayersOfBoth(const BattleState& state) {
  std::vector<Standing> players = state.home.players;
  players.insert(players.end(), state.guest.players.begin(), state.guest.players.end());
  // Highest score first. The sort isn't stable, so players with equal scores may come in either
  // order.
  std::ranges::sort(players, std::greater(), &Standing::score);
  return players;
}

// The name of the logo's attribute is a parameter because the replies differ: GetCCEventBattleInfo
// uses "ClubLogo" and GetCCBattleResults "CountryClubLogoImageUrl".
void ListPlayersOfBoth(const GameCall& call, const BattleState& state, const char* logo, pugi::xml_node list) {
  int rank = 0;
  for (const Standing& standing : PlayersOfBoth(state)) {
    auto row = list.append_child("e");
    const auto club = state.Own(standing.entrant->group).club;
    // Ranks count through both clubs together and aren't shared: scores of 90, 90 and 70 get 1, 2
    // and 3.
    DescribePlayer(call, standing, ++rank, row);
    Set(row, "ClubName", club.attribute("name").value());
    Set(row, logo, LogoAddressOf(call.world, club));
  }
}

void DescribeSide(const GameCall& call, const Contest& clash, const BattleSide& side, const BattleSide& other,
                  pugi::xml_node target) {
  const ClashRecord record = RecordOf(call.world, clash, side.id);
  Set(target, "ClubName", side.club.attribute("name").value());
  Set(target, "ClubLogo", LogoAddressOf(call.world, side.club));
  // Totals decide, not plain scores: a side with score 300 and total 340 leads one with 320 and
  // 330. On equal totals neither side is winning.
  Set(target, "Winning", side.Total() > other.Total() ? 1 : 0);
  Set(target, "Wins", record.wins);
  Set(target, "Losses", record.losses);
  Set(target, "Score", side.score);
  Set(target, "DisplayScore", side.Total());
}

void DescribeBattle(const GameCall& call, const Contest& clash, const Contest& battle, pugi::xml_node target) {
  const BattleState state = StateOf(call.world, battle);
  const std::string own = ClubIdOf(call);
  // Milliseconds become whole seconds, and a battle that is already over gives 0 instead of a
  // negative time.
  Set(target, "timeToEnd", std::max<std::int64_t>(battle.End() - UtcMilliseconds(), 0) / 1000);
  // The sides are named from the caller's point of view, so the two clubs get the same battle with
  // the names swapped. The pointers refer into `state`, which outlives the loop.
  for (const auto& [name, side, other] : {std::tuple("MyClub", &state.Own(own), &state.Other(own)),
                                          std::tuple("OpponentClub", &state.Other(own), &state.Own(own))}) {
    auto node = target.append_child(name);
    DescribeSide(call, clash, *side, *other, node);
    Set(node, "Members", side->members);
    Set(node, "MembersPlayed", static_cast<int>(side->players.size()));
    // What the total adds to the plain score: 340 against 300 gives 40.
    Set(node, "ExtraScore", side->Total() - side->score);
    // The club attribute is taken off the copy only. Without figures an empty AwardsInfo is
    // written, so the side still has a child here.
    if (side->figures) {
      node.append_copy(side->figures).remove_attribute("club");
    } else {
      node.append_child("AwardsInfo");
    }
  }
  auto list = target.append_child("Top10");
  for (const TopPlayer& player : state.topTen) {
    auto row = list.append_child("e");
    const std::string& club = player.standing.entrant->group;
    const Player* who = call.world.FindByName(player.standing.entrant->id);
    Set(row, "UserName", who ? who->username : std::string());
    Set(row, "CountryClubName", state.Own(club).club.attribute("name").value());
    Set(row, "Position", player.place);
    Set(row, "Score", player.standing.score);
    Set(row, "DisplayScore", player.Points());
    // The points gained on top of the score: with a score of 50 and 75 points this is 25.
    Set(row, "AwardPoints", player.Points() - player.standing.score);
    Set(row, "Multiplier", player.multiplier);
    // Sent as the words "True" and "False", unlike the 1 and 0 of the other flags. The home club
    // is the challenged one, as in GetCCEventResults.
    Set(row, "IsChallengeeString", club == state.home.id ? "True" : "False");
  }
}

// Lists the club's members with their total score in all battles, and how often each was the club's best.
void ListMembers(const GameCall& call, const Contest& clash, pugi::xml_node list) {
  struct Member {
    Standing standing;
    int best = 0;
  };
  std::map<std::string, Member> members;
  const std::string own = ClubIdOf(call);
  for (const Contest* battle : BattlesOf(call.world, clash, own)) {
    const BattleState state = StateOf(call.world, *battle);
    for (const Standing& standing : state.Own(own).players) {
      Member& member = members[standing.entrant->id];
      // The sum so far must be saved first, because the assignment below replaces the whole
      // standing. Scores of 120 and then 80 thus add up to 200, while the other fields come from
      // the last battle read.
      const long long before = member.standing.score;
      member.standing = standing;
      member.standing.score += before;
      member.best += standing.place == 1;
    }
  }
  std::vector<Member> ranking;
  // The map is ordered by player id, so the members move to a vector that can be sorted by total.
  for (const auto& [id, member] : members) ranking.push_back(member);
  std::ranges::sort(ranking, std::greater(), [](const Member& member) { return member.standing.score; });
  int rank = 0;
  for (const Member& member : ranking) {
    auto row = list.append_child("e");
    DescribePlayer(call, member.standing, ++rank, row);
    // Left out for members who were never the best, instead of being sent as 0.
    if (member.best) Set(row, "HighScores", member.best);
  }
}

void DescribeClubInRanking(const GameCall& call, const ClashRow& club, pugi::xml_node row) {
  Set(row, "Position", club.place);
  Set(row, "CountryClubName", club.name);
  Set(row, "Level", club.level);
  Set(row, "Score", club.score);
  // The name, level and score come from the ranking itself, so a club that can't be found any more
  // keeps its row and lacks only the logo.
  if (const auto known = FindClub(call.world, club.id)) {
    Set(row, "CountryClubLogoImageUrl", LogoAddressOf(call.world, known));
  }
}

}  // namespace

// Adds nothing to the response if no clash is found for the club, so callers needn't check first.
void DescribeClash(const World& world, const pugi::xml_node& club, pugi::xml_node response) {
  const Contest* clash = ClashFor(world, club);
  if (!clash) return;
  const std::string id = club.attribute("id").value();
  auto event = response.append_child("CountryClubEvent").append_child("e");
  for (const char* fact : {"title", "eventImage", "ImageFirstPlacePrize"}) {
    Set(event, fact, clash->record.first_child().attribute(fact).value());
  }
  Set(event, "CountryClubEventId", clash->id);
  Set(event, "lengthOfBattlesInHours", BattleHours(*clash));
  Set(event, "battleOn", FindBattleOf(world, id) ? 1 : 0);
  Set(event, "newBattlesAllowed", IsTimeForBattle(*clash) ? 1 : 0);
  Set(event, "timeToEnd", (clash->End() - UtcMilliseconds()) / 1000);
  // The third argument makes FindBattleOf look for a pending challenge, whereas the call for
  // battleOn leaves it out.
  Set(response, "IsChallengePending", FindBattleOf(world, id, true) ? 1 : 0);
}

void GetCCEventBattleInfo(GameCall& call, pugi::xml_node response) {
  const Contest& clash = NamedClash(call);
  const std::string own = ClubIdOf(call);
  const Contest* battle = FindBattleOf(call.world, own);
  Set(response, "IsChallengePending", FindBattleOf(call.world, own, true) ? 1 : 0);
  auto battles = response.append_child("BattleInfo");
  // Without a current battle, BattleInfo and ClashResults stay as empty elements, while the list
  // of members still covers the club's battles in this clash.
  if (battle) DescribeBattle(call, clash, *battle, battles.append_child("e"));
  ListMembers(call, clash, response.append_child("EventResults"));
  auto players = response.append_child("ClashResults");
  if (battle) ListPlayersOfBoth(call, StateOf(call.world, *battle), "ClubLogo", players);
}

void GetCCEventResults(GameCall& call, pugi::xml_node response) {
  const Contest& clash = NamedClash(call);
  const auto battles = BattlesOf(call.world, clash, ClubIdOf(call));
  if (battles.empty()) throw GameError{kNoClashForEvent, "the club has had no battle yet"};
  auto list = response.append_child("Battles");
  for (const Contest* battle : battles) {
    const BattleState state = StateOf(call.world, *battle);
    auto row = list.append_child("e");
    Set(row, "BattleId", battle->id);
    Set(row, "IsCurrentBattle", battle->IsOn() ? 1 : 0);
    // The names depend on who was challenged, not on who is asking: home is always the challengee
    // here, while DescribeBattle sorts the sides by the caller's club.
    for (const auto& [name, side, other] :
         {std::tuple("Challengee", &state.home, &state.guest), std::tuple("Challenger", &state.guest, &state.home)}) {
      auto node = row.append_child(name);
      DescribeSide(call, clash, *side, *other, node);
      Set(node, "ParticipationBonus", side->Participation());
      Set(node, "ParticipationPercent", side->Percent());
      Set(node, "AwardAndTop10ExtraScore", side->topTen + side->Awards());
      Set(node, "Bonus", side->Total() - side->score);
    }
  }
}

void GetCCBattleResults(GameCall& call, pugi::xml_node response) {
  const Contest* battle = FindContest(call.world, call.Parameter("CountryClubBattleId"));
  // An id may belong to a contest that is part of no clash, and this request has nothing to report
  // on such a contest.
  if (!battle || !ClashOf(call.world, *battle)) throw GameError{kNoClash, "no such battle"};
  const BattleState state = StateOf(call.world, *battle);
  // Both elements are created before either is filled, which puts Members ahead of Awards.
  auto members = response.append_child("Members"), awards = response.append_child("Awards");
  ListPlayersOfBoth(call, state, "CountryClubLogoImageUrl", members);
  for (const BattleSide* side : {&state.home, &state.guest}) {
    for (const BattleAward& award : side->awards) {
      auto row = awards.append_child("e");
      Set(row, "Award", award.id);
      Set(row, "CountryClub", side->club.attribute("name").value());
      Set(row, "Player", award.player);
      Set(row, "Points", award.points);
      Set(row, "Tie", award.isShared ? 1 : 0);
    }
  }
}

void GetCCEventRewards(GameCall& call, pugi::xml_node response) {
  const Contest& clash = NamedClash(call);
  const auto rewards = clash.record.first_child().children("reward");
  const auto ranking = RankClash(call.world, clash);
  const auto own = std::ranges::find(ranking, ClubIdOf(call), &ClashRow::id);
  auto score = response.append_child("ClubScore");
  // A club that isn't in the ranking gets an empty ClubScore and, further down, no Reward.
  if (own != ranking.end()) DescribeClubInRanking(call, *own, score);
  auto list = response.append_child("RewardList");
  for (const auto reward : rewards) {
    list.append_copy(reward).set_name("e");
    // Both ends of the range count. With rewards for places 1 to 3 and 4 to 10, a club in place 4
    // gets the second. The test for end() must come first, as `own` can't be read otherwise.
    const bool isOwn = own != ranking.end() && reward.attribute("StandingStart").as_int() <= own->place &&
                       own->place <= reward.attribute("StandingEnd").as_int();
    if (isOwn) response.append_copy(reward).set_name("Reward");
  }
}

void GetCCEventLeaderboard(GameCall& call, pugi::xml_node response) {
  constexpr int kShown = 50;
  const std::string own = ClubIdOf(call);
  auto clubs = response.append_child("Clubs");
  for (const ClashRow& row : RankClash(call.world, NamedClash(call))) {
    // The limit applies to the place, not to the number of rows, so clubs that share place 50 all
    // appear. The caller's club is added even if it is in place 80.
    if (row.place <= kShown || row.id == own) DescribeClubInRanking(call, row, clubs.append_child("e"));
  }
}

void CreateOrGetBattle(GameCall& call, pugi::xml_node response) {
  const auto club = ClubOf(call.world, *call.player);
  // A player without a club ends in the same error as a club for which no battle can be had.
  const Contest* battle = club ? AskForBattle(call.world, club) : nullptr;
  if (!battle) throw GameError{kNoClash, "there is no time for another battle"};
  Set(response, "CsClubId", club.attribute("id").value());
  Set(response, "ClubId", club.attribute("id").value());
  if (battle->IsOn()) Set(response, "CountryClubBattleId", battle->id);  // otherwise an event will send it
}

}  // namespace localserver

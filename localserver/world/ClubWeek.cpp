#include "ClubWeek.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <map>

#include "ClubGrowth.h"
#include "ClubRecords.h"
#include "FarClubs.h"
#include "Prepared.h"
#include "Rewards.h"
#include "common/Xml.h"

namespace localserver {

namespace {

constexpr int kResultsInWeek = 7;  // of bots, one per day

std::string_view KindOf(ClubBoard board) { return board == ClubBoard::Goal ? "clubGoal" : "clubExperience"; }

// ---- Bots
std::vector<Bot> BotsInClubs(const World& world, const Contest&) {
  std::vector<Bot> bots;
  for (const Player* player : world.Everybody()) {
    const auto club = player->IsBot() ? ClubOf(world, *player) : pugi::xml_node();
    if (!club) continue;
    bots.push_back(AsBot(*player));
    bots.back().group = club.attribute("id").value();
    bots.back().since = MemberOf(club, *player).attribute("joined").as_llong();
  }
  return bots;
}

double SkillOf(const Bot& who) { return std::clamp(1.5 - who.overPar / 30, 0.3, 1.8); }

Result EarnExperience(const Contest&, const Bot& who, const Luck& luck) {
  const auto points = std::max(5LL, std::llround(70 * SkillOf(who) * std::exp(0.5 * luck.NormalValue("points"))));
  return {.score = points, .card = std::to_string(points)};
}

Result DoWhatIsAsked(const Contest&, const Bot& who, const Luck& luck) {
  const auto times = std::max(0LL, std::llround(0.7 * SkillOf(who) + 0.8 * luck.NormalValue("times")));
  return {.score = times, .card = std::to_string(times)};
}

// ---- Results
// Real players post a result for each hole. Their rounds are counted when they are complete.
void PassOnToClub(World& world, Contest&, const Entrant& entrant, const Result& posted) {
  const Player* player = world.FindByName(entrant.id);
  const auto club = FindClub(world, entrant.group);
  if (!player || !club) return;
  AddClubExperience(world, club, *player, static_cast<int>(posted.score));
  if (player->IsBot() || UtcMilliseconds() < world.began) AddClubRound(club, *player);
}

// Both weeks end at the same time and wait in one notice.
void WriteNews(const Contest& week, const Winner& winner, pugi::xml_node notice) {
  if (notice.attribute("CCLeaderboardWeekStart").as_llong() != week.starts.front()) {
    notice.remove_attributes();
    notice.remove_children();
  }
  const bool isGoal = week.kind == KindOf(ClubBoard::Goal);
  Set(notice, "IsLeaderboardRewardNew", true);
  Set(notice, "CCLeaderboardWeekStart", week.starts.front());
  Set(notice, isGoal ? "CCGoalLeaderboardRank" : "CCXPLeaderboardRank", winner.standing.place);
  for (const Prize& prize : winner.prizes) {
    auto rewards = ChildOrNew(notice, "CCGoalLeaderboardRewards");
    auto reward = rewards.find_child([&](const pugi::xml_node& other) {
      return other.attribute("Type").value() == prize.type && other.attribute("Code").value() == prize.code;
    });
    if (!reward) reward = rewards.append_child("e");
    Set(reward, "Type", prize.type);
    Set(reward, "Code", prize.code);
    Set(reward, "Quantity", reward.attribute("Quantity").as_llong() + prize.quantity);
  }
}

void TellOfClubWeek(World& world, Contest& week, const Winner& winner, Player& player) {
  for (const Prize& prize : winner.prizes) {
    pugi::xml_document given;
    auto reward = given.append_child("e");
    Set(reward, "Type", prize.type);
    Set(reward, "Code", prize.code);
    Set(reward, "Quantity", prize.quantity);
    Grant(world, player, reward);
  }
  WriteNews(week, winner, ClubWeekNewsOf(world, player));
}

// ---- Clubs
std::vector<Prize> PrizesOfClub(const Contest& week, int place) {
  std::vector<Prize> prizes;
  for (const auto prize : week.record.first_child().children("clubPrize")) {
    if (place < prize.attribute("first").as_int() || place > prize.attribute("last").as_int()) continue;
    prizes.push_back({.type = "AddItem",
                      .code = prize.attribute("code").value(),
                      .quantity = prize.attribute("quantity").as_int(1)});
  }
  return prizes;
}

void GivePrizesToClubs(World& world, Contest& week) {
  if (!week.IsOver() || UtcMilliseconds() < world.began) return;
  for (const ClubRow& row : RankClubs(world, week)) {
    const auto club = FindClub(world, std::to_string(row.csId));
    for (const Prize& prize : club ? row.prizes : std::vector<Prize>()) {
      const char* stock = prize.code == "JEX_SUPER_TICKET" ? "superPasses" : "courseBuilders";
      Set(club, stock, club.attribute(stock).as_llong() + prize.quantity);
    }
  }
}

// Equal scores share a place. Rows without points are removed.
void PlaceRows(std::vector<ClubRow>& rows) {
  std::erase_if(rows, [](const ClubRow& row) { return row.score <= 0; });
  std::ranges::sort(rows, [](const ClubRow& one, const ClubRow& other) {
    return std::pair(-one.score, one.csId) < std::pair(-other.score, other.csId);
  });
  for (std::size_t i = 0; i < rows.size(); ++i) {
    rows[i].place = i && rows[i].score == rows[i - 1].score ? rows[i - 1].place : static_cast<int>(i) + 1;
  }
}

}  // namespace

const ContestRules kClubExperienceRules = {.lowestWins = false,
                                           .several = Several::Sum,
                                           .bots = BotsInClubs,
                                           .resultsInPhase = kResultsInWeek,
                                           .play = EarnExperience,
                                           .onPhase = GivePrizesToClubs,
                                           .onResult = PassOnToClub,
                                           .award = TellOfClubWeek};

const ContestRules kClubGoalRules = {.lowestWins = false,
                                     .several = Several::Sum,
                                     .bots = BotsInClubs,
                                     .resultsInPhase = kResultsInWeek,
                                     .play = DoWhatIsAsked,
                                     .onPhase = GivePrizesToClubs,
                                     .award = TellOfClubWeek};

const Contest* FindClubWeek(const World& world, ClubBoard board, int weeksAgo) {
  const auto weeks = ContestsOf(world, KindOf(board));
  const auto present = std::ranges::find_if(weeks, &Contest::IsOn);
  if (present == weeks.end() || present - weeks.begin() < weeksAgo) return nullptr;
  return *(present - weeksAgo);
}

pugi::xml_node WeeklyGoalOf(const Contest& week) {
  const auto goals = week.record.first_child().children("goal");
  const auto count = std::max<int>(static_cast<int>(std::distance(goals.begin(), goals.end())), 1);
  return *std::next(goals.begin(), ((week.number % count) + count) % count);
}

void CountForClub(World& world, ClubBoard board, const Player& member, int score) {
  const Contest* week = FindClubWeek(world, board);
  const auto club = ClubOf(world, member);
  if (!week || !club || score <= 0) return;
  const std::string id = week->id, group = club.attribute("id").value();
  const Entrant* entrant = week->Find(member.userId);
  if (entrant && entrant->group != group) LeaveContest(world, id, member.userId);
  AddEntrant(world, id, member.userId, group);
  PostResult(world, id, member.userId, score, std::to_string(score));
}

pugi::xml_node ClubWeekNewsOf(const World& world, Player& player) {
  constexpr const char* kNews = "GetCCLeaderboardResults";
  const bool isNew = !player.replies.contains(kNews);
  const auto notice = Kept(world, player, kNews);
  for (const ClubBoard board : {ClubBoard::Goal, ClubBoard::Experience}) {
    const Contest* last = isNew ? FindClubWeek(world, board, 1) : nullptr;
    if (!last || last->End() >= world.began) continue;
    for (const Winner& winner : Winners(*last)) {
      if (winner.standing.entrant->id == player.userId) WriteNews(*last, winner, notice);
    }
  }
  return notice;
}

std::vector<ClubRow> RankClubs(const World& world, const Contest& week) {
  std::map<std::string, ClubRow> rows;
  const bool isGoal = week.kind == KindOf(ClubBoard::Goal);
  for (const FarClub& far : AllFarClubs()) {
    rows[std::to_string(far.csId)] = {
        .name = far.name, .csId = far.csId, .level = far.level, .score = ScoreOf(far, week, isGoal ? 700 : 60'000)};
  }
  for (const Standing& standing : RankingOfGroups(week)) {
    const std::string& id = standing.entrant->group;
    const auto club = FindClub(world, id);
    if (!club) continue;  // the club has closed
    ClubRow& row = rows[id];
    row.name = club.attribute("name").value();
    row.csId = std::atoi(id.c_str());
    row.level = club.attribute("level").as_int(1);
    row.score += standing.score;
  }
  std::vector<ClubRow> ranking;
  for (auto& [id, row] : rows) ranking.push_back(std::move(row));
  PlaceRows(ranking);
  for (ClubRow& row : ranking) row.prizes = PrizesOfClub(week, row.place);
  return ranking;
}

std::vector<ClubRow> RankMembers(World& world, const Contest& week, const std::string& club) {
  std::vector<ClubRow> ranking;
  for (const Winner& winner : Winners(week)) {
    const Standing& standing = winner.standing;
    const Player* player = world.FindByName(standing.entrant->id);
    if (!player || standing.entrant->group != club || standing.score <= 0) continue;
    if (!MemberOf(FindClub(world, club), *player)) continue;
    ranking.push_back({.name = player->username,
                       .csId = player->csUserId,
                       .level = player->profile.first_child().attribute("Level").as_int(1),
                       .place = standing.place,
                       .score = standing.score,
                       .prizes = winner.prizes});
  }
  return ranking;
}

void AddClubPrize(World& world, ClubBoard board, const std::string& club, int credits) {
  const Contest* week = FindClubWeek(world, board);
  if (!week) return;
  ChangeContest(world, week->id)
      .prizes.push_back({.first = 1, .last = 1, .group = club, .type = "AddCredits", .quantity = credits});
}

}  // namespace localserver

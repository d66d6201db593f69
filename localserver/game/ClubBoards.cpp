/*
 * Serves the weekly leaderboards, of clubs or of one club's members, by goals or by experience,
 * along with their overview, last week's news and gifts of credits. For a board, FindClubWeek
 * picks the week, RowsOf ranks it, FindOwn picks out the caller's row and the Write functions fill
 * the XML. RowsOf and FindOwn must get the same `isOfMembers`, because it decides whether a row's
 * csId stands for a player or a club.
 */
#include <algorithm>
#include <string>

#include "common/Xml.h"
#include "game/Answers.h"
#include "world/ClubGoals.h"
#include "world/ClubWeek.h"
#include "world/Purse.h"

namespace localserver {

namespace {

constexpr int kRowsOfPage = 100;

// The caller's own row or, on a board of clubs, the row of their club.
const ClubRow* FindOwn(const std::vector<ClubRow>& rows, const GameCall& call, bool isOfMembers) {
  const int own = isOfMembers ? call.player->csUserId : OwnClub(call).attribute("id").as_int();
  const auto row = std::ranges::find(rows, own, &ClubRow::csId);
  // Points into `rows`, so it is valid only as long as that vector is, and it is null if the
  // caller has no row.
  return row == rows.end() ? nullptr : &*row;
}

std::vector<ClubRow> RowsOf(const GameCall& call, const Contest& week, bool isOfMembers) {
  // OwnClub throws for a player without a club, so even the board of all clubs needs a membership.
  const std::string club = OwnClub(call).attribute("id").value();
  return isOfMembers ? RankMembers(call.world, week, club) : RankClubs(call.world, week);
}

void WriteRow(const ClubRow& row, pugi::xml_node target) {
  Set(target, "Rank", row.place);
  Set(target, "Level", row.level);
  Set(target, "CsId", row.csId);
  Set(target, "Score", row.score);
  Set(target, "Name", row.name);
  for (const Prize& prize : row.prizes) {
    // Created with the first prize, so a row without prizes has no Rewards element.
    auto reward = ChildOrNew(target, "Rewards").append_child("e");
    Set(reward, "Type", prize.type);
    Set(reward, "Code", prize.code);
    Set(reward, "Quantity", prize.quantity);
  }
}

void WritePage(const std::vector<ClubRow>& rows, int page, pugi::xml_node board) {
  // Rounds up: 250 rows make (250 + 99) / 100 = 3 pages. No rows would make 0, which is raised to
  // one empty page.
  const int pages = std::max(1, (static_cast<int>(rows.size()) + kRowsOfPage - 1) / kRowsOfPage);
  Set(board, "PageCount", pages);
  auto written = board.append_child("Pages").append_child("e");
  Set(written, "Index", page);
  auto list = written.append_child("Leaderboard");
  // Pages count from 1, and a lower number would become a huge index in the cast, so callers must
  // rule it out. Of 250 rows, page 3 holds the indexes 200 to 249. Page 9 would start at 800, so
  // its list stays empty.
  const auto from = static_cast<std::size_t>((page - 1) * kRowsOfPage);
  for (std::size_t i = from; i < std::min(from + kRowsOfPage, rows.size()); ++i)
    WriteRow(rows[i], list.append_child("e"));
}

void WriteOverview(const GameCall& call, ClubBoard board, bool isOfMembers, pugi::xml_node overview) {
  constexpr std::size_t kFirst = 3;
  const Contest* week = FindClubWeek(call.world, board);
  // Leaves the element empty, so one missing board doesn't spoil the other three.
  if (!week) return;
  const auto rows = RowsOf(call, *week, isOfMembers);
  const auto write = [](const ClubRow& row, pugi::xml_node target) {
    Set(target, "Rank", row.place);
    Set(target, "Score", row.score);
    Set(target, "Name", row.name);
  };
  if (const ClubRow* own = FindOwn(rows, call, isOfMembers)) write(*own, overview.append_child("MyData"));
  auto list = overview.append_child("Leaderboard");
  for (std::size_t i = 0; i < std::min(kFirst, rows.size()); ++i) write(rows[i], list.append_child("e"));
}

}  // namespace

// Returns a leaderboard of all clubs or of the own club's members, by goals or by experience, for this week or an
// earlier one.
void GetClubBoard(GameCall& call, pugi::xml_node response) {
  const std::string goalWeek = call.Parameter("CountryClubGoalWeekIndex");
  // The mere presence of a goal week selects the goal board; otherwise the experience board's own
  // offset is read.
  const bool isGoal = !goalWeek.empty(), isOfMembers = call.Parameter("CountryClubLeaderboardType") == "1";
  // The client counts backwards: "-2" becomes 2 weeks ago and "0" is this week. A positive number
  // turns negative here and is refused below as a week to come. Text that isn't a number reads as
  // 0.
  const int weeksAgo = -std::atoi((isGoal ? goalWeek : call.Parameter("CountryClubLeaderboardWeekOffset")).c_str());
  const Contest* week =
      weeksAgo < 0 ? nullptr : FindClubWeek(call.world, isGoal ? ClubBoard::Goal : ClubBoard::Experience, weeksAgo);
  if (!week) throw GameError{kNotFound, "that week isn't known"};

  const auto rows = RowsOf(call, *week, isOfMembers);
  Set(response, "UtcEndTime", week->End());
  if (const ClubRow* own = FindOwn(rows, call, isOfMembers)) {
    WriteRow(*own, response.append_child("MyCountryClubLeaderboardData"));
  }
  // A page number that is missing, unreadable or below 1 becomes page 1, as WritePage requires.
  WritePage(rows, std::max(std::atoi(call.Parameter("PageNumber").c_str()), 1),
            response.append_child("CountryClubLeaderboardData"));
  if (!isGoal) return;
  const auto goal = WeeklyGoalOf(*week);
  Set(response, "GoalName", goal.attribute("type").value());
  auto replacements = response.append_child("GoalReplacements");
  for (const auto setting : goal.children("e")) replacements.append_copy(setting);
}

void GetClubBoardOverview(GameCall& call, pugi::xml_node response) {
  Set(response, "IsGoalComplete", IsWeeklyGoalReached(call.world, *call.player));
  WriteOverview(call, ClubBoard::Goal, false, response.append_child("AllClubsGoalOverview"));
  WriteOverview(call, ClubBoard::Goal, true, response.append_child("MyClubGoalOverview"));
  WriteOverview(call, ClubBoard::Experience, false, response.append_child("AllClubsXPOverview"));
  WriteOverview(call, ClubBoard::Experience, true, response.append_child("MyClubXPOverview"));
}

// Returns last week's results until the player has seen them.
void GetClubWeekNews(GameCall& call, pugi::xml_node response) {
  AnswerWith(response, ClubWeekNewsOf(call.world, *call.player));
}
void ForgetClubWeek(GameCall& call, pugi::xml_node) {
  auto notice = ClubWeekNewsOf(call.world, *call.player);
  // The client names the week it has seen, so a late message about an older week can't delete
  // newer results.
  if (notice.attribute("CCLeaderboardWeekStart").value() != call.Parameter("CCLeaderboardWeekStart")) return;
  notice.remove_attributes();
  notice.remove_children();
}

void GiftCCGoalLeaderboardCredits(GameCall& call, pugi::xml_node) {
  // Comes before the payment, so a player without a club gets an error and isn't charged.
  const std::string club = OwnClub(call).attribute("id").value();
  const int credits = std::atoi(call.Parameter("Credits").c_str());
  // The amount is checked first, so Pay isn't called with zero or a negative number. The prize
  // grows only after the payment succeeded.
  if (credits < 1 || !Pay(*call.player, "Credits", credits)) throw GameError{kNotFound, "the player can't pay that"};
  const bool isGoal = call.Parameter("CountryClubLeaderboardDataType") == "0";
  AddClubPrize(call.world, isGoal ? ClubBoard::Goal : ClubBoard::Experience, club, credits);
}

}  // namespace localserver

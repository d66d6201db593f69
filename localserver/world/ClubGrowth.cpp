/*
 * Turns what members do into growth of their club: experience, credits and rounds are added to
 * attributes of the club's record, and experience is checked against the level table each time. A
 * new level brings new limits, more course builders and notices for the members who aren't bots.
 * The level also sets the bonuses on experience and the number of weekly passes. Those passes are
 * counted as used per week, while passes that the club has won are a stock of their own, and the
 * functions for taking and returning passes keep both in step.
 */
#include "ClubGrowth.h"

#include <algorithm>

#include "ClubRecords.h"
#include "ClubWeek.h"
#include "common/Definitions.h"
#include "common/Xml.h"
#include "contests/Contest.h"
#include "store/Pictures.h"

namespace localserver {

namespace {

constexpr std::int64_t kDay = 24 * 3'600'000LL;

// Holds a reference only, so the definitions have to outlive the table. Find returns an empty node
// for a level that isn't defined; its attributes read as 0, and this is also how the top level is
// recognized.
struct LevelTable {
  explicit LevelTable(const World& world) : document(Definitions(world.data / "media/ccxp.xml")) {}
  pugi::xml_node Find(int level) const {
    const auto levels = document.child("xp").child("levels");
    return levels.find_child_by_attribute("id", std::to_string(level).c_str());
  }

  const pugi::xml_document& document;
};

void AddClubCredits(pugi::xml_node club, long long credits) {
  Set(club, "credits", club.attribute("credits").as_llong() + credits);
}

int LevelOf(const pugi::xml_node& club) { return club.attribute("level").as_int(1); }

// All members get the same MessageId, for example "club-7-level-4". The experience figures are
// read from the club, so its attributes must be those of the new level by now.
void PostLevelNotices(World& world, const pugi::xml_node& club, const pugi::xml_node& reached,
                      const pugi::xml_node& next) {
  if (UtcMilliseconds() < world.began) return;  // before the world began: members already know
  const std::string id =
      "club-" + std::string(club.attribute("id").value()) + "-level-" + reached.attribute("id").value();
  for (const auto member : club.children("member")) {
    const Player* player = world.FindByName(member.attribute("player").value());
    if (!player || player->IsBot()) continue;
    auto notice = ChildOrNew(player->profile.first_child(), "CountryClubNewLevelMessages").append_child("e");
    Set(notice, "MessageId", id);
    Set(notice, "Level", reached.attribute("id").as_int());
    Set(notice, "Experience", club.attribute("experience").as_llong());
    Set(notice, "ExperienceRequiredThisLevel", club.attribute("levelExperience").as_llong());
    Set(notice, "ExperienceRequiredNextLevel", club.attribute("nextLevelExperience").as_llong());
    notice.append_child("LevelData").append_copy(reached);
    if (next) notice.append_child("NextLevelData").append_copy(next);
  }
}

// Limits are replaced, but course builders are added to those the club has. On the highest level
// there is no next one, so nextLevelExperience gets the same value as levelExperience.
void RaiseClubLevel(World& world, pugi::xml_node club, const pugi::xml_node& reached, const pugi::xml_node& next) {
  Set(club, "level", reached.attribute("id").as_int());
  Set(club, "levelExperience", reached.attribute("xpRequired").as_llong());
  Set(club, "nextLevelExperience", (next ? next : reached).attribute("xpRequired").as_llong());
  Set(club, "memberLimit", reached.attribute("memberLimit").as_int());
  Set(club, "officerLimit", reached.attribute("officerLimit").as_int());
  Set(club, "courseBuilders",
      club.attribute("courseBuilders").as_int() + reached.attribute("courseBuilderCurrencyAward").as_int());
  PostLevelNotices(world, club, reached, next);
}

// The number of the level's passes that have been used this week.
int UsedSuperPasses(const World& world, const pugi::xml_node& club) {
  const Contest* week = FindClubWeek(world, ClubBoard::Experience);
  const auto used = club.child("superPassesUsed");
  // A count from another week is taken as 0, so nothing has to reset it when the week changes.
  return week && used.attribute("week").value() == week->id ? used.attribute("count").as_int() : 0;
}

int SuperPassesOfLevel(const World& world, const pugi::xml_node& club) {
  const LevelTable table(world);
  return std::max(table.Find(LevelOf(club)).attribute("superPassCount").as_int() - UsedSuperPasses(world, club), 0);
}

}  // namespace

// Rounds the level's bonus to the nearest whole number and doubles afterwards: 15 points with 10
// percent are (1650 + 50) / 100 = 17, and 34 with a pass.
int ExperienceForClub(const World& world, const pugi::xml_node& club, int points, bool hasPass) {
  const LevelTable table(world);
  const int percent = table.Find(LevelOf(club)).attribute("ccXpBonusPercent").as_int();
  return (points * (100 + percent) + 50) / 100 * (hasPass ? 2 : 1);
}

int MemberBonusPercent(const World& world, const Player& player) {
  const auto club = ClubOf(world, player);
  if (!club) return 0;
  const LevelTable table(world);
  return table.Find(LevelOf(club)).attribute("personalXpBonusPercent").as_int();
}

// The member's share is kept apart for the list of contributors. The club gets the points even if
// the player isn't among its members.
void AddClubExperience(World& world, pugi::xml_node club, const Player& player, int points) {
  if (const auto member = MemberOf(club, player)) {
    Set(member, "experience", member.attribute("experience").as_llong() + points);
  }
  AddClubExperience(world, club, points);
}

// One gain can raise several levels, each with its own notices. If levels 4 and 5 require 100 and
// 250, a club of level 3 that goes from 90 to 290 passes both. Since xpRequired is compared with
// the club's total, experience is never used up.
void AddClubExperience(World& world, pugi::xml_node club, int points) {
  Set(club, "experience", club.attribute("experience").as_llong() + points);
  const LevelTable table(world);
  for (;;) {
    const auto next = table.Find(LevelOf(club) + 1);
    if (!next || club.attribute("experience").as_llong() < next.attribute("xpRequired").as_llong()) return;
    RaiseClubLevel(world, club, next, table.Find(LevelOf(club) + 2));
  }
}

void AddClubRound(pugi::xml_node club, const Player& player) {
  auto member = MemberOf(club, player);
  for (auto node : {club, member}) Set(node, "rounds", node.attribute("rounds").as_int() + 1);
  Set(member, "played", UtcMilliseconds());
  // Bots get a fixed average per round here; what other players win has to come through the
  // overload that takes the member.
  if (player.IsBot()) AddClubCredits(club, kCreditsOfRound);
}

void AddClubCredits(const World& world, const Player& member, long long won) {
  if (const auto club = ClubOf(world, member)) AddClubCredits(club, won);
}

void DescribeContributors(World& world, const pugi::xml_node& club, pugi::xml_node response) {
  constexpr std::size_t kShown = 5;
  std::vector<pugi::xml_node> members(club.children("member").begin(), club.children("member").end());
  std::ranges::sort(members, std::greater(),
                    [](const pugi::xml_node& member) { return member.attribute("experience").as_llong(); });
  // The list is cut before the players are looked up, so a member whose player isn't found leaves
  // it shorter than five.
  if (members.size() > kShown) members.resize(kShown);
  auto list = response.append_child("CountryClubTopContributors");
  for (const auto& member : members) {
    const Player* player = world.FindByName(member.attribute("player").value());
    if (!player) continue;
    auto row = list.append_child("e");
    Set(row, "Username", player->username);
    Set(row, "Country", player->profile.first_child().attribute("Region").value());
    Set(row, "Contributions", member.attribute("experience").as_llong());
    Set(row, "AvatarImageUrl", PictureAddressOf(world, *player));
  }
}

int SuperPassesOf(const World& world, const pugi::xml_node& club) {
  return SuperPassesOfLevel(world, club) + club.attribute("superPasses").as_int();
}
// Passes used this week are subtracted from those won: 1 won and 3 used give -2. With the level's
// allowance added, say 5, this is 3, the same as SuperPassesOf: 2 left of the level and 1 won.
int SuperPassesBeyondLevel(const World& world, const pugi::xml_node& club) {
  return club.attribute("superPasses").as_int() - UsedSuperPasses(world, club);
}

bool TakeSuperPass(const World& world, pugi::xml_node club) {
  if (SuperPassesOfLevel(world, club) > 0) {
    // Read before the week is written below. Otherwise a count left from an earlier week would
    // pass for one of this week, and the first pass of the new week would be counted on top of it.
    const int used = UsedSuperPasses(world, club);
    auto count = ChildOrNew(club, "superPassesUsed");
    Set(count, "week", FindClubWeek(world, ClubBoard::Experience)->id);
    Set(count, "count", used + 1);
    return true;
  }
  const int won = club.attribute("superPasses").as_int();
  if (won > 0) Set(club, "superPasses", won - 1);
  return won > 0;
}

// Lowers this week's count as long as it is above 0, even if the pass came from those won; the
// total is the same. With nothing used this week, as when the week has changed since, the pass
// joins those won.
void ReturnSuperPass(const World& world, pugi::xml_node club) {
  if (const int used = UsedSuperPasses(world, club)) {
    Set(club.child("superPassesUsed"), "count", used - 1);
  } else {
    Set(club, "superPasses", club.attribute("superPasses").as_int() + 1);
  }
}

// Online bots count as playing now, offline ones as having played over a day ago. Thus passes for active members go to
// members who are online.
std::int64_t LastPlayed(const pugi::xml_node& member, const Player& player) {
  const std::int64_t now = UtcMilliseconds(), forClub = member.attribute("played").as_llong();
  const std::int64_t lastGame = player.profile.first_child().attribute("LastGameFinishedDate").as_llong();
  if (!player.IsBot()) return std::max(lastGame, forClub);
  // The extra millisecond matters, for ActiveMembersOf still accepts a time exactly one day old.
  // Club rounds older than that keep their own time.
  return player.presence == Presence::Offline ? std::max(lastGame, std::min(forClub, now - kDay - 1)) : now;
}

std::vector<Player*> ActiveMembersOf(World& world, const pugi::xml_node& club) {
  std::vector<Player*> active;
  for (const auto member : club.children("member")) {
    Player* player = world.FindByName(member.attribute("player").value());
    if (player && LastPlayed(member, *player) >= UtcMilliseconds() - kDay) active.push_back(player);
  }
  return active;
}

}  // namespace localserver

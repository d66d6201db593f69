/*
 * Turns the server's list for one week into rows and dividing lines for a ranking list.
 * StandingsOf and LinesOf compute the same Movement from the division and the number of entries,
 * so the marks on the rows agree with the places of the lines. Neither sorts: the order of the
 * entries decides who rises or falls, while the position sent with an entry decides its prize.
 */
#include "events/coins/CoinLeague.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "net/api/events/GetCoinsLeaderboardRequest.h"
#include "net/transport/ClientSession.h"
#include "state/player/PlayerRules.h"

namespace {
enum Mark : std::size_t { Up, Down };

// The number of players who rise, and the index of the first one who falls.
struct Movement {
  int rising, firstFalling;
};
}  // namespace

static Movement MovementOf(int division, int players) {
  const auto& settings = MobileConfigRepository::Vars().softCurrency.leaderboardSetting;
  // In division 0 all players count as changing. With 30 players, all 30 can rise, and nobody can
  // fall because 60 < 30 is false.
  const int changing = division == 0 ? players : settings.playersChangingDivision;
  const bool canRise = division <= settings.maxPromotableDivision;
  // If 10 players change, a list of 30 lets those from index 20 on fall. With 20 players or fewer
  // nobody falls, so the same player can't both rise and fall.
  const bool canFall = division >= settings.minDemotableDivision && 2 * changing < players;
  // A firstFalling equal to the number of players means that nobody falls.
  return {canRise ? std::min(changing, players) : 0, canFall ? players - changing : players};
}

// Empty for a division that the configuration doesn't know, and below the tenth place.
static std::string RewardOf(std::int32_t position, std::int32_t division) {
  const auto& settings = MobileConfigRepository::Vars().softCurrency.progressSettings;
  const auto setting = std::ranges::find(settings, division, &MobileConfig::ProgressSetting::division);
  if (setting == settings.end() || position > 10) return {};
  const MobileConfig::DivisionRewards& rewards = setting->divisionRewards;
  const auto coins = position == 1   ? rewards.coinsFirstPlace
                     : position == 2 ? rewards.coinsSecondPlace
                     : position == 3 ? rewards.coinsThirdPlace
                                     : rewards.coinsRestOfTopTen;
  return ToText(coins, "N0");
}

std::vector<Standing> CoinLeague::StandingsOf(const GetCoinsLeaderboardResponse& week) {
  const Movement movement = MovementOf(week.division, int(week.leaderboardEntries.size()));
  std::vector<Standing> standings;
  for (const CoinsLeaderboardEntry& entry : week.leaderboardEntries) {
    // Taken before the new row is added, so the first row has 0 above it. With 10 rising, the rows
    // at 0 to 9 are marked Up.
    const int above = int(standings.size());
    Standing& standing = standings.emplace_back();
    standing.id = entry.userId;
    standing.place = ToText(entry.position);
    standing.name = entry.username;
    standing.level = ToText(entry.level);
    standing.score = ToText(entry.coins, "N0");
    standing.prize = RewardOf(entry.position, week.division);
    standing.isOwn = entry.userId == ClientSession::Instance().userId;
    if (above < movement.rising) standing.mark = Up;
    if (above >= movement.firstFalling) standing.mark = Down;
  }
  return standings;
}

std::vector<RankingLine> CoinLeague::LinesOf(const GetCoinsLeaderboardResponse& week) {
  const int players = int(week.leaderboardEntries.size());
  const Movement movement = MovementOf(week.division, players);
  std::vector<RankingLine> lines;
  const auto add = [&](int after, const char* text, int division, Mark mark) {
    lines.push_back({after, StringTable::GetString(text) + PlayerLogic::GetDivisionName(division), mark});
  };
  // If everybody rises, the line would have no one below it and is left out.
  if (movement.rising > 0 && movement.rising < players) {
    add(movement.rising, "coinLeaderboard.promotion", week.division + 1, Up);
  }
  if (movement.firstFalling < players) {
    add(movement.firstFalling, "coinLeaderboard.demotion", week.division - 1, Down);
  }
  return lines;
}

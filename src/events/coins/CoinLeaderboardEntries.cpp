/*
 * Fills the rows of a coin leaderboard: those of players, and dividers that name the division
 * above or below. A player's reward is looked up in the configuration by division and place, and
 * an empty text means that there is none to show.
 */
#include "events/coins/CoinLeaderboardEntries.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "net/api/events/GetCoinsLeaderboardRequest.h"
#include "net/transport/ClientSession.h"
#include "state/player/PlayerRules.h"

// Empty for a division that the configuration doesn't know, and below the tenth place.
static std::string RewardOf(std::int32_t position, std::int32_t division) {
  const auto& settings = MobileConfigRepository::Vars().softCurrency.progressSettings;
  const auto setting = std::ranges::find(settings, division, &MobileConfig::ProgressSetting::division);
  if (setting == settings.end() || position > 10) return {};
  const MobileConfig::DivisionRewards& rewards = setting->divisionRewards;
  // Places 4 to 10 share one amount, so place 7 gets `coinsRestOfTopTen`.
  return ToText(position == 1   ? rewards.coinsFirstPlace
                : position == 2 ? rewards.coinsSecondPlace
                : position == 3 ? rewards.coinsThirdPlace
                                : rewards.coinsRestOfTopTen);
}

void CoinLeaderboardPlayerEntry::Init(const CoinsLeaderboardEntry& entry, LeagueRegion region, std::int32_t division) {
  belongsToLocalPlayer = entry.userId == ClientSession::Instance().userId;
  // The region's number serves as the index, so its order must match `tweensColoring`. At most one
  // object is active; a number beyond the list switches all of them off.
  for (std::size_t i = 0; i < tweensColoring.size(); ++i) tweensColoring[i]->SetActive(i == std::size_t(region));
  ownRow->SetActive(belongsToLocalPlayer);
  labelPosition->SetText(ToText(entry.position));
  labelUsername->SetText(entry.username);
  labelLevel->SetText(ToText(entry.level));
  labelCoinsEarned->SetText(ToText(entry.coins));
  const std::string reward = RewardOf(entry.position, division);
  rewards->SetActive(!reward.empty());
  labelRewards->SetText(reward);
}

void CoinLeaderboardDividerEntry::Init(bool isUp, std::int32_t division) {
  arrowUp->SetActive(isUp);
  arrowDown->SetActive(!isUp);
  // Promotion raises the number: from division 3, the divider that points up names 4 and the one
  // that points down names 2.
  labelDestinationDivision->SetText(
      StringTable::GetString(isUp ? "coinLeaderboard.promotion" : "coinLeaderboard.demotion") +
      PlayerLogic::GetDivisionName(isUp ? division + 1 : division - 1));
}

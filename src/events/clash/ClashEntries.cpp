/*
 * Fills the rows for awards, players and clubs from the records of several requests. The Init
 * overloads for players and clubs pass the values their records have in common to a private Show,
 * then set what is special to their own record. Show therefore has to come first, as a later line
 * may replace one of its texts. Parts that an overload doesn't mention keep the state of their
 * template.
 */
#include "events/clash/ClashEntries.h"

#include "clubs/ClashAwards.h"
#include "clubs/ClubLeaderboards.h"
#include "core/text/Extensions.h"
#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "engine/ui/templates/Template.h"
#include "events/TurfWarTables.h"
#include "net/api/clubs/GetCCBattleResultsRequest.h"
#include "net/api/clubs/GetCCEventBattleInfoRequest.h"

// ---- Awards

void ClashAwardIcon::Init(const std::string& awardId, int count) {
  const Color color = HexColorHelper::HexToRGB(CCLogic::GetAwardIconColor(awardId));
  iconSprite->SetName(CCLogic::GetAwardIconName(awardId));
  iconSprite->SetColor(color);
  valueSprite->SetColor(color);
  // A count of 5 shows as "+5"; with 0 the badge is hidden and its text emptied.
  valueSprite->gameObject->SetActive(count >= 1);
  valueLabel->SetText(count >= 1 ? "+" + ToText(count, "N0") : "");
}
void ClashAwardIcon::AddTo(GameObject* grid, const std::string& awardId, int count) {
  Instantiate<ClashAwardIcon>("Clash/AwardIcon", grid)->Init(awardId, count);
}

void ClashAwardEntry::Init(const std::string& awardName, const CCLogic::AwardInfoDisplay& left,
                           const CCLogic::AwardInfoDisplay& right, bool hidesAwards) {
  awardLabel->SetText(awardName);
  // Both comparisons are strict, so in a tie neither side is marked.
  Show({leftNameLabel, leftScoreLabel, leftAwardSprite, leftHighlight}, left, left.value > right.value, hidesAwards);
  Show({rightNameLabel, rightScoreLabel, rightAwardSprite, rightHighlight}, right, right.value > left.value,
       hidesAwards);
}
void ClashAwardEntry::Show(const Side& side, const CCLogic::AwardInfoDisplay& award, bool leads, bool hidesAwards) {
  side.name->SetText(award.name);
  // An empty name means that nobody holds this value, so the score stays blank too.
  side.score->SetText(award.name.empty() ? "" : award.valueString);
  side.highlight->SetActive(leads);
  // The highlight follows the lead at any time, but the award's icon also needs hidesAwards to be
  // off and an icon name to exist.
  const bool isAwarded = leads && !hidesAwards && !award.iconName.empty();
  side.award->gameObject->SetActive(isAwarded);
  if (!isAwarded) return;
  side.award->SetName(award.iconName);
  // Without a colour the sprite keeps the one it has.
  if (!award.iconColor.empty()) side.award->SetColor(HexColorHelper::HexToRGB(award.iconColor));
}

// ---- Players

void ClashHomeEntry::Show(const std::string& name, std::int64_t points, int rank, const std::string& country) {
  PlayerNameLabel->SetText(name);
  PointsLabel->SetText(ToText(points, "N0"));
  RankLabel->SetText(ToText(rank));
  ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(country + ".png"), FlagIcon);
}
void ClashHomeEntry::Init(const ClashResult& player, const std::vector<BattleAward>& awards) {
  Show(player.playerName, player.score, player.rank, player.country);
  CountryClubLabel->SetText(player.clubName);
  gridAward->SetActive(!awards.empty());
  // An award with 0 points still gets its icon, just without a number.
  for (const BattleAward& award : awards) ClashAwardIcon::AddTo(gridAward, award.award, int(award.points));
}
void ClashHomeEntry::Init(const EventScore& player) {
  static constexpr int pointsOfHighScore = 100;
  Show(player.playerName, player.score, player.rank, player.country);
  CountryClubLabel->SetText("");
  // The number arrives as text. If it can't be parsed, the bonus section is hidden; a parsed 0
  // still shows it.
  const auto highScores = FromText<std::int32_t>(player.highScores);
  BonusParent->SetActive(highScores.has_value());
  // 3 high scores give 300. The product is widened to 64 bits first, because 30,000,000 high
  // scores would give 3,000,000,000, which doesn't fit into 32 bits.
  if (highScores) BonusLabel->SetText(ToText(std::int64_t(*highScores) * pointsOfHighScore, "N0"));
}
void ClashHomeEntry::Init(const TurfWarActiveLeaderBoard& player, bool isHighlighted) {
  Show(player.playerName, player.coinsWon, player.rank, player.country);
  // Replaces the text that Show has just set, so it must stay below that call.
  PointsLabel->SetText(StringHelper::GetCommaDelimitedNumber(player.coinsWon));
  CountryClubLabel->SetText(player.clubName);
  highlight->SetActive(isHighlighted);
}

void ClashTopTenEntry::Init(const BattleTopTenEntry& player) {
  PlayerNameLabel->SetText(player.userName);
  RankLabel->SetText(IntExtension::ToOrdinal(player.position));
  ScoreLabel->SetText(ToText(player.score, "N0"));
  // AwardLabel takes displayScore, while ScoreLabel above takes score. Don't swap them because of
  // the names.
  AwardLabel->SetText(ToText(player.displayScore, "N0"));
  MultiplierLabel->SetText(ToText(player.multiplier) + "X");
  ClubNameLabel->SetText(player.countryClubName);
}

// ---- Clubs

void ClashLeaderboardEntry::Show(const std::string& name, int points, int place, int level) {
  ClubNameLabel->SetText(name);
  PointsLabel->SetText(ToText(points, "N0"));
  RankLabel->SetText(ToText(place));
  LevelLabel->SetText(ToText(level));
}
void ClashLeaderboardEntry::Init(const ClubEventScore& club) {
  Show(club.countryClubName, club.score, club.position, club.level);
}
void ClashLeaderboardEntry::Init(const TurfWarLeaderBoard& club) {
  // Trophies take the place of the score in this ranking.
  Show(club.countryClubName, club.trophies, club.position, club.level);
}

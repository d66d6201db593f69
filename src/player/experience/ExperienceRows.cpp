/*
 * Turns a round's points into the rows of the summary. TotalExperience adds up one player's stats
 * from the server, while ExperienceRowsOf reads the points from the game session and gives each
 * source its texts, style and picture. Award rows come first, then the other sources with points,
 * then the total. A row's flag decides whether it moves the level bar; sources without it still
 * get a card, and the flagged total row brings their share to the bar.
 */
#include "player/experience/ExperienceRows.h"

#include "core/strings/StringTable.h"
#include "core/terms/JexMembershipStatus.h"
#include "net/api/game/GetStatsInGameRequest.h"
#include "progression/awards/AwardDef.h"
#include "progression/awards/AwardLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/StrokePlayType.h"
#include "state/player/PlayerLogic.h"

using StringTable::GetFormattedString;
using StringTable::GetString;

std::int32_t TotalExperience(const PlayerStats& stats) {
  // Nine int32 values can exceed the int32 range, so they are summed in 64 bits and clamped at the
  // end. 2,000,000,000 and 500,000,000 give 2,147,483,647 instead of overflowing.
  std::int64_t total = 0;
  for (const std::int32_t points :
       {stats.experiencePointsAwards, stats.experiencePointsCompletion, stats.experiencePointsHitBall,
        stats.experiencePointsConsumableBonus, stats.experiencePointsHoleInOne, stats.experiencePointsPromotionBonus,
        stats.experiencePointsConsecutive, stats.experiencePointsCCXLPlayerBonus,
        stats.experiencePointsPremierMembershipXpBoostPoints}) {
    total += points;
  }
  return std::int32_t(std::clamp<std::int64_t>(total, INT32_MIN, INT32_MAX));
}

static const char* FinishedKey(StrokePlayType type) {
  switch (type) {
    case StrokePlayType::Full18: return "ExpPanel.Finished18";
    case StrokePlayType::Front9:
    case StrokePlayType::Back9:
    case StrokePlayType::Hole9: return "ExpPanel.Finished9";
    case StrokePlayType::Random3:
    case StrokePlayType::Hole3: return "ExpPanel.Finished3";
    // Single holes share the text after the switch, which also covers a value outside the enum.
    // Without a default label, a compiler can warn about an enumerator that has no case.
    case StrokePlayType::Random1:
    case StrokePlayType::Hole1: break;
  }
  return "ExpPanel.Finished1";
}

static std::string CompletionTitle(const GameSession& game) {
  // In a tournament the second half of the title names the tournament instead of the kind of game.
  // Match play, alternate shot and skins have one text for both situations.
  const auto outsideTournaments = [&](const char* key) {
    return GetString(game.IsTournament() ? "ExpPanel.Tourney" : key);
  };
  switch (game.gameType) {
    case GameType::StrokePlay:
      return GetString(FinishedKey(game.GetStrokePlayType())) + outsideTournaments("ExpPanel.Stroke");
    case GameType::MatchPlay: return GetString("ExpPanel.FinishedMatchPlay");
    case GameType::AlternateShot: return GetString("ExpPanel.FinishedAltShot");
    case GameType::Skins: return GetString("ExpPanel.FinishedSkins");
    default: return GetString("ExpPanel.FinishedCTTH") + outsideTournaments("ExpPanel.Game");
  }
}

static std::vector<ExperienceRow> AwardRows(const std::vector<AwardLevelExperience>& awards) {
  std::vector<ExperienceRow> rows;
  for (const AwardLevelExperience& award : awards) {
    const auto def = AwardDefRepository::Find(award.awardId);
    // An award without a definition gets no row. The total doesn't shrink, since the caller passes
    // it in separately.
    if (!def) continue;
    const std::string level = GetString("AwardLevel." + NameOf(award.awardLevel));
    // The level selects both the word in the title and the icon, so two levels of one award give
    // two different rows.
    rows.push_back({GetFormattedString("ExpPanel.Award", level, AwardLogic::GetAwardName(def->id)), float(award.xp),
                    AwardLogic::GetAwardDesc(def->id), ExperienceRow::Award::Dynamic, true,
                    def->GetLargeIconUrl(award.awardLevel)});
  }
  return rows;
}

std::vector<ExperienceRow> ExperienceRowsOf(const GameSession& game, const PlayerGameSession& session,
                                            const std::vector<AwardLevelExperience>& awards, std::int32_t total,
                                            std::int32_t firstMatchBonus) {
  using enum ExperienceRow::Award;
  const ExperiencePointStats& points = session.experiencePointStats;
  // Plus has a title of its own; any other status takes Title10. The row still needs points above
  // 0 to appear.
  const bool isPlus = PlayerLogic::CurrentMembershipStatus() == JexMembershipStatus::Plus;
  // Values follow the order of the struct's fields: title, amount, description, style, counted,
  // picture. A row that ends after its description therefore has style None and doesn't move the
  // bar.
  const ExperienceRow sources[] = {
      {GetString("ExpPanel.Title1"), float(points.challengeAccepted), GetString("ExperienceChallengeBonusSummary")},
      {CompletionTitle(game), float(points.completion), GetString("ExperienceCompletionSummary"), Completion, true},
      {GetFormattedString("ExpPanel.ConsecutiveXP", ToText(points.consecutiveDaysPlayed)), float(points.consecutive),
       GetString("ExperienceConsequtiveDaysSummary")},
      {GetString("ExpPanel.Title2"), float(points.hitBalls), GetString("ExperienceHitBallSummary"), HitBall, true},
      {GetString("ExpPanel.Title3"), float(points.holeInOne), GetString("ExperienceHoleInOneSummary")},
      {GetString("ExpPanel.Title4"), float(points.objectives), GetString("ExperienceObjectiveCompletionSummary")},
      {GetString("ExpPanel.Title5"), float(points.powerUps), GetString("ExperiencePowerUpSummary")},
      {GetFormattedString("ExpPanel.Title6", ToText(points.promotionPercent)), float(points.promotionBonus),
       GetString("ExperiencePromotionBonusSummary")},
      {GetString("ExpPanel.Title7"), points.clubBonusXP, GetString("ExpPanel.BonusMessage"), CC, true,
       PlayerLogic::CurrentPlayer()->countryClubLogoImageUrl},
      {GetString(isPlus ? "ExpPanel.Title11" : "ExpPanel.Title10"), points.premierMembershipXP, "", Membership},
      {GetString("ExpPanel.FirstMatch"), float(firstMatchBonus), GetString("ExpPanel.FirstMatchText"), None, true}};

  // The session decides whether awards are shown: if it has no award points, the list passed in is
  // ignored.
  std::vector<ExperienceRow> rows = points.awards > 0 ? AwardRows(awards) : std::vector<ExperienceRow>();
  // Keeps the order of the table. Amounts are floats, so a club bonus of 0.5 still gets a row,
  // though its card then counts 0 whole points.
  std::ranges::copy_if(sources, std::back_inserter(rows), [](const ExperienceRow& row) { return row.amount > 0; });
  const bool usedPass = session.usedCountryClubPass;
  // Added even if the total is 0, so the list isn't empty. The pass changes only the message and
  // the style, not the amount.
  rows.push_back({GetString("ExpPanel.Title8"), float(total),
                  usedPass ? GetFormattedString("ExpPanel.ClubXPMessage", ToText(total, "N0")) : "",
                  usedPass ? ClubPass : None, true});
  return rows;
}

/*
 * Maps the XML attributes of the club events to their members and writes breadcrumbs for two of
 * them. Each Fields first runs BaseEvent::Fields, because an override replaces the base method and
 * the common attributes would otherwise stay at their defaults. A code left at 0 would then pass
 * for EventCode::Activate in BaseEvent::Is.
 */
#include "net/events/ClubEvents.h"

#include "engine/data/Format.h"
#include "net/records/WireForms.h"

void BattleClosedEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("CountryClubBattleId", countryClubBattleId);
  // The attribute is "Won", while the breadcrumb calls the same value "win".
  f.Attribute("Won", win);
  f.Attribute("PlayerScore", playerScore);
  f.Attribute("PassWon", passWon);
  f.Attribute("PassCount", passCount);
}

void ClubClashEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("CountryClubBattleId", countryClubBattleId);
  f.Attribute("CountryClub1Name", countryClub1Name);
  f.Attribute("CountryClub1Level", countryClub1Level);
  f.Attribute("CountryClub1LogoImageUrl", countryClub1LogoImageUrl);
  f.Attribute("CountryClub2Name", countryClub2Name);
  f.Attribute("CountryClub2Level", countryClub2Level);
  f.Attribute("CountryClub2LogoImageUrl", countryClub2LogoImageUrl);
}

void TurfWarEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  // The data's attributes sit in the same element as the event's own. Unlike BaseDataEvent, this
  // doesn't insist on Channel and ActorNr.
  data.Fields(f);
}

void TurfWarEndEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("CountryClubCoinsWon", countryClubCoinsWon);
  f.Attribute("OpponentCountryClubCoinsWon", opponentCountryClubCoinsWon);
  f.Attribute("CoinsWon", coinWon);
  f.Attribute("CoinBonus", coinBonus);
  f.Attribute("CountryClubXpEarned", countryClubXpEarned);
  f.Attribute("CountryClubRating", countryClubRating);
  f.Attribute("OpponentCountryClubRating", opponentCountryClubRating);
  f.Attribute("OpponentCountryClubName", opponentCountryClubName);
  f.Attribute("OpponentCountryClubLogo", opponentCountryClubLogo);
  f.Attribute("MatchState", matchState);
}

void WinnersCircleShotEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("TargetId", targetId);
  f.Attribute("TotalShots", totalShots);
  // Read as Unix time in milliseconds and stored as a DateTime.
  f.Attribute("UtcServerTime", UnixMilliseconds{utcServerTime});
  f.List("Prizes", "e", rewards);
}

void CCGoalsUpdateEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("GoalId", goalId);
  f.Attribute("GoalInstanceId", goalInstanceId);
  f.Attribute("Progress", progress);
  f.Attribute("RequiredProgress", requiredProgress);
  f.Attribute("Points", points);
}

void CountryClubMilestoneUpdateEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("MilestoneId", milestoneId);
  f.Attribute("Gems", gems);
  f.Attribute("MinLevel", minLevel);
}

std::string BattleClosedEvent::ToBreadcrumb() const {
  // The placeholders count from zero through the list, so {2} is win; a member added in the middle
  // shifts the ones after it.
  return BaseEvent::ToBreadcrumb() +
         Format(" passWon={0}, passCount={1}, win={2}, playerScore={3}, countryClubBattleId={4}",
                {passWon, passCount, win, playerScore, countryClubBattleId});
}
std::string ClubClashEvent::ToBreadcrumb() const {
  // The logo URLs are left out.
  return BaseEvent::ToBreadcrumb() +
         Format(" battleId={0}, club1Name={1}, club1lvl={2}, club2Name={3} club2lvl={4}",
                {countryClubBattleId, countryClub1Name, countryClub1Level, countryClub2Name, countryClub2Level});
}

/*
 * Maps the battle results of an event and finds the battle marked as current. The response maps
 * its list of battles, and a battle maps its two clubs.
 */
#include "net/api/clubs/GetCCEventResultsRequest.h"

#include "engine/data/FindFirst.h"
#include "net/records/WireForms.h"

void BattleResultClub::Fields(XmlFields& f) {
  f.Attribute("Winning", winning);
  f.Attribute("Losses", losses);
  f.Attribute("Wins", wins);
  f.Attribute("Score", score);
  f.Attribute("DisplayScore", displayScore);
  f.Attribute("Bonus", bonus);
  f.Attribute("ParticipationBonus", participationBonus);
  f.Attribute("AwardAndTop10ExtraScore", awardAndTop10ExtraScore);
  f.Attribute("ParticipationPercent", participationPercent);
  f.Attribute("ClubLogo", clubLogo);
  f.Attribute("ClubName", clubName);
}

void BattleResult::Fields(XmlFields& f) {
  f.Attribute("BattleId", battleId);
  // NonZero ties a numeric attribute to the bool: 0 means false, 1 means true.
  f.Attribute("IsCurrentBattle", NonZero{isCurrentBattle});
  f.Element("Challengee", challengee);
  f.Element("Challenger", challenger);
}

void GetCCEventResultsResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("Battles", "e", battles);
}
// Searches by the flag, in list order. The result points into battles, so it is good only while
// that list stays unchanged.
const BattleResult* GetCCEventResultsResponse::GetCurrentBattle() const {
  return FindFirst(battles, &BattleResult::isCurrentBattle, true);
}

/*
 * Maps the calendar, full and club records of tournaments to XML elements. Each Fields first calls
 * that of its direct base, so a club tournament runs through the whole chain down to
 * BaseTournamentData. As Fields is virtual, a call through a base pointer still covers the members
 * of the actual type.
 */
#include "tournaments/TournamentData.h"

#include "tournaments/NameOrNumber.h"

void TournamentDataExpanded::Fields(XmlFields& f) {
  // Keep the call to the direct base in each level; skipping one would lose that level's members.
  BaseTournamentData::Fields(f);
  f.Element("StartDate", startDate);
  f.Element("EnterOpenDate", enterOpenDate);
  f.Element("EnterCloseDate", enterCloseDate);
  f.Element("NumberOfRounds", numberOfRounds);
  f.Element("CurrentRound", currentRound);
  f.List("Rounds", "Round", rounds);
  f.Element("TournamentMode", tournamentMode);
  f.Element("Predecessor", predecessor);
  // Predecessor and Follower both hold ids as text, though only the second member says so in its
  // name.
  f.Element("Follower", followerId);
  f.Element("GreenFee", greenFee);
  // The element is MinTier, while the member is just tier.
  f.Element("MinTier", tier);
  f.Element("MinAge", minAge);
  f.Element("MaxAge", maxAge);
  // Goes through a function because the value may be a name in any case or a number. An unknown
  // name returns false and leaves the member as it was; a number is assigned first and then
  // returns false if it isn't defined.
  f.Element("SwingDeviceType", [this](const std::string& text) { return ReadNameOrNumber(text, swingDeviceType); });
  f.Element("ApplyApparelBonus", applyApparelBonus);
  f.Element("IsPlayerEntered", isPlayerEntered);
  f.Element("PlayerEntryTier", playerEntryTier);
  f.List("OptInDecisions", "OptInDecision", optInDecisions);
  f.Element("PayoutType", payoutType);
  f.Element("TotalPurse", totalPurse);
  f.Element("IsCashPrize", isCashPrize);
  f.Element("IsCreditPrize", isCreditPrize);
  f.Element("IsGiftPrize", isGiftPrize);
  f.Element("HasRealWorldPrize", hasRealWorldPrize);
}

void TournamentData::Fields(XmlFields& f) {
  TournamentDataExpanded::Fields(f);
  f.List("Prizes", "PrizeWrapper", prizes);
  f.Element("IsCreditDisplay", isCreditDisplay);
  f.Element("CutlinePosition", cutlinePosition);
  f.Element("CutlineScore", cutlineScore);
  f.List("EligibleCountries", "string", eligibleCountries);
  f.List("TierCodes", "string", tierCodes);
  f.Element("TournamentLeader", tournamentLeader);
  f.Element("PlayerPosition", playerPosition);
  f.Element("LeaderBoardVersion", leaderBoardVersion);
  f.Element("TournamentValidationData", tournamentValidationData);
  f.Element("TrophyImageUrl", trophyImageUrl);
  // The element is SponsorMessage, not the name of the member.
  f.Element("SponsorMessage", postRoundSponsor);
}

// Not an override: this nested record has no base and maps itself alone.
void TournamentData::PostRoundSponsor::Fields(XmlFields& f) {
  f.Element("ImageURL", imageUrl);
  f.Element("TextHeadline", textHeadline);
  f.Element("TextBody", textBody);
  f.Element("TextButton", textButton);
  // The names ImageURL and URL are in capitals, unlike TrophyImageUrl above.
  f.Element("URL", linkUrl);
}

void CountryClubTournamentData::Fields(XmlFields& f) {
  TournamentData::Fields(f);
  f.Element("CreatorCsUserId", creatorCsUserId);
  f.Element("CreatorUsername", creatorUsername);
  f.Element("Style", style);
  f.Element("ReminderMailSent", reminderMailSent);
  // This list and the four below run in parallel: index 1 in each belongs to the second round.
  f.List("PlayerTierCodes", "string", playerTierCodes);
  f.List("GreenSpeeds", "string", greenSpeeds);
  f.List("HoleLocations", "string", holeLocations);
  f.List("WindSpeeds", "string", windSpeeds);
  f.List("UseRealisticTerrains", "string", useRealisticTerrains);
}

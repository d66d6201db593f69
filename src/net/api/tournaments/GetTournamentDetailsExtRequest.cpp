/*
 * Maps the attributes and child elements of a tournament details answer to fields. The response
 * hands over to the tournament, which hands over to its payout table and rounds, and each round to
 * its virtual course. Fees are stored as the text received and turned into numbers only when asked
 * for.
 */
#include "net/api/tournaments/GetTournamentDetailsExtRequest.h"

#include "net/records/WireForms.h"

void PayoutItem::Fields(XmlFields& f) {
  f.Attribute("Standing", standing);
  f.Attribute("Payout", payout);
}

void VirtualCourseInfoItem::Fields(XmlFields& f) {
  f.Attribute("VirtualHoleNumber", virtualHoleNumber);
  f.Attribute("RealCourseName", realCourseName);
  // Unlike its two siblings, this name starts with a small letter. XML names are case-sensitive,
  // so don't align it with the others.
  f.Attribute("realHoleNumber", realHoleNumber);
}

// The list has the same name as the element through which TournamentRoundItem reads this struct,
// so the name occurs at both levels.
void VirtualCourseInfo::Fields(XmlFields& f) { f.List("VirtualCourseInfo", "HoleInfo", holes); }

void TournamentRoundItem::Fields(XmlFields& f) {
  f.Attribute("RoundNum", roundNum);
  // The UnixMilliseconds wrapper marks the wire form: the DateTime travels as milliseconds since
  // 1970, so 1000 means one second after the epoch.
  f.Attribute("RoundStart", UnixMilliseconds{roundStart});
  f.Attribute("RoundEnd", UnixMilliseconds{roundEnd});
  // AsNumber marks an enum that travels as its number rather than its name, so renumbering the
  // enumerators would change what an answer means.
  f.Attribute("PlayType", AsNumber{playType});
  f.Attribute("NumOfHoles", numOfHoles);
  f.Attribute("IsActiveRound", isActiveRound);
  f.Attribute("IsPlayoff", isPlayoff);
  f.Attribute("Cut", cut);
  f.Attribute("Wind", wind);
  f.Attribute("GreenSpeed", greenSpeed);
  f.Attribute("CourseId", courseId);
  f.Attribute("CourseName", courseName);
  f.Attribute("CourseDefUrl", courseDefUrl);
  f.Attribute("AssetUrl", assetUrl);
  f.Attribute("DialogLogo", dialogLogo);
  f.Attribute("ScorePosted", scorePosted);
  f.Attribute("Tiebreaker", tiebreaker);
  f.Element("VirtualCourseInfo", virtualCourseInfo);
}

void TournamentDetails::Fields(XmlFields& f) {
  f.Attribute("Id", id);
  f.Attribute("Name", name);
  f.Attribute("ServerTimestamp", UnixMilliseconds{serverTimestamp});
  f.Attribute("TournamentStart", UnixMilliseconds{tournamentStart});
  f.Attribute("TournamentEnd", UnixMilliseconds{tournamentEnd});
  // Kept as text, because the value may be the word Free or end in a currency character;
  // EntryFee() decodes it.
  f.Attribute("EntryFee", entryFeeString);
  f.Attribute("GreenFee", greenFeeString);
  f.Attribute("Purse", purse);
  f.Attribute("SlotsBusy", slotsBusy);
  f.Attribute("SlotsMax", slotsMax);
  f.Attribute("ScoresPosted", scoresPosted);
  f.Attribute("TournamentSubtype", tournamentSubtype);
  f.Attribute("TournamentShortId", tournamentShortId);
  f.Attribute("Host", host);
  f.Attribute("TournamentPath", tournamentPath);
  f.Attribute("TierName", tierName);
  f.Attribute("TierCode", tierCode);
  f.Attribute("Credits", credits);
  f.Attribute("CreditsAfter", creditsAfter);
  // ShortStatus fills the status enum, while the attribute called Status, read next, fills the
  // numeric reason. Swapping the two would mix them up.
  f.Attribute("ShortStatus", AsNumber{playerTournamentStatus});
  f.Attribute("Status", playerTournamentStatusReason);
  f.Attribute("PrizeMethod", AsNumber{tournamentPrizeMethod});
  f.Attribute("TournamentType", AsNumber{tournamentType});
  f.Attribute("Intro", intro);
  f.Attribute("NumOfHoles", numOfHoles);
  f.Attribute("FollowerTournamentName", followerName);
  f.Attribute("MinAge", minAgeString);
  f.Attribute("MaxAge", maxAgeString);
  f.Attribute("IsVipClubMemberOnly", isVipClubMemberOnly);
  // Items of both lists are elements named e; only the name of the list tells payouts from rounds.
  f.List("PayoutTable", "e", payoutTable);
  f.List("Rounds", "e", rounds);
}
// The last character of a fee is its currency.
static std::optional<std::int32_t> DecodeFee(std::string_view text) {
  // This must come before the general case, which would cut the word to "Fre" and try to read that
  // as a number.
  if (text == "Free") return 0;
  // Empty text is caught first, because size() - 1 would wrap around for it. Otherwise the last
  // character is dropped and the rest is read as a number: "250C" becomes "250", then 250.
  return text.empty() ? std::nullopt : FromText<std::int32_t>(text.substr(0, text.size() - 1));
}
std::optional<std::int32_t> TournamentDetails::EntryFee() const { return DecodeFee(entryFeeString); }
std::optional<std::int32_t> TournamentDetails::GreenFee() const { return DecodeFee(greenFeeString); }

void GetTournamentDetailsExtResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("Tournament", tournament);
}

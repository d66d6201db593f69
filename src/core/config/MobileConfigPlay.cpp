/*
 * Ties the play settings to their names in the XML configuration. Each Fields method hands its
 * members to an XmlFields object under fixed names: plain values as attributes, nested structs as
 * elements, vectors as lists. Larger sections such as Multiplayer, SoftCurrency and VelmoraDR pass
 * on smaller structs that have Fields methods of their own, so the nesting of the structs mirrors
 * that of the document. The quoted names belong to the file format, and changing one breaks the
 * match with existing files even though the code still compiles. Apart from this mapping, only
 * PrettyNameOf and IsSponsorActive compute anything, both from values already held.
 */
#include "core/config/MobileConfigPlay.h"

#include "engine/data/XmlFields.h"

namespace MobileConfig {
void WeightStats::Fields(XmlFields& f) {
  f.Attribute("distance", distance);
  f.Attribute("precision", precision);
  f.Attribute("forgiveness", forgiveness);
  f.Attribute("shotShaping", shotShaping);
  f.Attribute("spin", spin);
  f.Attribute("meterSpeed", meterSpeed);
  f.Attribute("balance", balance);
  f.Attribute("durability", durability);
}
// The six groups are optional, so a group without a value can be told apart from one whose weights
// are all at their initial 1. Code that reads a group has to check for a value before using it.
void EquipmentWeights::Fields(XmlFields& f) {
  f.Element("driver", driver);
  f.Element("woods", woods);
  f.Element("irons", irons);
  f.Element("wedges", wedges);
  f.Element("putting", putting);
  f.Element("ball", ball);
}
void AutoTapVars::Fields(XmlFields& f) {
  f.Attribute("autoTapModeMaxDistance", autoTapModeMaxDistance);
  f.Attribute("autoTapModeAllowTournaments", autoTapModeAllowTournaments);
  f.Attribute("autoTapModeAllowPracticeGames", autoTapModeAllowPracticeGames);
  f.Attribute("autoTapShowMessage", autoTapShowMessage);
}
void CameraSelectionVars::Fields(XmlFields& f) {
  f.Attribute("reversePuttMaxAerialDistance", reversePuttMaxAerialDistance);
  f.Attribute("reversePuttMinAerialHeightDifference", reversePuttMinAerialHeightDifference);
  f.Attribute("forwardPuttStartToPinThreshold", forwardPuttStartToPinThreshold);
  f.Attribute("forwardPuttHalfwayCoverageHoldTime", forwardPuttHalfwayCoverageHoldTime);
  f.Attribute("forwardPuttShortDistancePassPinToCut", forwardPuttShortDistancePassPinToCut);
  f.Attribute("forwardPuttMaxAerialDistance", forwardPuttMaxAerialDistance);
  f.Attribute("forwardPuttMinAerialHeightDifference", forwardPuttMinAerialHeightDifference);
}
void GlamourCamVars::Fields(XmlFields& f) { f.Attribute("maxCams", maxCams); }
void FlagWindAsset::Fields(XmlFields& f) {
  f.Attribute("assetName", assetName);
  f.Attribute("animState", animState);
  f.Attribute("minSpeed", minSpeed);
  f.Attribute("maxSpeed", maxSpeed);
}
// The outer name is null here, while other lists pass one, such as "batchTypes" in VersusFlags.
// Giving a name here would describe a different layout from the one that existing files use.
void FlagAssets::Fields(XmlFields& f) { f.List(nullptr, "flagWindAsset", flagWindAssets); }
void LightingDef::Fields(XmlFields& f) {
  f.Attribute("courseId", courseId);
  f.Attribute("hexColor", hexColor);
}
// endDate starts as DateTime::Latest(), so an event whose end is never set stays open-ended.
void DateEvent::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("startDate", startDate);
  f.Attribute("endDate", endDate);
  f.Attribute("ballHexColor", ballHexColor);
  f.Attribute("ballTrailHexColor", ballTrailHexColor);
  f.Attribute("ballEffectHexColor", ballEffectHexColor);
}
// The item name is "DateEventsDef" although each item is a DateEvent. MobileConfigVars puts this
// struct under "DateEventsDefs", so the nesting is DateEventsDefs, DateEvents, DateEventsDef;
// these similar names are easy to mix up.
void DateEventsDef::Fields(XmlFields& f) { f.List("DateEvents", "DateEventsDef", dateEvents); }
void Flag::Fields(XmlFields& f) { f.Attribute("region", region); }
void BatchType::Fields(XmlFields& f) {
  f.Attribute("type", type);
  f.List(nullptr, "flag", flags);
}
void VersusFlags::Fields(XmlFields& f) { f.List("batchTypes", "batchType", batchTypes); }
void FeaturedTournamentGroup::Fields(XmlFields& f) {
  f.Attribute("groupName", groupName);
  f.Attribute("clientDisplayName", clientDisplayName);
  f.Attribute("startTime", startTime);
  f.Attribute("endTime", endTime);
}
void QuickPlay::Fields(XmlFields& f) {
  f.Attribute("courseId", courseId);
  f.Attribute("maxPlayers", maxPlayers);
  f.Attribute("rematchTimeout", rematchTimeout);
  f.Attribute("sameTierMatchupTimeout", sameTierMatchupTimeout);
}
void InvitedPlay::Fields(XmlFields& f) {
  f.Attribute("inviteResponseTimeout", inviteResponseTimeout);
  f.Attribute("inviteBannerTimeout", inviteBannerTimeout);
}
// The six range and level values start at -1, so a limit that was never set differs from a limit
// of 0.
void MatchingCriteria::Fields(XmlFields& f) {
  f.Attribute("searchAll", searchAll);
  f.Attribute("playBot", playBot);
  f.Attribute("timeOut", timeOut);
  f.Attribute("minRangeA", minRangeA);
  f.Attribute("maxRangeA", maxRangeA);
  f.Attribute("minLevelA", minLevelA);
  f.Attribute("minRangeB", minRangeB);
  f.Attribute("maxRangeB", maxRangeB);
  f.Attribute("minLevelB", minLevelB);
}
void CoinGames::Fields(XmlFields& f) {
  f.Attribute("advancedMatchMakingEnabled", advancedMatchMakingEnabled);
  f.Attribute("showdownMatchMakingEnabled", showdownMatchMakingEnabled);
  f.Attribute("coinTierScorePivot", coinTierScorePivot);
  f.List("matching", "match", matching);
}
// The enums gameType, gameMode and minTier go through the same Attribute call as the numbers and
// flags, so a member of a new type can be added only if XmlFields accepts that type. The three
// nested sections are plain members, not optional, and can be read without a check.
void Multiplayer::Fields(XmlFields& f) {
  f.Attribute("isEnabled", isEnabled);
  f.Attribute("gameType", gameType);
  f.Attribute("gameMode", gameMode);
  f.Attribute("minTier", minTier);
  f.Attribute("shotTimeout", shotTimeout);
  f.Attribute("shotTimeoutCount", shotTimeoutCount);
  f.Attribute("dialogTimeout", dialogTimeout);
  f.Attribute("pollingPeriod", pollingPeriod);
  f.Attribute("shotParameterReportMinPeriod", shotParameterReportMinPeriod);
  f.Attribute("lobbyPollingPeriod", lobbyPollingPeriod);
  f.Attribute("resumePollingPeriod", resumePollingPeriod);
  f.Attribute("restartPollingPeriod", restartPollingPeriod);
  f.Attribute("nextShotPotentialDisplayEnabled", nextShotPotentialDisplayEnabled);
  f.Element("quickPlay", quickPlay);
  f.Element("invitedPlay", invitedPlay);
  f.Element("coinGames", coinGames);
}
void SpinnerPrize::Fields(XmlFields& f) {
  f.Attribute("prizeItem", prizeItem);
  f.Attribute("quantity", quantity);
  f.Attribute("tagName", tagName);
}
void PoolDetail::Fields(XmlFields& f) {
  f.Attribute("serverSideName", serverSideName);
  f.Attribute("prettyName", prettyName);
  f.Attribute("backgroundPicUrl", backgroundPicUrl);
  f.Attribute("tierMin", tierMin);
  f.Attribute("tierMax", tierMax);
  f.Attribute("enabled", enabled);
  // The fee is kept as text and GetRiskPoolIndexByValue compares it character by character: "100"
  // and "0100" would be two different rooms.
  f.Attribute("entryFee", entryFee);
  f.Attribute("gimmeCode", gimmeCode);
  f.Attribute("minStake", minStake);
  f.Attribute("sponsorPicUrl", sponsorPicUrl);
  f.Attribute("sponsorLogoLightUrl", sponsorLogoLightUrl);
  f.Attribute("sponsorLogoDarkUrl", sponsorLogoDarkUrl);
  f.Attribute("sponsorName", sponsorName);
  f.Attribute("hideTitleLabelWithSponsor", hideTitleLabelWithSponsor);
  // These dates limit the sponsor's display in IsSponsorActive, which compares them with UTC time,
  // so they have to be given in UTC.
  f.Attribute("startDate", startDate);
  f.Attribute("endDate", endDate);
}
void DivisionRewards::Fields(XmlFields& f) {
  f.Attribute("coinsFirstPlace", coinsFirstPlace);
  f.Attribute("coinsSecondPlace", coinsSecondPlace);
  f.Attribute("coinsThirdPlace", coinsThirdPlace);
  f.Attribute("coinsRestOfTopTen", coinsRestOfTopTen);
}
void ProgressSetting::Fields(XmlFields& f) {
  f.Attribute("division", division);
  f.Attribute("divisionName", divisionName);
  f.Attribute("divisionSlider", divisionSlider);
  f.Attribute("labelSlider", labelSlider);
  f.Attribute("notch", notch);
  f.Attribute("labelSetup", labelSetup);
  f.Element("divisionRewards", divisionRewards);
}
void LeaderboardSetting::Fields(XmlFields& f) {
  f.Attribute("playersChangingDivision", playersChangingDivision);
  f.Attribute("maxPromotableDivision", maxPromotableDivision);
  f.Attribute("minDemotableDivision", minDemotableDivision);
  // Day and hour are separate values that together give one weekly moment in UTC; the initial
  // values are Monday and 6.
  f.Attribute("resetDayOfWeekUTC", resetDayOfWeekUTC);
  f.Attribute("resetHourOfDayUTC", resetHourOfDayUTC);
}
void SoftCurrency::Fields(XmlFields& f) {
  f.Attribute("firstTimeFTEPool", firstTimeFTEPool);
  f.List("SpinnerPrizes", "SpinnerPrize", spinnerPrizes);
  // The order of the rooms carries meaning: firstTimeFTEPool is an index into this list and
  // GetRiskPoolIndexByValue returns one. Inserting a room at the front shifts every later index by
  // one.
  f.List("PoolDetails", "PoolDetail", poolDetails);
  f.List("ProgressSettings", "ProgressSetting", progressSettings);
  f.Element("leaderboardSetting", leaderboardSetting);
}
// Searches the rooms in list order for an exact, case-sensitive match, so the first of two rooms
// with the same serverSideName wins. With one room "r1" called "Beach", "r1" gives "Beach" and
// "r2" comes back as "r2". The result is a copy and stays valid after the configuration is
// replaced.
std::string SoftCurrency::PrettyNameOf(const std::string& serverSideName) const {
  const auto room = std::ranges::find(poolDetails, serverSideName, &PoolDetail::serverSideName);
  // Only an unknown room falls back to the argument. A known room with an empty prettyName gives
  // an empty string.
  return room == poolDetails.end() ? serverSideName : room->prettyName;
}
void Point::Fields(XmlFields& f) {
  f.Attribute("x", x);
  f.Attribute("y", y);
  f.Attribute("z", z);
}
void SectionDef::Fields(XmlFields& f) {
  f.Attribute("particleFX", particleFX);
  f.Attribute("soundFX", soundFX);
}
void TargetEffectsDef::Fields(XmlFields& f) {
  f.Attribute("targetId", targetId);
  f.Attribute("displayName", displayName);
  f.Attribute("targetColor", targetColor);
  f.List("SectionDefs", "SectionDef", sectionDefs);
}
void VelMoraColorDef::Fields(XmlFields& f) {
  f.Attribute("playerIndex", playerIndex);
  f.Attribute("ballTrailColor", ballTrailColor);
  f.Attribute("chatMessageColor", chatMessageColor);
  f.Attribute("textLabelColor", textLabelColor);
}
void BayDef::Fields(XmlFields& f) {
  f.Attribute("bay", bay);
  f.Attribute("teeId", teeId);
  f.Attribute("enabled", enabled);
}
void VelMoraGameParameters::Fields(XmlFields& f) {
  f.Attribute("gameMode", gameMode);
  f.Attribute("courseId", courseId);
  f.Attribute("holes", holes);
  f.Attribute("teeId", teeId);
}
// defaultGameParameters and the three positions are optional and need a check before use, whereas
// the other values always hold something, if only their initial value. The three room timeouts
// start at -1, which keeps an unset timeout apart from one of 0 seconds.
void VelmoraDR::Fields(XmlFields& f) {
  f.Attribute("entryFee", entryFee);
  f.Attribute("enabled", enabled);
  f.Attribute("pollingPeriod", pollingPeriod);
  f.List("TargetEffectsDefs", "TargetEffectsDef", targetEffectsDefs);
  // The XML names are shorter than the type: the items are VelMoraColorDef objects but are called
  // "ColorDef" in the file.
  f.List("ColorDefs", "ColorDef", colorDefs);
  f.List("BayDefs", "BayDef", bayDefs);
  f.Element("defaultGameParameters", defaultGameParameters);
  f.Element("defaultAimPosition", defaultAimPosition);
  f.Element("defLeftSideBallPos", defLeftSideBallPos);
  f.Element("defRightSideBallPos", defRightSideBallPos);
  f.Attribute("trailFadeOutTime", trailFadeOutTime);
  f.Attribute("trailLength", trailLength);
  f.Attribute("systemMessageColor", systemMessageColor);
  f.Attribute("roomTimeOut", roomTimeOut);
  f.Attribute("privateRoomTimeOut", privateRoomTimeOut);
  f.Attribute("privateRoomInviteTimeOut", privateRoomInviteTimeOut);
  f.Attribute("privateRoomEnabled", privateRoomEnabled);
}

// True only if all three sponsor pictures have a URL and the current time lies in the sponsor's
// period. The start is included and the end is not: from 10:00 to 12:00, the sponsor shows at
// exactly 10:00 but no longer at 12:00, so two periods can follow each other without overlap.
// Neither enabled nor sponsorName is looked at, so a caller that cares about them has to test them
// itself.
bool PoolDetail::IsSponsorActive() const {
  // The clock is read once so that both comparisons use the same moment.
  const DateTime now = DateTime::UtcNow();
  return !sponsorPicUrl.empty() && !sponsorLogoLightUrl.empty() && !sponsorLogoDarkUrl.empty() && now >= startDate &&
         now < endDate;
}
}  // namespace MobileConfig

/*
 * Builds the profile request and maps its large reply onto GetProfileResponse. The reply's Fields
 * method names each attribute, element and list once and ties it to a member, some of them
 * inherited from PlayerProfile. Most values are read directly, while wrappers and small handlers
 * convert those whose text differs from the member's type or needs a fallback. The nested types at
 * the end describe their own attributes in the same way, and are reached through the lists and
 * elements that hold them.
 */
#include "net/api/players/GetProfileRequest.h"

#include "net/records/WireForms.h"

// These first four parameters are sent on each request, even when they hold their defaults. The
// later ones are left out when they are unset or false.
void GetProfileRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("UserId", userId);
  parameters.Add("FlashVersion", flashVersion);
  // Sent as true or false, unlike the three switches below, whose parameters appear only when they
  // are on.
  parameters.Add("IncludeMultiPlayerResults", includeMultiPlayerResults);
  parameters.Add("SwingDeviceType", swingDeviceType);
  // Left out when no source has been set, so the server doesn't receive a blank one.
  parameters.AddIfSet("UtmSource", utmSource);
  // Absence stands for false in this group, so a plain request carries none of the three names.
  if (suppressEvents) parameters.Add("SuppressEvents", true);
  if (includeInventory) parameters.Add("IncludeInventory", true);
  // This switch asks for more than data: the request then also tells the server to cancel open
  // games. Leave it off for a mere lookup.
  if (cancelOpenGames) parameters.Add("CancelOpenGames", true);
}

// Reads an attribute as a number, but keeps the field's present value if the text can't be
// converted. With a field of 0, the text 3600 gives 3600, while the text soon leaves 0. The
// handler writes through the reference it was given, so the field must still exist when the
// attribute is read.
static void ReadIfNumber(XmlFields& f, const char* name, std::int32_t& value) {
  f.Attribute(name, [&](const std::string& text) { value = FromText<std::int32_t>(text).value_or(value); });
}

// Only BaseResponse's own reading is called here. The members inherited from PlayerProfile are
// listed in this method, so a new one is filled from this reply only if it gets a line here too.
void GetProfileResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("UserId", userId);
  f.Attribute("Username", username);
  f.Attribute("CsUserId", csUserId);
  f.Attribute("Email", email);
  f.Attribute("Age", age);
  // AsNumber marks the enums that the reply gives as numbers: this one, the language and the
  // player segment.
  f.Attribute("AgeStatus", AsNumber{ageStatus});
  // Only the exact text m gives Male; any other text that reaches the handler gives Female.
  f.Attribute("Gender", [this](const std::string& text) { gender = text == "m" ? Gender::Male : Gender::Female; });
  // An empty region is ignored, so the None set by the constructor remains and later code needn't
  // handle a blank one.
  f.Attribute("Region", [this](const std::string& text) {
    if (!text.empty()) region = text;
  });
  f.Attribute("Subregion", subRegion);
  f.Attribute("LanguageId", AsNumber{language});
  f.Attribute("PlayerSegment", AsNumber{playerSegment});
  // Counted in milliseconds since the start of 1970 in UTC: 86400000 is 2 January 1970. The
  // wrapper converts the count to a DateTime.
  f.Attribute("MemberSince", UnixMilliseconds{memberSince});
  // Read without the UnixMilliseconds wrapper, unlike the times next to it, so its text is in
  // another form. Don't wrap it to match them.
  f.Attribute("UtcOldLastLogin", utcOldLastLogin);
  f.Attribute("UtcServerTime", UnixMilliseconds{utcServerTime});
  f.Attribute("IsVerified", isVerified);
  f.Attribute("IsDirectPayer", isDirectPayer);
  f.Attribute("IsContactableMarketing", isContactableMarketing);
  f.Attribute("IsContactablePartner", isContactablePartner);
  f.Attribute("AvatarAssetId", avatarAssetId);
  f.Attribute("AvatarGender", avatarGender);
  f.Attribute("AvatarImageUrl", avatarImageUrl);
  f.Attribute("MobileAvatarAssetId", mobileAvatarAssetId);
  f.Attribute("ImageUrl", imageUrl);
  f.Attribute("MobileImageUrl", mobileImageUrl);
  f.Attribute("Stance", stance);
  f.Attribute("PlayerBadges", playerBadges);
  f.Attribute("HallOfFame", hallOfFame);
  f.Attribute("OnlineStatus", onlineStatus);
  f.Attribute("Visibility", visibility);
  // The reply abbreviates the name, so a search for doNotDisturb alone doesn't reveal the
  // attribute.
  f.Attribute("DND", doNotDisturb);
  f.Attribute("ReadyForGame", readyForGame);
  f.Attribute("HasUserExceededDailyUploadLimit", hasUserExceededDailyUploadLimit);
  // Element reads a nested object, which then describes its own attributes; Attribute reads a
  // single value.
  f.Element("PlayerModel", playerModel);
  // The gear and its appearance are separate elements. The first fills an inherited member, the
  // second one declared in the response.
  f.Element("EquippedGear", playerEquippedGear);
  f.Element("EquippedGearAppearance", playerGearAppearance);
  f.Attribute("ApparelAppearanceEnabled", apparelAppearanceEnabled);
  f.Attribute("CustomEquipment", customEquipment);
  f.Attribute("Level", level);
  f.Attribute("Experience", experience);
  f.Attribute("ExperienceRequiredThisLevel", experienceRequiredThisLevel);
  f.Attribute("ExperienceRequiredNextLevel", experienceRequiredNextLevel);
  f.Attribute("LastLevelUpBundleLevel", lastLevelUpBundleLevel);
  f.Attribute("TierName", tierName);
  f.Attribute("CoinTierName", coinTierName);
  f.Attribute("AverageScore", averageScore);
  f.Attribute("CoinStreakScoreAvg", coinStreakScoreAvg);
  f.Attribute("CareerEarnings", careerEarnings);
  f.Attribute("Reputation", reputation);
  f.Attribute("GlobalRankPosition", globalRankPosition);
  f.Attribute("NumAwards", numAwards);
  f.Attribute("NumFriends", numFriends);
  f.Attribute("ConsecutiveDaysPlayedCount", consecutiveDaysPlayedCount);
  // In milliseconds like MemberSince, although its name says nothing of the unit.
  f.Attribute("LastGameFinishedDate", UnixMilliseconds{lastGameFinishedDate});
  // The first name is the list's element and the second is that of each entry, so one Award is
  // read from each e inside Awards.
  f.List("Awards", "e", awards);
  f.List("QuickStats", "e", quickStats);
  // The two totals share a type but come from different elements, so swapping them would compile
  // and go unnoticed.
  f.Element("MultiPlayerResultsPlayerTotals", multiPlayerResultsTotals);
  f.Element("TotalHeadToHeadResults", totalHeadToHeadResults);
  f.Element("NextTierCreditAward", nextTierCreditAward);
  f.Element("NextLevelCreditAward", nextLevelCreditAward);
  f.Attribute("Credits", credits);
  f.Attribute("ReservedCredits", reservedCredits);
  f.Attribute("Coins", coins);
  f.Attribute("CoinSpinCount", coinSpinCount);
  f.Attribute("CoinScratcherCount", coinScratcherCount);
  f.Attribute("PassCount", passCount);
  // Held in an optional, so it can be without a value; the two countdowns below always hold a
  // number.
  f.Attribute("SecondsUntilNewPass", secondsUntilNewPass);
  // These two go through ReadIfNumber so that text which isn't a number leaves the countdown at
  // its default of 0.
  ReadIfNumber(f, "SecondsUntilNextDailySpin", secondsUntilNextDailySpin);
  ReadIfNumber(f, "SecondsUntilNextDailyScratcher", secondsUntilNextDailyScratcher);
  f.Attribute("HasPremierMembership", hasPremierMembership);
  f.Attribute("IsVipClubMember", isVipClubMember);
  f.Attribute("OwnsCourseNotebook", ownsCourseNotebook);
  f.Attribute("RentalPurchaseDiscountPercent", rentalPurchaseDiscountPercent);
  f.Attribute("RentalPurchaseDiscountSeconds", rentalPurchaseDiscountSeconds);
  // The element names speak of ids, but the entries are read as whole item records. These lists
  // can also be empty because includeInventory was off, which doesn't mean that the player owns
  // nothing.
  f.List("ClubIds", "e", clubItems);
  f.List("BallIds", "e", ballItems);
  f.List("BagIds", "e", bagItems);
  // The entries are called powerUpDef here, not e as in the other lists.
  f.List("PowerUps", "powerUpDef", powerUpItems);
  // Distinct from ClubIds above: this is one nested object, not a list of entries.
  f.Element("Clubs", clubDefWrapper);
  f.Attribute("SwingMeter", swingMeter);
  f.Attribute("Overswing", overswing);
  f.Attribute("UseSpeedUpBoostOnGreen", useSpeedUpBoostOnGreen);
  f.Attribute("CountRuvizuDidPutts", countRuvizuDidPutts);
  f.Attribute("CountDoraVezShots", countDoraVezShots);
  f.Attribute("CountSpeedUpBoost", countSpeedUpBoost);
  f.Attribute("CountSpeedUpBoostPlus", countSpeedUpBoostPlus);
  f.Attribute("CountSpeedUpBoostUltra", countSpeedUpBoostUltra);
  f.Attribute("SpeedUpBoostShotsLeft", speedUpBoostShotsLeft);
  f.Attribute("SpeedUpBoostPlusShotsLeft", speedUpBoostPlusShotsLeft);
  f.Attribute("SpeedUpBoostUltraShotsLeft", speedUpBoostUltraShotsLeft);
  f.Attribute("HasGreenFee", hasGreenFee);
  f.Attribute("HasEnoughCreditsForChallenge", hasEnoughCreditsForChallenge);
  f.Attribute("HasEnoughCreditsForBlitzChallenge", hasEnoughCreditsForBlitzChallenge);
  f.Attribute("HasEnoughCreditsForSkinsChallenge", hasEnoughCreditsForSkinsChallenge);
  f.Attribute("IsChallengeAllowed", isChallengeAllowed);
  f.Attribute("IsHioChallengeRestricted", isHioChallengeRestricted);
  f.Attribute("HasSavedGame", hasSavedGame);
  f.Attribute("HasSavedMpGame", hasSavedMpGame);
  // The reply gives a number and the member is a bool: 0 becomes false, and a value such as 3
  // becomes true.
  f.Attribute("HasVelMoraGame", NonZero{hasVelMoraGame});
  f.Attribute("FteStatus", fteStatus);
  f.Attribute("MobileFteStatus", mobileFteStatus);
  f.Attribute("CoinFteComplete", coinFteComplete);
  f.Attribute("FteCurrentStep", fteCurrentStep);
  f.Attribute("FteModuleProgress", fteModuleProgress);
  f.Attribute("MobileProgression", mobileProgression);
  f.Attribute("CountryClub", countryClub);
  f.Attribute("CountryClubUrl", countryClubUrl);
  f.Attribute("CountryClubLogoImageUrl", countryClubLogoImageUrl);
  // Stored as clubTitle, without the prefix that the neighbouring members keep.
  f.Attribute("CountryClubTitle", clubTitle);
  f.Attribute("CsCountryClubId", csCountryClubId);
  f.Attribute("CountryClubBattleId", countryClubBattleId);
  f.Attribute("CountryClubEventId", countryClubEventId);
  // The current state and the last match use the same record type, as do the two leaderboards. The
  // compiler can't catch a mix-up between them, so check the names when changing these lines.
  f.List("TurfWarState", "e", turfWarState);
  f.List("TurfWarSeasonStats", "e", turfWarSeasonStats);
  f.List("TurfWarLeaderboard", "e", turfWarLeaderboard);
  f.List("TurfWarLastMatchResults", "e", turfWarStateLastMatch);
  f.List("TurfWarLeaderboardLastMatch", "e", turfWarLastMatchLeaderboard);
  f.List("TurfWarHistory", "e", turfWarHistory);
  f.List("CCEventSeasonStats", "e", ccEventSeasonStats);
  f.Attribute("ActiveSponsorCode", activeSponsorCode);
  f.Attribute("SponsorUnlockProgress", sponsorUnlockProgress);
  f.Attribute("UtcNextSponsorshipUnlock", utcNextSponsorshipUnlock);
  f.Attribute("UtcActiveSponsorshipEnd", utcActiveSponsorshipEnd);
  f.Attribute("SponsorshipCooldown", sponsorshipCooldown);
  f.Attribute("UtcGearStatBoostExpired", utcGearStatBoostExpired);
  f.Attribute("GearStatBoostName", gearStatBoostName);
  f.Attribute("AutoActivateSponsorship", autoActivateSponsorship);
  f.Attribute("AutoAllowSponsorshipFund", autoAllowSponsorshipFund);
  f.Attribute("AutoActivateCCPass", autoActivateCCPass);
  f.Attribute("AutoAllowCCPassFund", autoAllowCCPassFund);
  f.Attribute("ShootoutId", shootoutId);
  f.Attribute("TieredSpenderEventId", tieredSpenderEventId);
  // Division and group also occur in SoftCurrencyMessage, which has its own copies; the two pairs
  // are read independently.
  f.Attribute("Division", division);
  f.Attribute("Group", group);
  f.Attribute("CoinsEarned", coinsEarned);
  f.Attribute("WeeklyWinCount", weeklyWinCount);
  f.Attribute("VideoAdsWatchCount", videoAdsWatchCount);
  f.Attribute("FBLikePressed", fbLikePressed);
  f.Attribute("InitialLoadFBLikeShownAtLevel", initialLoadFBLikeShownAtLevel);
  f.Attribute("ScorecardFBLikeShownAtLevel", scorecardFBLikeShownAtLevel);
  f.Attribute("CompletedFriendReferralCount", completedFriendReferralCount);
  f.Attribute("ActiveLoginCalendars", activeLoginCalendars);
  f.Attribute("LoginCalendarsWithUnclaimedRewards", loginCalendarsWithUnclaimedRewards);
  f.Attribute("MessageId", messageId);
  f.Attribute("ItemInboxItemCount", itemInboxItemCount);
  f.Attribute("ItemInboxGlobalItemCount", itemInboxGlobalItemCount);
  // The message lists are separate because each kind has its own record type.
  f.List("NewLevelMessages", "e", newLevelMessages);
  f.List("NewTierMessages", "e", newTierMessages);
  f.List("CountryClubNewLevelMessages", "e", newCountryClubLevelMessages);
  // The general name MessageOther feeds giftMessage, which is a list despite its singular name.
  f.List("MessageOther", "e", giftMessage);
  // A single optional element, unlike the lists above, so at most one such message comes with a
  // profile.
  f.Element("SoftCurrencyMessage", newSoftCurrencyMessage);
}

// Each entry is a shortened name and value pair, such as an Att naming the statistic and a Val
// holding its number.
void GetProfileResponse::QuickStats::Fields(XmlFields& f) {
  f.Attribute("Att", attribute);
  f.Attribute("Val", value);
}

// Serves both the next tier's and the next level's award.
void GetProfileResponse::CreditAward::Fields(XmlFields& f) {
  f.Attribute("CreditsAwarded", creditsAwarded);
  f.Attribute("Tier", tier);
  f.Attribute("Level", level);
}

// Read when the profile contains a SoftCurrencyMessage element. It carries the position and both
// the new and the previous division, so a change of division can be shown without other data.
void GetProfileResponse::SoftCurrencyMessage::Fields(XmlFields& f) {
  f.Attribute("MessageId", messageId);
  f.Attribute("Division", division);
  f.Attribute("Group", group);
  f.Attribute("Position", position);
  f.Attribute("PreviousDivision", previousDivision);
  f.Attribute("Coins", coins);
  f.Attribute("Rental", rental);
  f.Attribute("Body", body);
}

#pragma once
#include <optional>

#include "engine/data/DateTime.h"
#include "shop/gear/PlayerEquippedGear.h"
#include "state/player/PlayerEnums.h"

// The fields that the profile reply and `Player` have in common, so that one assignment copies them.
struct PlayerProfile {
  // Identity
  std::string userId, username, email;
  std::int32_t csUserId = 0;  // id in the club and shop services
  std::string region, subRegion;
  AgeStatus ageStatus = AgeStatus::Unknown;
  Gender gender = Gender::Female;
  PlayerSegment playerSegment = PlayerSegment::None;  // chooses promotions
  DateTime memberSince;
  bool isVerified = false, isDirectPayer = false, isContactableMarketing = false, isContactablePartner = false;

  // Appearance and visibility
  std::string avatarAssetId, avatarGender, avatarImageUrl;
  std::string mobileAvatarAssetId;  // the figure: male or female
  std::string imageUrl, mobileImageUrl, stance;
  std::int32_t onlineStatus = 0;
  std::int32_t visibility = 0;  // 0 hidden, 1 available, 7 busy
  bool doNotDisturb = false, readyForGame = false;
  PlayerEquippedGear playerEquippedGear;  // gear whose stats apply, even if other apparel is shown
  bool apparelAppearanceEnabled = false;

  // Progress
  std::int32_t level = 0, experience = 0, experienceRequiredThisLevel = 0, experienceRequiredNextLevel = 0;
  bool hallOfFame = false;
  float averageScore = 0, coinStreakScoreAvg = 0, careerEarnings = 0;
  std::int32_t reputation = 0, globalRankPosition = 0, numAwards = 0, numFriends = 0;
  std::int32_t consecutiveDaysPlayedCount = 0;
  DateTime lastGameFinishedDate;  // 1970: never

  // Possessions
  std::int32_t credits = 0, reservedCredits = 0;
  std::int64_t coins = 0;
  std::int32_t coinSpinCount = 0, coinScratcherCount = 0, passCount = 0;
  bool isVipClubMember = false;
  std::optional<DateTime> utcGearStatBoostExpired;
  std::string gearStatBoostName;

  // Sponsors
  std::string activeSponsorCode;
  std::optional<DateTime> utcNextSponsorshipUnlock, utcActiveSponsorshipEnd;
  float sponsorUnlockProgress = 0;
  std::int32_t sponsorshipCooldown = 0;
  std::optional<std::int32_t> autoActivateSponsorship, autoAllowSponsorshipFund, autoActivateCCPass;
  std::optional<std::int32_t> autoAllowCCPassFund;

  // Gameplay
  std::int32_t swingMeter = 0, overswing = 0, useSpeedUpBoostOnGreen = 0;
  bool countRuvizuDidPutts = false, countDoraVezShots = false;  // the aid is on and gets used up
  bool countSpeedUpBoost = false, countSpeedUpBoostPlus = false, countSpeedUpBoostUltra = false;
  std::int32_t speedUpBoostShotsLeft = 0, speedUpBoostPlusShotsLeft = 0, speedUpBoostUltraShotsLeft = 0;
  bool customEquipment = false;  // advanced instead of simple equipment
  bool isChallengeAllowed = false, isHioChallengeRestricted = false, hasEnoughCreditsForChallenge = false;
  bool hasEnoughCreditsForBlitzChallenge = false, hasEnoughCreditsForSkinsChallenge = false;
  bool hasSavedGame = false, hasSavedMpGame = false;  // a game that can be resumed

  // Club
  std::string countryClub, countryClubUrl, countryClubLogoImageUrl;
  CountryClubTitle clubTitle = CountryClubTitle::None;

  // Events
  std::optional<std::int32_t> weeklyWinCount;
  std::string activeLoginCalendars = "Fte7Day", loginCalendarsWithUnclaimedRewards = "Fte7Day";
  std::int32_t fbLikePressed = 0, initialLoadFBLikeShownAtLevel = 0, scorecardFBLikeShownAtLevel = 0;

  // Tutorial
  float fteStatus = 0;
  std::string fteCurrentStep;
  std::uint32_t fteModuleProgress = 0;  // a bit for each module
};

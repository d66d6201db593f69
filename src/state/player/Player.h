#pragma once
#include <optional>

#include "clubs/CCEventSeasonStats.h"
#include "core/strings/LanguageId.h"
#include "core/terms/Tier.h"
#include "engine/data/Guid.h"
#include "engine/object/Event.h"
#include "events/TurfWarTables.h"
#include "shop/gear/PlayerEquippedGear.h"
#include "shop/gear/PlayerGearProgress.h"
#include "shop/gear/PowerUpItem.h"
#include "state/player/PlayerEnums.h"
#include "state/player/PlayerModel.h"
#include "state/player/ProfileNotices.h"

struct SponsorDef;

// One golfer. The signed-in player's record is held by the client session and kept current by every reply and event
// that tells of a change; others are made from the profiles of opponents and friends.
struct Player {
  NESTED_ENUM(ApparelViewState, Appearance, Stats)

  Event<void(Player&)> onPlayerUpdate;  // balances, level, tier or inventory changed
  Event<void()> onInventory;            // the list of owned items was loaded
  void PlayerUpdate() { onPlayerUpdate.Raise(*this); }

  // Who it is
  std::string userId, username, email;
  std::int32_t csUserId = 0;  // in the services of clubs and the shop
  std::string region, subRegion;
  std::int32_t age = 0;
  AgeStatus ageStatus = AgeStatus::Unknown;
  Gender gender = Gender::Female;
  LanguageId prefferedLanguage = LanguageId::English;
  PlayerSegment playerSegment = PlayerSegment::None;  // chooses promotions
  std::string facebookUserId, facebookUserName, facebookProfileUrl;
  DateTime memberSince, lastLoginTime;
  DateTime serverTime;  // at the last update
  TimeSpan serverTimeOffset;
  bool isVerified = false, isDirectPayer = false, isContactableMarketing = false, isContactablePartner = false;
  bool hasBeenAskedForVerificationThisSession = false;

  // How they look and are seen
  std::string avatarAssetId, avatarGender, avatarImageUrl;
  std::string mobileAvatarAssetId;  // the figure: male or female
  std::string imageUrl, mobileImageUrl, stance, badgesDescriptors;
  PlayerModel playerModel;
  std::int32_t onlineStatus = 0;
  std::int32_t visibility = 0;  // 0 hidden, 1 available, 7 busy
  bool doNotDisturb = false, readyForGame = false;
  bool isUserBannedFromCustomAvatar = false, hasUserExceededDailyUploadLimit = false;
  bool HasCustomImage() const { return mobileImageUrl.find("upload") != std::string::npos; }
  const std::string& DisplayImageUrl() const;

  // What they have reached
  std::int32_t level = 0, experience = 0, experienceRequiredThisLevel = 0, experienceRequiredNextLevel = 0;
  std::int32_t lastLevelUpBundleBought = 0;
  Tier tier = Tier::Hack, coinTier = Tier::Hack;
  bool hallOfFame = false;
  float averageScore = 0, coinStreakScoreAvg = 0, careerEarnings = 0;
  std::int32_t reputation = 0, globalRankPosition = 0, numAwards = 0, numFriends = 0;
  std::int32_t consecutiveDaysPlayedCount = 0;
  DateTime lastGameFinishedDate;
  bool hasCompletedGame = false;
  CreditAward nextLevelCreditsAward, nextLevelTierAward;

  // What they own
  std::int32_t credits = 0, reservedCredits = 0;
  std::int64_t coins = 0;
  std::int32_t coinSpinCount = 0, coinScratcherCount = 0;
  DateTime newSpinnerDate, newScratcherDate;  // the next free ones, in UTC
  std::int32_t passCount = 0, superPassCount = 0, secondsUntilNewPass = 0;
  DateTime newPassTime;  // in UTC
  bool hasPremierMembership = false, isVipClubMember = false, ownsCourseNotebook = false;
  std::vector<ClubItem> clubItems;
  std::vector<BallSetItem> ballSetItems;
  std::vector<PowerUpItem> powerUpItems;
  std::optional<std::vector<Guid>> ownedItems;  // of the catalogue; absent until loaded
  bool OwnsClub(std::string_view clubId) const;
  const PowerUpItem* GetPowerUpItemByBenefitType(PowerUpDef::BenefitType benefit) const;  // the first, or none
  std::int32_t RuvizuDidShotsLeft() const;                                                // of the putting aid
  void SetRuvizuDidShotsLeft(std::int32_t count);
  std::int32_t DoraVezShotsLeft() const;  // of the shot aid
  void SetDoraVezShotsLeft(std::int32_t count);

  // Apparel and its gear
  ApparelViewState viewState = ApparelViewState::Appearance;
  PlayerEquippedGear playerEquippedGear, playerAppearanceGear;  // what counts, and what is seen
  PlayerGearProgress playerGearProgress;
  bool apparelAppearanceEnabled = false;
  std::optional<DateTime> utcGearStatBoostExpired;
  std::string gearStatBoostName;

  // Sponsors
  std::string activeSponsorCode;
  std::shared_ptr<const SponsorDef> activeSponsorDef;
  std::optional<DateTime> utcNextSponsorshipUnlock, utcActiveSponsorshipEnd;
  float sponsorUnlockProgress = 0;
  std::int32_t sponsorshipCooldown = 0;
  std::optional<std::int32_t> autoActivateSponsorship, autoAllowSponsorshipFund, autoActivateCCPass;
  std::optional<std::int32_t> autoAllowCCPassFund;

  // How they play
  std::int32_t swingMeter = 0, overswing = 0, useSpeedUpBoostOnGreen = 0;
  bool countRuvizuDidPutts = false, countDoraVezShots = false;  // the aid is on and gets used up
  bool countSpeedUpBoost = false, countSpeedUpBoostPlus = false, countSpeedUpBoostUltra = false;
  std::int32_t speedUpBoostShotsLeft = 0, speedUpBoostPlusShotsLeft = 0, speedUpBoostUltraShotsLeft = 0;
  bool customEquipment = false;  // the advanced way to equip
  bool hasChangedToNormalEquipment = false, hasChangedToAdvancedEquipment = false;
  bool hasGreenFeeTicket = false, isChallengeAllowed = false, isHioChallengeRestricted = false;
  bool hasEnoughCreditsForChallenge = false, hasEnoughCreditsForBlitzChallenge = false;
  bool hasEnoughCreditsForSkinsChallenge = false;

  // Their club
  std::string countryClub, countryClubUrl, countryClubLogoImageUrl;
  CountryClubTitle clubTitle = CountryClubTitle::None;
  std::int32_t csCountryClubId = 0;             // 0: in no club
  std::string currentBattleId, currentEventId;  // empty: none is running
  std::vector<TurfWarData> turfWarState, turfWarLastMatchState;
  std::vector<TurfWarSeasonStats> turfWarSeasonStats;
  std::vector<TurfWarActiveLeaderBoard> turfWarLeaderboards, turfWarLastMatchLeaderboards;
  std::vector<TurfWarLeaderBoard> turfWarHistory;
  std::vector<CCEventSeasonStats> ccEventSeasonStats;

  // Events
  std::int32_t currentWeeklyDivision = 0, previousWeeklyDivision = 0, currentDivisionGroup = 0;  // the coin league
  std::int64_t weeklyCoinEarnings = 0;
  std::optional<SoftCurrencyMessage> softCurrencyMessage;
  std::optional<std::int32_t> weeklyWinCount;
  std::int32_t winnersCircleShotCount = 0;
  std::string activeLoginCalendars = "Fte7Day", loginCalendarsWithUnclaimedRewards = "Fte7Day";
  std::int32_t localAdViewCount = 0;
  std::int32_t fbLikePressed = 0, initialLoadFBLikeShownAtLevel = 0, scorecardFBLikeShownAtLevel = 0;

  // Games that wait to be resumed
  bool hasSavedGame = false, hasSavedMpGame = false, hasActiveVelMoraGame = false;

  // First steps
  float fteStatus = 0;
  MobileFTEStatus mobileFteStatus = MobileFTEStatus::Registered;
  bool fteCoinComplete = false;
  std::string fteCurrentStep;
  std::uint32_t fteModuleProgress = 0;  // a bit for each module

  // 64 things that happen once to a player, as the server knows them and as they were noted here.
  std::int64_t remotePlayerProgression = 0, localPlayerProgression = 0;
  void SetPlayerProgressionCompleted(int index) { localPlayerProgression |= std::int64_t(std::uint64_t(1) << index); }
  bool GetPlayerProgressionCompleted(int index) const {
    return (std::uint64_t(remotePlayerProgression | localPlayerProgression) >> index) & 1;
  }
  void SetRemotePlayerProgression(std::int64_t bits) { remotePlayerProgression = bits; }
  void ClearLocalPlayerProgression() { localPlayerProgression = 0; }
};

#pragma once
#include "clubs/CCEventSeasonStats.h"
#include "clubs/CountryClubNewLevelMessage.h"
#include "core/strings/LanguageId.h"
#include "core/terms/SwingDeviceType.h"
#include "engine/data/Decimal.h"
#include "events/TurfWarTables.h"
#include "multiplayer/MultiPlayerStatData.h"
#include "net/records/GameSetupData.h"
#include "net/transport/game/GameServerRequest.h"
#include "progression/awards/Award.h"
#include "progression/levels/LevelMessages.h"
#include "shop/gear/PlayerEquippedGear.h"
#include "social/Message.h"
#include "state/player/PlayerEnums.h"
#include "state/player/PlayerModel.h"
#include "state/player/ProfileNotices.h"

// Everything the game server knows of a player. The equipment only when it was asked for.
struct GetProfileResponse : BaseResponse {
  struct QuickStats {
    std::string attribute;
    float value = 0;
    void Fields(XmlFields& f);
  };

  // Who it is
  std::string userId, username;
  std::int32_t csUserId = 0;
  std::string email;
  std::optional<std::int32_t> age;
  AgeStatus ageStatus = AgeStatus::Unknown;
  Gender gender = Gender::Female;
  std::string region = "None";
  std::string subRegion;
  LanguageId language = LanguageId::None;
  PlayerSegment playerSegment = PlayerSegment::None;
  DateTime memberSince;
  std::optional<DateTime> utcOldLastLogin;
  DateTime utcServerTime;
  bool isVerified = false, isDirectPayer = false, isContactableMarketing = false, isContactablePartner = false;

  // How they look and are seen
  std::string avatarAssetId, avatarGender, avatarImageUrl, mobileAvatarAssetId, imageUrl, mobileImageUrl, stance;
  std::string playerBadges;
  bool hallOfFame = false;
  std::int32_t onlineStatus = 0, visibility = 0;
  bool doNotDisturb = false, readyForGame = false;
  std::string hasUserExceededDailyUploadLimit;
  std::optional<PlayerModel> playerModel;
  PlayerEquippedGear playerEquippedGear, playerGearAppearance;
  bool apparelAppearanceEnabled = false, customEquipment = false;

  // What they have reached
  std::int32_t level = 0, experience = 0, experienceRequiredThisLevel = 0, experienceRequiredNextLevel = 0;
  std::int32_t lastLevelUpBundleLevel = 0;
  std::string tierName, coinTierName;
  float averageScore = 0, coinStreakScoreAvg = 0, careerEarnings = 0;
  std::int32_t reputation = 0, globalRankPosition = 0, numAwards = 0, numFriends = 0;
  std::int32_t consecutiveDaysPlayedCount = 0;
  DateTime lastGameFinishedDate;  // 1970: never
  std::vector<Award> awards;
  std::vector<QuickStats> quickStats;
  std::optional<MultiPlayerStatData> multiPlayerResultsTotals, totalHeadToHeadResults;
  CreditAward nextTierCreditAward, nextLevelCreditAward;

  // What they own
  std::int32_t credits = 0, reservedCredits = 0;
  std::int64_t coins = 0;
  std::int32_t coinSpinCount = 0, coinScratcherCount = 0, passCount = 0;
  std::optional<std::int32_t> secondsUntilNewPass;
  std::int32_t secondsUntilNextDailySpin = 0, secondsUntilNextDailyScratcher = 0;
  std::optional<std::int32_t> hasPremierMembership;
  bool isVipClubMember = false;
  std::int32_t ownsCourseNotebook = 0;  // 1: owned
  std::optional<std::int32_t> rentalPurchaseDiscountPercent, rentalPurchaseDiscountSeconds;
  std::vector<ClubItemData> clubItems;
  std::vector<BallItemData> ballItems;
  std::vector<BagItemData> bagItems;
  std::vector<PowerUpItemData> powerUpItems;
  GameSetupData::ClubDefWrapper clubDefWrapper;

  // How they play
  std::int32_t swingMeter = 0, overswing = 0, useSpeedUpBoostOnGreen = 0;
  bool countRuvizuDidPutts = false, countDoraVezShots = false, countSpeedUpBoost = false;
  bool countSpeedUpBoostPlus = false, countSpeedUpBoostUltra = false;
  std::int32_t speedUpBoostShotsLeft = 0, speedUpBoostPlusShotsLeft = 0, speedUpBoostUltraShotsLeft = 0;
  bool hasGreenFee = false, hasEnoughCreditsForChallenge = false, hasEnoughCreditsForBlitzChallenge = false;
  bool hasEnoughCreditsForSkinsChallenge = false, isChallengeAllowed = false, isHioChallengeRestricted = false;

  // Games that wait to be resumed
  bool hasSavedGame = false, hasSavedMpGame = false, hasVelMoraGame = false;

  // The tutorial
  float fteStatus = 0;
  Decimal mobileFteStatus;
  bool coinFteComplete = false;
  std::string fteCurrentStep;
  std::uint32_t fteModuleProgress = 0;
  std::optional<std::int64_t> mobileProgression;  // a bit for each named step

  // The club
  std::string countryClub, countryClubUrl, countryClubLogoImageUrl;
  CountryClubTitle clubTitle = CountryClubTitle::None;
  std::optional<std::int32_t> csCountryClubId;
  std::string countryClubBattleId, countryClubEventId;
  std::vector<TurfWarData> turfWarState;
  std::vector<TurfWarSeasonStats> turfWarSeasonStats;
  std::vector<TurfWarActiveLeaderBoard> turfWarLeaderboard;
  std::vector<TurfWarData> turfWarStateLastMatch;
  std::vector<TurfWarActiveLeaderBoard> turfWarLastMatchLeaderboard;
  std::vector<TurfWarLeaderBoard> turfWarHistory;
  std::vector<CCEventSeasonStats> ccEventSeasonStats;

  // Sponsors
  std::string activeSponsorCode;
  float sponsorUnlockProgress = 0;
  std::optional<DateTime> utcNextSponsorshipUnlock, utcActiveSponsorshipEnd;
  std::int32_t sponsorshipCooldown = 0;
  std::optional<DateTime> utcGearStatBoostExpired;
  std::string gearStatBoostName;
  std::optional<std::int32_t> autoActivateSponsorship, autoAllowSponsorshipFund, autoActivateCCPass;
  std::optional<std::int32_t> autoAllowCCPassFund;

  // Events
  std::string shootoutId, tieredSpenderEventId;
  std::int32_t division = 0;  // of the weekly coin league
  std::int32_t group = 0;
  std::int64_t coinsEarned = 0;
  std::optional<std::int32_t> weeklyWinCount;
  std::int32_t videoAdsWatchCount = 0, fbLikePressed = 0, initialLoadFBLikeShownAtLevel = 0;
  std::int32_t scorecardFBLikeShownAtLevel = 0;
  std::optional<std::int32_t> completedFriendReferralCount;
  std::string activeLoginCalendars = "Fte7Day", loginCalendarsWithUnclaimedRewards = "Fte7Day";

  // News that waits to be shown
  std::string messageId;
  std::optional<std::int32_t> itemInboxItemCount, itemInboxGlobalItemCount;
  std::vector<NewLevelMessage> newLevelMessages;
  std::vector<NewTierMessage> newTierMessages;
  std::vector<CountryClubNewLevelMessage> newCountryClubLevelMessages;
  std::vector<OtherMessage> giftMessage;
  std::optional<SoftCurrencyMessage> newSoftCurrencyMessage;

  void Fields(XmlFields& f);
};

class GetProfileRequest final : public GameServerRequest<GetProfileResponse> {
 public:
  const std::string userId;
  std::string utmSource, flashVersion = "WIN 11,5,31,139";
  bool suppressEvents = false, includeInventory = false, cancelOpenGames = false, includeMultiPlayerResults = false;
  SwingDeviceType swingDeviceType = SwingDeviceType::None;

  explicit GetProfileRequest(std::string userId) : GameServerRequest("GetProfile"), userId(std::move(userId)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};

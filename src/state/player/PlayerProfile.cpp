#include "clubs/CCLogic.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/LocalizationLogic.h"
#include "engine/data/Text.h"
#include "engine/files/Settings.h"
#include "net/api/clubs/TurfWarStatusRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/equipment/BallSetLogic.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/gear/PowerUpLogic.h"
#include "shop/gear/SponsorLogic.h"
#include "social/inbox/ItemInboxRepositoryManager.h"
#include "state/player/BalanceMark.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "state/session/SessionMessages.h"

namespace PlayerLogic {
std::optional<Tier> TierNameToTierEnum(std::string name) {
  std::erase(name, ' ');
  return FindEnum<Tier>(name);
}

// A name or a flag that the client doesn't know must not cost the whole profile: the old value stays.
static void ReadTier(const std::string& name, Tier& tier) {
  if (Trim(name).empty()) return;
  if (const auto known = TierNameToTierEnum(name)) {
    tier = *known;
  } else {
    Log(LogLevel::Warning, "The profile names an unknown tier: " + name);
  }
}
static void ReadServerFlag(const std::string& text, bool& flag) {
  if (text == "True" || text == "true" || text == "1") {
    flag = true;
  } else if (text == "False" || text == "false" || text == "0") {
    flag = false;
  } else if (!text.empty()) {
    Log(LogLevel::Warning, "The profile has a flag that is neither true nor false: " + text);
  }
}

static void TakeIdentity(Player& player, const GetProfileResponse& profile) {
  player.userId = profile.userId;
  player.username = profile.username;
  player.email = profile.email;
  player.csUserId = profile.csUserId;
  player.region = profile.region;
  player.subRegion = profile.subRegion;
  player.age = profile.age.value_or(0);
  player.ageStatus = profile.ageStatus;
  player.gender = profile.gender;
  player.prefferedLanguage = profile.language;
  player.playerSegment = profile.playerSegment;
  player.memberSince = profile.memberSince;
  player.lastLoginTime = profile.utcOldLastLogin.value_or(DateTime());
  player.serverTime = profile.utcServerTime;
  player.serverTimeOffset = profile.utcServerTime - DateTime::UtcNow();
  player.isVerified = profile.isVerified;
  player.isDirectPayer = profile.isDirectPayer;
  player.isContactableMarketing = profile.isContactableMarketing;
  player.isContactablePartner = profile.isContactablePartner;
}

static void TakeLooks(Player& player, const GetProfileResponse& profile) {
  player.avatarAssetId = profile.avatarAssetId;
  player.avatarGender = profile.avatarGender;
  player.avatarImageUrl = profile.avatarImageUrl;
  player.mobileAvatarAssetId = profile.mobileAvatarAssetId;
  player.imageUrl = profile.imageUrl;
  player.mobileImageUrl = profile.mobileImageUrl;
  player.stance = profile.stance;
  player.badgesDescriptors = profile.playerBadges;
  if (profile.playerModel) player.playerModel = *profile.playerModel;
  player.onlineStatus = profile.onlineStatus;
  player.visibility = profile.visibility;
  player.doNotDisturb = profile.doNotDisturb;
  player.readyForGame = profile.readyForGame;
  ReadServerFlag(profile.hasUserExceededDailyUploadLimit, player.hasUserExceededDailyUploadLimit);
  player.playerEquippedGear = profile.playerEquippedGear;
  player.playerAppearanceGear = profile.playerGearAppearance;
  player.apparelAppearanceEnabled = profile.apparelAppearanceEnabled;
  player.viewState =
      profile.apparelAppearanceEnabled ? Player::ApparelViewState::Appearance : Player::ApparelViewState::Stats;
}

static void TakeProgress(Player& player, const GetProfileResponse& profile) {
  player.level = profile.level;
  player.experience = profile.experience;
  player.experienceRequiredThisLevel = profile.experienceRequiredThisLevel;
  player.experienceRequiredNextLevel = profile.experienceRequiredNextLevel;
  player.lastLevelUpBundleBought = profile.lastLevelUpBundleLevel;
  ReadTier(profile.tierName, player.tier);
  ReadTier(profile.coinTierName, player.coinTier);
  player.hallOfFame = profile.hallOfFame;
  player.averageScore = profile.averageScore;
  player.coinStreakScoreAvg = profile.coinStreakScoreAvg;
  player.careerEarnings = profile.careerEarnings;
  player.reputation = profile.reputation;
  player.globalRankPosition = profile.globalRankPosition;
  player.numAwards = profile.numAwards;
  player.numFriends = profile.numFriends;
  player.consecutiveDaysPlayedCount = profile.consecutiveDaysPlayedCount;
  player.lastGameFinishedDate = profile.lastGameFinishedDate;
  player.hasCompletedGame = profile.lastGameFinishedDate.ToUnixMilliseconds() != 0;
  player.fteStatus = profile.fteStatus;
  player.mobileFteStatus = MobileFTEStatus(int(profile.mobileFteStatus.ToDouble()));
  player.fteCoinComplete = profile.coinFteComplete;
  player.fteCurrentStep = profile.fteCurrentStep;
  player.fteModuleProgress = profile.fteModuleProgress;
  player.remotePlayerProgression = profile.mobileProgression.value_or(0);
}

static void TakePossessions(Player& player, const GetProfileResponse& profile) {
  const DateTime now = DateTime::UtcNow();
  player.credits = profile.credits;
  player.reservedCredits = profile.reservedCredits;
  player.coins = profile.coins;
  player.coinSpinCount = profile.coinSpinCount;
  player.coinScratcherCount = profile.coinScratcherCount;
  player.newSpinnerDate = now + TimeSpan::FromSeconds(profile.secondsUntilNextDailySpin);
  player.newScratcherDate = now + TimeSpan::FromSeconds(profile.secondsUntilNextDailyScratcher);
  player.passCount = profile.passCount;
  player.secondsUntilNewPass = profile.secondsUntilNewPass.value_or(player.secondsUntilNewPass);
  player.newPassTime = now + TimeSpan::FromSeconds(player.secondsUntilNewPass);
  player.hasPremierMembership = profile.hasPremierMembership == 1;
  player.isVipClubMember = profile.isVipClubMember;
  player.ownsCourseNotebook = profile.ownsCourseNotebook == 1;
  player.utcGearStatBoostExpired = profile.utcGearStatBoostExpired;
  player.gearStatBoostName = profile.gearStatBoostName;
  player.activeSponsorCode = profile.activeSponsorCode;
  player.utcNextSponsorshipUnlock = profile.utcNextSponsorshipUnlock;
  player.utcActiveSponsorshipEnd = profile.utcActiveSponsorshipEnd;
  player.sponsorUnlockProgress = profile.sponsorUnlockProgress;
  player.sponsorshipCooldown = profile.sponsorshipCooldown;
  player.autoActivateSponsorship = profile.autoActivateSponsorship;
  player.autoAllowSponsorshipFund = profile.autoAllowSponsorshipFund;
  player.autoActivateCCPass = profile.autoActivateCCPass;
  player.autoAllowCCPassFund = profile.autoAllowCCPassFund;
}

static void TakePlay(Player& player, const GetProfileResponse& profile) {
  player.swingMeter = profile.swingMeter;
  player.overswing = profile.overswing;
  player.useSpeedUpBoostOnGreen = profile.useSpeedUpBoostOnGreen;
  player.countRuvizuDidPutts = profile.countRuvizuDidPutts;
  player.countDoraVezShots = profile.countDoraVezShots;
  player.countSpeedUpBoost = profile.countSpeedUpBoost;
  player.countSpeedUpBoostPlus = profile.countSpeedUpBoostPlus;
  player.countSpeedUpBoostUltra = profile.countSpeedUpBoostUltra;
  player.speedUpBoostShotsLeft = profile.speedUpBoostShotsLeft;
  player.speedUpBoostPlusShotsLeft = profile.speedUpBoostPlusShotsLeft;
  player.speedUpBoostUltraShotsLeft = profile.speedUpBoostUltraShotsLeft;
  player.customEquipment = profile.customEquipment;
  player.hasGreenFeeTicket = profile.hasGreenFee;
  player.isChallengeAllowed = profile.isChallengeAllowed;
  player.isHioChallengeRestricted = profile.isHioChallengeRestricted;
  player.hasEnoughCreditsForChallenge = profile.hasEnoughCreditsForChallenge;
  player.hasEnoughCreditsForBlitzChallenge = profile.hasEnoughCreditsForBlitzChallenge;
  player.hasEnoughCreditsForSkinsChallenge = profile.hasEnoughCreditsForSkinsChallenge;
  player.hasSavedGame = profile.hasSavedGame;
  player.hasSavedMpGame = profile.hasSavedMpGame;
  player.hasActiveVelMoraGame = profile.hasVelMoraGame;
}

static void TakeClubAndEvents(Player& player, const GetProfileResponse& profile) {
  player.countryClub = profile.countryClub;
  player.countryClubUrl = profile.countryClubUrl;
  player.countryClubLogoImageUrl = profile.countryClubLogoImageUrl;
  player.clubTitle = profile.clubTitle;
  player.csCountryClubId = profile.csCountryClubId.value_or(0);
  player.currentBattleId = profile.countryClubBattleId;
  player.currentEventId = profile.countryClubEventId;
  player.ccEventSeasonStats = profile.ccEventSeasonStats;
  player.currentWeeklyDivision = profile.division;
  player.currentDivisionGroup = profile.group;
  player.weeklyCoinEarnings = profile.coinsEarned;
  player.softCurrencyMessage = profile.newSoftCurrencyMessage;
  if (const auto& message = profile.newSoftCurrencyMessage; message && message->previousDivision) {
    player.previousWeeklyDivision = *message->previousDivision;
  }
  player.weeklyWinCount = profile.weeklyWinCount;
  player.activeLoginCalendars = profile.activeLoginCalendars;
  player.loginCalendarsWithUnclaimedRewards = profile.loginCalendarsWithUnclaimedRewards;
  player.localAdViewCount = profile.videoAdsWatchCount;
  player.fbLikePressed = profile.fbLikePressed;
  player.initialLoadFBLikeShownAtLevel = profile.initialLoadFBLikeShownAtLevel;
  player.scorecardFBLikeShownAtLevel = profile.scorecardFBLikeShownAtLevel;
}

// Both replies that tell of the contest, with the names that they have in common.
template <class Reply>
static void TakeTurfWar(Player& player, const Reply& reply, const std::vector<TurfWarData>& lastMatch,
                        const std::vector<TurfWarActiveLeaderBoard>& lastLeaderboard) {
  const auto before = CCLogic::TurfWarState();
  player.turfWarState = reply.turfWarState;
  player.turfWarLastMatchState = lastMatch;
  player.turfWarLeaderboards = reply.turfWarLeaderboard;
  player.turfWarLastMatchLeaderboards = lastLeaderboard;
  player.turfWarHistory = reply.turfWarHistory;
  player.turfWarSeasonStats = reply.turfWarSeasonStats;
  player.ccEventSeasonStats = reply.ccEventSeasonStats;
  if (CCLogic::TurfWarState() != before && !player.turfWarState.empty()) {
    OnTurfWarStateChange->Raise(player.turfWarState.front());
  }
}
void HandleTurfWarStatusRequest(const TurfWarStatusRequest& request) {
  const auto player = CurrentPlayer();
  const auto& status = *request.response;
  if (player) TakeTurfWar(*player, status, status.turfWarLastMatchResults, status.turfWarLeaderboardLastMatch);
}

static void SwitchLanguage(const Player& player) {
  const std::string code = LocalizationLogic::GetLanguageCode(player.prefferedLanguage);
  if (code.empty()) return;
  Settings::SetText(PlayerPrefsKey::savedLanguageCode, code);
  LocalizationLogic::SetStringTable(player.prefferedLanguage);
}

void UpdatePlayerWithProfile(Player& player, const GetProfileRequest& request, bool isLocalPlayer) {
  const GetProfileResponse& profile = *request.response;
  TakeIdentity(player, profile);
  TakeLooks(player, profile);
  TakeProgress(player, profile);
  TakePossessions(player, profile);
  if (isLocalPlayer) {
    BalanceMark::NoteServerCredits();
    BalanceMark::NoteServerCoins();
  }
  TakePlay(player, profile);
  TakeClubAndEvents(player, profile);
  if (request.includeInventory) {
    player.clubItems = ClubLogic::CreateClubItems(profile.clubItems);
    player.ballSetItems = BallSetLogic::CreateBallSetItems(profile.ballItems);
    player.powerUpItems = PowerUpLogic::CreatePowerUpItems(profile.powerUpItems);
    PurchaseFlowLogic::UpdateRentalDiscounts(profile.rentalPurchaseDiscountPercent,
                                             profile.rentalPurchaseDiscountSeconds);
  }
  if (!isLocalPlayer) return;

  TakeTurfWar(player, profile, profile.turfWarStateLastMatch, profile.turfWarLastMatchLeaderboard);
  SwitchLanguage(player);
  if (!player.activeSponsorCode.empty()) {
    player.activeSponsorDef = SponsorLogic::FindSponsorDef(player.activeSponsorCode);
  }
  SessionLogic::HandleGetProfileRequestUpdate(profile);
  player.PlayerUpdate();
  ItemInboxRepositoryManager::UpdateCount(
      player.userId, profile.itemInboxItemCount.value_or(0) + profile.itemInboxGlobalItemCount.value_or(0));
  ClientSession& session = ClientSession::Instance();
  session.activeShootoutId = profile.shootoutId;
  session.activeTieredSpenderId = profile.tieredSpenderEventId;
}

std::shared_ptr<Player> CreatePlayerFromProfile(const GetProfileRequest& request, bool isLocalPlayer) {
  auto player = std::make_shared<Player>();
  UpdatePlayerWithProfile(*player, request, isLocalPlayer);
  return player;
}

void HandleGetProfile(const GetProfileRequest& request) {
  ClientSession& session = ClientSession::Instance();
  if (request.userId != session.userId) return;
  if (session.activePlayer) {
    UpdatePlayerWithProfile(*session.activePlayer, request, true);
  } else {
    session.activePlayer = CreatePlayerFromProfile(request, true);
  }
}

void QueueMessages(const GetProfileRequest& request) {
  if (request.userId != ClientSession::Instance().userId) return;
  const GetProfileResponse& profile = *request.response;
  AddPendingMessageId(profile.messageId, false);
  SessionLogic::AddNewLevelMessages(profile.newLevelMessages);
  SessionLogic::AddNewTierMessages(profile.newTierMessages);
  SessionLogic::AddNewCountryClubLevelMessages(profile.newCountryClubLevelMessages);
  SessionLogic::AddNewGiftMessages(profile.giftMessage);
}
}  // namespace PlayerLogic

#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/terms/Tier.h"
#include "core/text/SteadyTime.h"
#include "engine/data/Guid.h"
#include "engine/object/Event.h"
#include "shop/gear/PlayerEquippedGear.h"
#include "shop/gear/PlayerGearProgress.h"
#include "state/player/PlayerEnums.h"
#include "state/player/PlayerModel.h"
#include "state/player/PlayerProfile.h"
#include "state/player/ProfileNotices.h"

struct BallSetItem;
struct CCEventSeasonStats;
struct ClubItem;
struct PowerUpItem;
struct SponsorDef;
struct TurfWarActiveLeaderBoard;
struct TurfWarData;
struct TurfWarLeaderBoard;
struct TurfWarSeasonStats;
enum class LanguageId;
enum class PowerUpBenefit;

// A player. The client session owns the signed-in player's record, which replies and events keep up to date. Records of
// opponents and friends are created from their profiles.
struct Player : PlayerProfile {
  NESTED_ENUM(ApparelViewState, Appearance, Stats)

  Player();
  Player(const Player& other);
  Player& operator=(const Player& other);
  ~Player();

  Event<void(Player&)> onPlayerUpdate;  // balances, level, tier or inventory changed
  Event<void()> onInventory;            // the list of owned items was loaded
  void PlayerUpdate() { onPlayerUpdate.Raise(*this); }

  // Identity
  std::int32_t age = 0;
  LanguageId prefferedLanguage;
  std::string facebookUserId, facebookUserName, facebookProfileUrl;
  DateTime lastLoginTime;
  DateTime serverTime;                     // at the last update
  std::optional<SteadyTime> serverTimeAt;  // when `serverTime` was received
  bool hasBeenAskedForVerificationThisSession = false;

  // Appearance
  std::string badgesDescriptors;
  PlayerModel playerModel;
  bool isUserBannedFromCustomAvatar = false, hasUserExceededDailyUploadLimit = false;
  bool HasCustomImage() const { return mobileImageUrl.find("upload") != std::string::npos; }
  const std::string& DisplayImageUrl() const;

  // Progress
  std::int32_t lastLevelUpBundleBought = 0;
  Tier tier = Tier::Hack, coinTier = Tier::Hack;
  bool hasCompletedGame = false;
  CreditAward nextLevelCreditsAward, nextLevelTierAward;

  // Possessions
  DateTime newSpinnerDate = DateTime::Latest(), newScratcherDate = DateTime::Latest();  // the next free ones, in UTC
  std::int32_t superPassCount = 0, secondsUntilNewPass = 0;
  DateTime newPassTime;  // in UTC
  bool hasPremierMembership = false, ownsCourseNotebook = false, hasGreenFeeTicket = false;
  std::vector<ClubItem> clubItems;
  std::vector<BallSetItem> ballSetItems;
  std::vector<PowerUpItem> powerUpItems;
  std::optional<std::vector<Guid>> ownedItems;  // of the catalogue; absent until loaded
  bool OwnsClub(std::string_view clubId) const;
  const PowerUpItem* GetPowerUpItemByBenefitType(PowerUpBenefit benefit) const;  // the first match, or null
  std::int32_t RuvizuDidShotsLeft() const;                                       // of the putting aid
  void SetRuvizuDidShotsLeft(std::int32_t count);
  std::int32_t DoraVezShotsLeft() const;  // of the shot aid
  void SetDoraVezShotsLeft(std::int32_t count);

  // Apparel and its gear
  ApparelViewState viewState = ApparelViewState::Appearance;
  PlayerEquippedGear playerAppearanceGear;  // visible outfit; has no effect on play
  PlayerGearProgress playerGearProgress;
  std::shared_ptr<const SponsorDef> activeSponsorDef;
  bool hasChangedToNormalEquipment = false, hasChangedToAdvancedEquipment = false;

  // Club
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
  std::int32_t winnersCircleShotCount = 0, localAdViewCount = 0;
  bool hasActiveVelMoraGame = false;  // a game that can be resumed

  // Tutorial
  MobileFTEStatus mobileFteStatus = MobileFTEStatus::Registered;
  bool fteCoinComplete = false;

  // 64 flags for things that happen only once to a player: those that the server knows, and those set on this device.
  std::int64_t remotePlayerProgression = 0, localPlayerProgression = 0;
  void SetPlayerProgressionCompleted(int index) { localPlayerProgression |= std::int64_t(std::uint64_t(1) << index); }
  bool GetPlayerProgressionCompleted(int index) const {
    return (std::uint64_t(remotePlayerProgression | localPlayerProgression) >> index) & 1;
  }
  void SetRemotePlayerProgression(std::int64_t bits) { remotePlayerProgression = bits; }
  void ClearLocalPlayerProgression() { localPlayerProgression = 0; }
};

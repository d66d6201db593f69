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

// One golfer. The signed-in player's record is held by the client session and kept current by every reply and event
// that tells of a change; others are made from the profiles of opponents and friends.
struct Player : PlayerProfile {
  NESTED_ENUM(ApparelViewState, Appearance, Stats)

  Player();
  Player(const Player& other);
  Player& operator=(const Player& other);
  ~Player();

  Event<void(Player&)> onPlayerUpdate;  // balances, level, tier or inventory changed
  Event<void()> onInventory;            // the list of owned items was loaded
  void PlayerUpdate() { onPlayerUpdate.Raise(*this); }

  // Who it is
  std::int32_t age = 0;
  LanguageId prefferedLanguage;
  std::string facebookUserId, facebookUserName, facebookProfileUrl;
  DateTime lastLoginTime;
  DateTime serverTime;                     // at the last update
  std::optional<SteadyTime> serverTimeAt;  // when that was
  bool hasBeenAskedForVerificationThisSession = false;

  // How they look
  std::string badgesDescriptors;
  PlayerModel playerModel;
  bool isUserBannedFromCustomAvatar = false, hasUserExceededDailyUploadLimit = false;
  bool HasCustomImage() const { return mobileImageUrl.find("upload") != std::string::npos; }
  const std::string& DisplayImageUrl() const;

  // What they have reached
  std::int32_t lastLevelUpBundleBought = 0;
  Tier tier = Tier::Hack, coinTier = Tier::Hack;
  bool hasCompletedGame = false;
  CreditAward nextLevelCreditsAward, nextLevelTierAward;

  // What they own
  DateTime newSpinnerDate = DateTime::Latest(), newScratcherDate = DateTime::Latest();  // the next free ones, in UTC
  std::int32_t superPassCount = 0, secondsUntilNewPass = 0;
  DateTime newPassTime;  // in UTC
  bool hasPremierMembership = false, ownsCourseNotebook = false, hasGreenFeeTicket = false;
  std::vector<ClubItem> clubItems;
  std::vector<BallSetItem> ballSetItems;
  std::vector<PowerUpItem> powerUpItems;
  std::optional<std::vector<Guid>> ownedItems;  // of the catalogue; absent until loaded
  bool OwnsClub(std::string_view clubId) const;
  const PowerUpItem* GetPowerUpItemByBenefitType(PowerUpBenefit benefit) const;  // the first, or none
  std::int32_t RuvizuDidShotsLeft() const;                                       // of the putting aid
  void SetRuvizuDidShotsLeft(std::int32_t count);
  std::int32_t DoraVezShotsLeft() const;  // of the shot aid
  void SetDoraVezShotsLeft(std::int32_t count);

  // Apparel and its gear
  ApparelViewState viewState = ApparelViewState::Appearance;
  PlayerEquippedGear playerAppearanceGear;  // what is seen
  PlayerGearProgress playerGearProgress;
  std::shared_ptr<const SponsorDef> activeSponsorDef;
  bool hasChangedToNormalEquipment = false, hasChangedToAdvancedEquipment = false;

  // Their club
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
  bool hasActiveVelMoraGame = false;  // that waits to be resumed

  // First steps
  MobileFTEStatus mobileFteStatus = MobileFTEStatus::Registered;
  bool fteCoinComplete = false;

  // 64 things that happen once to a player, as the server knows them and as they were noted here.
  std::int64_t remotePlayerProgression = 0, localPlayerProgression = 0;
  void SetPlayerProgressionCompleted(int index) { localPlayerProgression |= std::int64_t(std::uint64_t(1) << index); }
  bool GetPlayerProgressionCompleted(int index) const {
    return (std::uint64_t(remotePlayerProgression | localPlayerProgression) >> index) & 1;
  }
  void SetRemotePlayerProgression(std::int64_t bits) { remotePlayerProgression = bits; }
  void ClearLocalPlayerProgression() { localPlayerProgression = 0; }
};

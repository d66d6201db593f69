/*
 * Declares the request for a player's profile and the broad reply that it returns. The reply
 * combines the response base with PlayerProfile, so the shared profile members sit beside the ones
 * that are only declared here. Callers construct the request with a user id, set the optional
 * switches and send it; the switches affect what the server is asked to include or do. Many reply
 * members are optional, and these must be checked before they are read.
 */
#pragma once
#include "clubs/CCEventSeasonStats.h"
#include "clubs/CountryClubNewLevelMessage.h"
#include "core/strings/LanguageId.h"
#include "core/terms/SwingDeviceType.h"
#include "engine/data/Decimal.h"
#include "events/TurfWarTables.h"
#include "multiplayer/MultiPlayerStatData.h"
#include "net/transport/game/GameServerRequest.h"
#include "progression/awards/Award.h"
#include "progression/levels/LevelMessages.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/OwnedEquipmentData.h"
#include "shop/gear/PlayerEquippedGear.h"
#include "shop/gear/PowerUpItemData.h"
#include "social/Message.h"
#include "state/player/PlayerEnums.h"
#include "state/player/PlayerModel.h"
#include "state/player/PlayerProfile.h"
#include "state/player/ProfileNotices.h"

// A player's profile on the game server. The equipment is included only if requested.
struct GetProfileResponse : BaseResponse, PlayerProfile {
  // One named statistic; the profile holds a list of them, so new kinds need no new member.
  struct QuickStats {
    std::string attribute;
    float value = 0;
    void Fields(XmlFields& f);
  };

  // Region is inherited, so it can't be set in an initializer list and is assigned in the body.
  // The reader keeps this value when the reply's region is empty.
  GetProfileResponse() { region = "None"; }

  // Identity
  std::optional<std::int32_t> age;
  LanguageId language = LanguageId::None;
  std::optional<DateTime> utcOldLastLogin;
  // The server's clock at the time of the reply, which lets times from the server be compared
  // without relying on the local clock.
  DateTime utcServerTime;

  // Appearance
  std::string playerBadges;
  // Kept as text although its name suggests a yes or no, so it can't be tested directly as a bool.
  std::string hasUserExceededDailyUploadLimit;
  // Optional, whereas the gear appearance below always exists, if only in its default state.
  std::optional<PlayerModel> playerModel;
  PlayerEquippedGear playerGearAppearance;

  // Progress
  std::int32_t lastLevelUpBundleLevel = 0;
  std::string tierName, coinTierName;
  std::vector<Award> awards;
  std::vector<QuickStats> quickStats;
  // Requests don't ask for multiplayer results by default, so be ready for these to be empty.
  std::optional<MultiPlayerStatData> multiPlayerResultsTotals, totalHeadToHeadResults;
  CreditAward nextTierCreditAward, nextLevelCreditAward;

  // Possessions
  std::optional<std::int32_t> secondsUntilNewPass;
  // Zero is also what remains when the reply's text isn't a number, so it doesn't prove that a
  // spin or scratcher is due.
  std::int32_t secondsUntilNextDailySpin = 0, secondsUntilNextDailyScratcher = 0;
  // An optional number, not a bool: testing it directly only tells whether a value is present,
  // even if that value is 0.
  std::optional<std::int32_t> hasPremierMembership;
  std::int32_t ownsCourseNotebook = 0;  // 1: owned
  std::optional<std::int32_t> rentalPurchaseDiscountPercent, rentalPurchaseDiscountSeconds;
  std::vector<ClubItemData> clubItems;
  std::vector<BallItemData> ballItems;
  std::vector<BagItemData> bagItems;
  std::vector<PowerUpItemData> powerUpItems;
  ClubDefWrapper clubDefWrapper;

  // Games
  bool hasGreenFee = false, hasVelMoraGame = false;

  // Tutorial
  Decimal mobileFteStatus;
  bool coinFteComplete = false;
  std::optional<std::int64_t> mobileProgression;  // a bit for each named step

  // Club
  std::optional<std::int32_t> csCountryClubId;
  std::string countryClubBattleId, countryClubEventId;
  std::vector<TurfWarData> turfWarState;
  std::vector<TurfWarSeasonStats> turfWarSeasonStats;
  std::vector<TurfWarActiveLeaderBoard> turfWarLeaderboard;
  std::vector<TurfWarData> turfWarStateLastMatch;
  std::vector<TurfWarActiveLeaderBoard> turfWarLastMatchLeaderboard;
  // The history uses a different record type from the two active leaderboards above.
  std::vector<TurfWarLeaderBoard> turfWarHistory;
  std::vector<CCEventSeasonStats> ccEventSeasonStats;

  // Events
  std::string shootoutId, tieredSpenderEventId;
  std::int32_t division = 0;  // of the weekly coin league
  std::int32_t group = 0;
  std::int64_t coinsEarned = 0;
  std::int32_t videoAdsWatchCount = 0;
  std::optional<std::int32_t> completedFriendReferralCount;

  // Messages to show
  std::string messageId;
  std::optional<std::int32_t> itemInboxItemCount, itemInboxGlobalItemCount;
  std::vector<NewLevelMessage> newLevelMessages;
  std::vector<NewTierMessage> newTierMessages;
  std::vector<CountryClubNewLevelMessage> newCountryClubLevelMessages;
  std::vector<OtherMessage> giftMessage;
  std::optional<SoftCurrencyMessage> newSoftCurrencyMessage;

  void Fields(XmlFields& f);
};

// Asks for one player's profile. The user id is const, while the other settings can be changed
// until the request is sent.
class GetProfileRequest final : public GameServerRequest<GetProfileResponse> {
 public:
  const std::string userId;
  // The version is a fixed default that is sent unless the caller replaces it.
  std::string utmSource, flashVersion = "WIN 11,5,31,139";
  // With all of these off, the request is a plain lookup without inventory or multiplayer results.
  bool suppressEvents = false, includeInventory = false, cancelOpenGames = false, includeMultiPlayerResults = false;
  SwingDeviceType swingDeviceType = SwingDeviceType::None;

  explicit GetProfileRequest(std::string userId) : GameServerRequest("GetProfile"), userId(std::move(userId)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};

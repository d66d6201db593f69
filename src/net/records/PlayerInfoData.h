/*
 * Holds a player's profile card and the router result that delivers one card or several. Values
 * that may be absent are optional, while the others start from a default that looks like real
 * data.
 */
#pragma once
#include "core/terms/Tier.h"
#include "engine/data/DateTime.h"
#include "engine/data/Decimal.h"
#include "engine/data/Guid.h"
#include "net/transport/router/CallRouterRequest.h"

ENUM(PlayerStatus, Online, Offline, Busy, ReadyForGame)

// A player's profile card.
struct PlayerInfoData {
  NESTED_ENUM(VerificationStatus, None, Pending, Verified)

  Guid playerId;
  std::string userId, username;
  // A number, unlike the Guid and the text id above; the three ids are not interchangeable.
  std::int32_t csUserId = 0;
  std::string avatarFilename;
  bool hasCustomAvatar = false;
  // A new card says Online before anything is read, so this is no sign of presence until Fields
  // has run.
  PlayerStatus status = PlayerStatus::Online;
  VerificationStatus verificationStatus = VerificationStatus::None;
  std::string location;
  Tier tier = Tier::Hack;
  std::int32_t level = 0, experience = 0;
  float reputation = 0, averageScore = 0;
  std::int32_t bestRoundScore18Hole = 0, rankedRounds = 0;
  float careerEarnings = 0;
  std::int32_t numberOfFriends = 0;
  // Empty means unknown, which is different from 0 days.
  std::optional<std::int32_t> consecutiveDaysPlayed;
  DateTime memberSince;
  std::optional<DateTime> lastPlayed;

  // The club
  std::string countryClubName;
  std::optional<std::int32_t> csClubId;
  std::optional<DateTime> utcClubJoined;
  bool isVipClubMember = false;

  void Fields(XmlFields& f);
};

struct PlayerInfoResult : CallRouterResult {
  // Holds the single card, while the array below holds the list; either can be empty, so check the
  // one that the request should fill.
  std::optional<PlayerInfoData> playerInfoData;
  std::vector<PlayerInfoData> playerInfoDataArray;
  void Fields(XmlFields& f);
};

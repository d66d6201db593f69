/*
 * Holds what a game needs at its start: rules and fees, tournament and club battle details, the
 * course, and the players' equipment. Fields fills it from XML. Equipment of all players lies in
 * shared lists whose entries carry a user id, and the lookup methods pick out one player's part.
 */
#pragma once
#include "core/terms/SwingDeviceType.h"
#include "engine/data/DateTime.h"
#include "events/TurfWarData.h"
#include "net/records/Teams.h"
#include "play/world/CourseDef.h"
#include "play/world/HoleSession.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/OwnedEquipmentData.h"
#include "shop/gear/PowerUpItemData.h"
#include "state/game/HIOChallengeData.h"

// Declared without its values, which is enough to store one, as an enum class has int as its
// underlying type by default. The full definition must keep int, or the two declarations conflict.
enum class TournamentRoundType;

// Everything that a game starts with.
struct GameSetupData {
  // One player's clubs, as ids only; userId is the key for GetClubSetByPlayerId.
  struct ClubSet {
    std::string userId;
    std::vector<std::string> clubIds;
    void Fields(XmlFields& f);
  };
  // Stands for the outer of two XML levels: Balls contains balls, which contains the ballSet
  // items.
  struct BallSetWrapper {
    std::vector<BallSetDef> ballSetDefs;
    void Fields(XmlFields& f);
  };

  std::string gameId;
  std::int32_t gameType = 0;  // of a club battle
  std::int32_t initialNumPlayers = 0;
  SwingDeviceType swingDeviceType = SwingDeviceType::None;
  std::int32_t shotClockSeconds = 0;
  float greenSpeed = 0;
  std::string flagImage, teeMarkers;
  bool useRealisticTerrain = false;
  std::int32_t restrictSlowMeter = 0;
  std::string customClubSetPublishedId;  // the set of the week
  std::string coinEntryFee;
  std::int32_t hioChallengeAmount1 = 0, hioChallengeAmount2 = 0, hioChallengeAmount3 = 0;

  // Tournament
  std::string tournamentId, tournamentPath, tournamentGroupId;
  TournamentRoundType tournamentRoundType{};  // none
  // Empty means that no version was given, which keeps 0 usable as a version. The type limits
  // versions to 0 to 255.
  std::optional<std::uint8_t> tournamentLeaderboardVersion;

  // Club battle
  std::int32_t passCount = 0, superPassCount = 0, isBattle = 0, isSuperPassAvailable = 0;
  // Needs 64 bits: a signed 32-bit count of milliseconds ends after about 24 days.
  std::int64_t utcBattleEndMilliseconds = 0;
  std::vector<TurfWarData> turfWarState;  // the first one is the game's

  // Course
  CourseData courseData;
  // Empty if the setup has no Course element, so check it before use.
  std::optional<CourseDef> courseDef;
  std::vector<HoleSession> holeSessions;
  std::vector<TeeNode> teeNodes;
  HIOChallengeData hioChallengeData;

  // Players and equipment
  std::optional<Teams> teams;
  std::vector<BagItemData> bagItems;
  std::vector<BallItemData> ballItems;
  std::vector<ClubSet> clubSets;
  std::vector<BallEffect> ballEffects;
  std::vector<PowerUpItemData> powerUpItems;
  ClubDefWrapper clubDefWrapper;
  BallSetWrapper ballSetWrapper;

  // This and the next lookup throw if the player has no entry, and return references that last
  // only as long as the list stays unchanged.
  const ClubSet& GetClubSetByPlayerId(const std::string& playerId) const;
  const BallItemData& GetBallItemByPlayerId(const std::string& playerId) const;
  std::vector<PowerUpItemData> FindPowerUpItemsByPlayerId(const std::string& playerId) const;
  void Fields(XmlFields& f);
};

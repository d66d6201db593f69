#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "core/terms/GameType.h"
#include "core/terms/SwingDeviceType.h"
#include "core/terms/Tier.h"

ENUM(MpHoleGroup, Any, Front1, Front9, Back9, Any9, Full18, Random1, Random3, Random5, Random7, Hole1, Hole3, Hole9)

// The settings of a multiplayer game, and their three text forms: the name of an open game, the search patterns that
// the server matches against names, and the data of an invitation.
struct MpGameIdentifier {
  using HoleGroup = MpHoleGroup;

  static constexpr int defaultShotTimeout = 90;  // seconds
  static constexpr int defaultShotTimeoutCount = 2;
  static constexpr bool AllowFront1() { return false; }  // games of the first hole alone

  std::string EncodeNameString() const;
  std::string EncodeSearchString() const;
  std::string EncodeDataString() const;  // the members of a JSON object, without its braces

  // Returns nullopt if `name`, which may come from another client, can't be read.
  static std::optional<MpGameIdentifier> CreateFromNameString(std::string_view name);
  // Reads the data of an invitation, an escaped JSON object. Values that can't be read keep their defaults.
  static MpGameIdentifier CreateFromDataString(std::string_view data);

  // A copy for another game of the same players, without this game's search criteria.
  MpGameIdentifier Clone() const;

  static std::string GetRematchName(int shotTimeout, SwingDeviceType device);
  static std::string GetRematchName(int shotTimeout, int shotTimeoutCount, SwingDeviceType device, bool isChallenge,
                                    std::optional<bool> apparelBonusActive);

  static std::string EncodeHoleGroup(HoleGroup group);  // "random_3"; "ANY"
  static std::optional<HoleGroup> DecodeHoleGroup(std::string_view text);

  // The game. In a search, absent or empty values match any.
  GameType gameType = GameType::None;
  std::optional<GameMode> gameMode;
  std::string courseId, courseName;  // courseName is set only in invitations
  HoleGroup holeGroup = HoleGroup::Any;
  std::int32_t maxPlayers = 0;
  std::optional<std::int32_t> shotTimeout, shotTimeoutCount;  // seconds; how often the time may run out
  bool allowGreenFee = false, challenge = false, useRealisticTerrain = false;
  std::optional<bool> activateApparelBonus = true;
  std::string apparelBonusSearch;  // search pattern that replaces activateApparelBonus
  SwingDeviceType swingDeviceType = SwingDeviceType::None;
  std::optional<bool> isMobileClient = true;  // made by a phone
  std::optional<bool> playBot, isShowdown;    // against a bot; part of a shootout
  bool isRematch = false;

  // Players
  Tier minTierPresent = Tier::Hack;  // tier of the player who creates the game
  Tier minTierDesired = Tier::Hack;  // minimum tier of the opponents
  std::string userId, userName;      // of the player who creates the game or invites
  std::string rematchGameID;         // the previous game
  std::int32_t countryClubId = 0;    // 0: none
  std::string recentlyPlayedUser;    // opponent to avoid

  // Coin games
  std::string coinsEntryFee;  // empty: not a coin game
  bool coinsTieBreakEnabled = false;
  std::optional<bool> nextShotPotentialLogic;  // the game ends when nobody can catch up
  bool useAdvancedCoinMatchMaking = false;     // by recent scores
  std::int32_t coinStreakAvgScore = 0;
  std::string coinStreakSearchRegex;

  // Games in the bays of a venue
  std::optional<bool> isVelmora;
  std::string velmoraRoomId;
};

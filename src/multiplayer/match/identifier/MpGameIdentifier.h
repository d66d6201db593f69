#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "core/terms/GameType.h"
#include "core/terms/SwingDeviceType.h"
#include "core/terms/Tier.h"

ENUM(MpHoleGroup, Any, Front1, Front9, Back9, Any9, Full18, Random1, Random3, Random5, Random7, Hole1, Hole3, Hole9)

// The settings of a game with others, and the three texts in which they travel. A game's name lists them. Who looks for
// a game sends patterns, which the server holds against the names of open games. An invitation carries what the invited
// player has to know before joining.
struct MpGameIdentifier {
  using HoleGroup = MpHoleGroup;

  static constexpr int defaultShotTimeout = 90;  // seconds
  static constexpr int defaultShotTimeoutCount = 2;
  static constexpr bool AllowFront1() { return false; }  // games of the first hole alone

  std::string EncodeNameString() const;
  std::string EncodeSearchString() const;
  std::string EncodeDataString() const;  // the members of a JSON object, without its braces

  // Names come from other clients, too: none when the text doesn't name a game.
  static std::optional<MpGameIdentifier> CreateFromNameString(std::string_view name);
  // From what an invitation carries: an escaped JSON object. What can't be read stays as in a new record.
  static MpGameIdentifier CreateFromDataString(std::string_view data);

  // For another game of the same players: without what belongs to this one's search.
  MpGameIdentifier Clone() const;

  static std::string GetRematchName(int shotTimeout, SwingDeviceType device);
  static std::string GetRematchName(int shotTimeout, int shotTimeoutCount, SwingDeviceType device, bool isChallenge,
                                    std::optional<bool> apparelBonusActive);

  static std::string EncodeHoleGroup(HoleGroup group);  // "random_3"; "ANY"
  static std::optional<HoleGroup> DecodeHoleGroup(std::string_view text);

  // The game. What may be open is absent or empty when any will do.
  GameType gameType = GameType::None;
  std::optional<GameMode> gameMode;
  std::string courseId, courseName;  // the name only in invitations
  HoleGroup holeGroup = HoleGroup::Any;
  std::int32_t maxPlayers = 0;
  std::optional<std::int32_t> shotTimeout, shotTimeoutCount;  // seconds; how often it may run out
  bool allowGreenFee = false, challenge = false, useRealisticTerrain = false;
  std::optional<bool> activateApparelBonus = true;
  std::string apparelBonusSearch;  // the pattern to look for in its place
  SwingDeviceType swingDeviceType = SwingDeviceType::None;
  std::optional<bool> isMobileClient = true;  // made by a phone
  std::optional<bool> playBot, isShowdown;    // against the server's player; of a shootout
  bool isRematch = false;

  // Who plays
  Tier minTierPresent = Tier::Hack;  // that of whoever makes the game
  Tier minTierDesired = Tier::Hack;  // of the others, at least
  std::string userId, userName;      // of whoever makes the game or invites
  std::string rematchGameID;         // the game that this one follows
  std::int32_t countryClubId = 0;    // 0: none
  std::string recentlyPlayedUser;    // not again

  // Coin games
  std::string coinsEntryFee;  // empty: for no coins
  bool coinsTieBreakEnabled = false;
  std::optional<bool> nextShotPotentialLogic;  // the game ends when nobody can catch up
  bool useAdvancedCoinMatchMaking = false;     // by the scores of late
  std::int32_t coinStreakAvgScore = 0;
  std::string coinStreakSearchRegex;

  // The mode of a venue's bays
  std::optional<bool> isVelmora;
  std::string velmoraRoomId;
};

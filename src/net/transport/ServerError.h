#pragma once
#include <cstdint>

// The game server's error numbers that the client acts on. All others are for the error dialogs.
namespace ServerError {
inline constexpr std::int32_t RavorerUserNotRegistered = 101;
inline constexpr std::int32_t SessionExpired = 107;
inline constexpr std::int32_t PlayersOnTheirWay = 112;  // still joining the room: a game can't start yet
inline constexpr std::int32_t ActorSessionExpired = 113;
inline constexpr std::int32_t WrongNode = 129;
inline constexpr std::int32_t ActorKicked = 133;  // also if an accepted invitation has ended
inline constexpr std::int32_t UserIgnored = 141;
inline constexpr std::int32_t UserDisabled = 143;
inline constexpr std::int32_t OutOfTurn = 1072;
inline constexpr std::int32_t NoSavedGame = 1078;
inline constexpr std::int32_t GameNameOutdated = 1096;
inline constexpr std::int32_t PlayersRecentlyMatched = 1153;
inline constexpr std::int32_t NotEnoughCredits = 3000;
inline constexpr std::int32_t BagNotPlayable = 3012;
inline constexpr std::int32_t PuttNotConcedable = 3015;
inline constexpr std::int32_t NoConcessionsLeft = 3021;
inline constexpr std::int32_t TurnHasPassed = 3022;
inline constexpr std::int32_t NoClashFound = 3058;
inline constexpr std::int32_t NoClashExistsForEventId = 3061;
inline constexpr std::int32_t ClashClosed = 3062;
inline constexpr std::int32_t NoClashExists = 3064;
inline constexpr std::int32_t NotEnoughCoins = 3083;
inline constexpr std::int32_t VenuePlaceLost = 3088;
inline constexpr std::int32_t NoVenueGame = 3089;
inline constexpr std::int32_t NoPrediction = 3094;
inline constexpr std::int32_t PlayerSwingDeviceSessionNotValid = 3126;
inline constexpr std::int32_t ShootoutLevelNotOpen = 3154;
inline constexpr std::int32_t ShootoutRoundNotActive = 3157;
inline constexpr std::int32_t NoShotToLoad = 3168;

inline constexpr std::int32_t NothingToResume[] = {NoSavedGame, 1107, 1108, 1109};
// Errors of multiplayer games that can't be set up. The client shows its own message for them.
inline constexpr std::int32_t GameNotSetUp[] = {1125, PlayersRecentlyMatched, ShootoutRoundNotActive, 3158, 3159};
}  // namespace ServerError

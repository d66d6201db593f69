#pragma once
#include <cstdint>

// The game server's error numbers that the client acts on. All others are for the error dialogs.
namespace ServerError {
inline constexpr std::int32_t RavorerUserNotRegistered = 101;
inline constexpr std::int32_t SessionExpired = 107;
inline constexpr std::int32_t ActorSessionExpired = 113;
inline constexpr std::int32_t WrongNode = 129;
inline constexpr std::int32_t ActorKicked = 133;
inline constexpr std::int32_t UserDisabled = 143;
inline constexpr std::int32_t NoSavedGame = 1078;
}  // namespace ServerError

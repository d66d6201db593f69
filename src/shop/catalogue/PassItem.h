#pragma once
#include <cstdint>
#include <memory>

#include "state/player/PlayerWide.h"

struct ItemWrapper;

// The pass for the games of a country club, as the store sells it.
namespace ZazUrazLogic {
inline constexpr const char* ticketItemId = "JEX_TICKET";
inline PlayerWide<std::shared_ptr<const ItemWrapper>> cachedPassItem;  // null until a screen has fetched it
std::int32_t GetPassPrice();                                           // credits
}  // namespace ZazUrazLogic

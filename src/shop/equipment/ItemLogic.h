#pragma once

struct Item;

// What kind of equipment an item of the catalogue is. Without an item the answer is no.
namespace ItemLogic {
inline constexpr std::int32_t BallsInASleeve = 12;  // and balls are sold by the sleeve

bool IsWedge(const Item* item);
bool IsLobWedge(const Item* item);
bool IsPutter(const Item* item);
bool IsIronSet(const Item* item);
bool IsBall(const Item* item);
bool IsMultiColor(const Item* item);  // The variants of wedges and putters are lofts and lengths, not colours.

inline bool IsWedge(const Item& item) { return IsWedge(&item); }
}  // namespace ItemLogic

#pragma once

struct Item;

// Tests the type of a catalogue item. All functions return false for null.
namespace ItemLogic {
inline constexpr std::int32_t BallsInASleeve = 12;  // the unit in which balls are sold

bool IsWedge(const Item* item);
bool IsLobWedge(const Item* item);
bool IsPutter(const Item* item);
bool IsIronSet(const Item* item);
bool IsBall(const Item* item);
bool IsMultiColor(const Item* item);  // false for wedges and putters, whose variants are lofts and lengths

inline bool IsWedge(const Item& item) { return IsWedge(&item); }
}  // namespace ItemLogic

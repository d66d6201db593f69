#pragma once
#include <string>

// The buttons that a screen can add to the small header.
namespace HeaderLogic {
inline constexpr const char* kButtonZazUraz = "ButtonHeaderZazUraz";
inline constexpr const char* kButtonApparelStore = "ButtonHeaderApparelStore";
inline constexpr const char* kButtonEditApparel = "ButtonHeaderEditApparel";

inline const std::string buttonPath = "DynamicEntries/HeaderButtons/";  // of their templates
}  // namespace HeaderLogic

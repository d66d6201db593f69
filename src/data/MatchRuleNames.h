#pragma once
#include <string>
#include <string_view>

#include "data/MaterialDef.h"

// An unknown name matches by a part of the text. Nothing in the game uses it yet.
namespace EnumConverter {
MaterialDef::MatchRule StringToMatchRule(std::string_view name);
}  // namespace EnumConverter

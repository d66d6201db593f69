#pragma once
#include <string_view>

#include "core/config/MobileConfigRepository.h"

// Each setting in a game's name has a long and a short key. The configuration decides which ones all clients of a
// server use.
struct GameNameKey {
  std::string_view longName, shortName;
  constexpr std::string_view Name(bool isShort) const { return isShort ? shortName : longName; }
};
inline bool HasShortNames() { return MobileConfigRepository::Vars().useShortenedMatchmakingStrings; }

namespace Key {
inline constexpr GameNameKey Type{"Type", "gt"}, CourseId{"CourseId", "cid"}, Holes{"NumOfHoles", "h"},
    Mode{"Mode", "gm"}, MostPlayers{"MP", "MP"}, ShotTimeout{"ShotTimeout", "st"}, ShotTimeoutCount{"STC", "STC"},
    RealisticTerrain{"UseRealisticTerrain", "urt"}, ApparelBonus{"AB", "AB"}, Challenge{"challenge", "challenge"},
    Tiers{"tiers", "tiers"}, Reputation{"rep", "r"}, EntryFee{"CV2", "CV2"}, MobileClient{"MobileClient", "mc"},
    GreenFee{"greenfee", "gf"}, Velmora{"Velmora", "velmora"}, VelmoraRoom{"VelmoraRoomId", "fulm"},
    CountryClub{"CC", "cc"}, RecentPlayer{"U", "u"}, AverageScore{"Avg", "Avg"}, PlayBot{"PB", "PB"},
    SwingDevice{"SWD", "swd"}, ClinchLogic{"CG", "cg"}, Showdown{"SD", "SD"};
}  // namespace Key

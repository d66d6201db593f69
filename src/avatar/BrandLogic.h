#pragma once
#include <cstdint>
#include <map>
#include <string>

#include "engine/data/Enumeration.h"

struct Brand;
struct GameSession;

// The number of worn pieces that count towards a set bonus.
struct BrandSetBonus {
  std::string code;  // of the brand or the sponsor
  std::int32_t amount = 0;
};

// Tells the analytics where players see brands of apparel.
namespace BrandLogic {
ENUM(ImpressionLocation, ZazUraz, InGame)
ENUM(ImpressionBrand, Foxwind, Max, Swingedge, Jex, Velmora, Meadow)
using ExtraData = std::map<std::string, std::string>;

void TrackZazUrazImpression(const std::string& brandCode);
void TrackZazUrazImpression(ImpressionBrand brand);
void TrackImpression(const std::string& brandCode, ImpressionLocation location, const ExtraData& extraData = {});
void TrackImpression(ImpressionBrand brand, ImpressionLocation location, const ExtraData& extraData = {});
void TrackInGameImpressions(const GameSession& game);  // once for each player and brand
std::string LogoIconUrl(const Brand* brand);           // empty when it has no logo
}  // namespace BrandLogic

/*
 * Reports to EventLogic which brands players see, and where. The other tracking functions all end
 * in the TrackImpression that takes a brand code as text.
 */
#include "avatar/BrandLogic.h"

#include "data/MediaProvider.h"
#include "engine/data/Text.h"
#include "services/EventLogic.h"
#include "shop/catalogue/Brand.h"
#include "shop/gear/GearLogic.h"
#include "shop/store/TopShopLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"

namespace BrandLogic {

void TrackImpression(const std::string& brandCode, ImpressionLocation location, const ExtraData& extraData) {
  EventLogic::LogBrandImpressionEvent(brandCode, NameOf(location), {extraData.begin(), extraData.end()});
}
void TrackImpression(ImpressionBrand brand, ImpressionLocation location, const ExtraData& extraData) {
  // Codes are in capitals, so `Foxwind` is sent as "FOXWIND".
  TrackImpression(ToUpper(NameOf(brand)), location, extraData);
}

void TrackZazUrazImpression(const std::string& brandCode) {
  // An empty code means there is no brand to report.
  if (!brandCode.empty()) TrackImpression(brandCode, ImpressionLocation::ZazUraz);
}
void TrackZazUrazImpression(ImpressionBrand brand) { TrackImpression(brand, ImpressionLocation::ZazUraz); }

// Tests the five visible pieces. A code without a definition counts as no match.
static bool WearsBrand(const PlayerEquippedGear& worn, std::string_view brandCode) {
  const std::array codes{worn.headwearCode, worn.shirtCode, worn.pantsCode, worn.gloveCode, worn.footwearCode};
  return std::ranges::any_of(codes, [&](const std::string& code) {
    const GearDef* gear = GearLogic::GearDefFor(code);
    return gear && gear->brand == brandCode;
  });
}

// Sends one event for each pair of player and brand, however many pieces match: two players who
// each wear a shirt and trousers of one listed brand give two events, not four. Sessions without a
// player are skipped.
void TrackInGameImpressions(const GameSession& game) {
  const ExtraData extraData{{"NumberOfHoles", std::to_string(game.holeSessions.size())}};
  for (const auto& session : game.playerGameSessions) {
    if (!session->player) continue;
    for (const char* code : TopShopLogic::ImpressionBrandCodes) {
      if (WearsBrand(GearLogic::AvatarVisualGear(*session->player), code)) {
        TrackImpression(code, ImpressionLocation::InGame, extraData);
      }
    }
  }
}

std::string LogoIconUrl(const Brand* brand) {
  return brand && !brand->logoIcon.empty() ? MediaProvider::GetZazUrazLogoUrl(brand->logoIcon) : "";
}
}  // namespace BrandLogic

#include "shop/gear/SponsorLogic.h"

#include "data/MediaProvider.h"
#include "engine/data/Text.h"
#include "engine/files/Bundle.h"
#include "player/PlayerLogic.h"
#include "shop/gear/GearConfig.h"

namespace SponsorLogic {
std::shared_ptr<const SponsorDef> FindSponsorDef(std::string_view code) {
  const auto& sponsors = GearConfigRepository::Config().sponsorDefs;
  const auto found = std::ranges::find(sponsors, code, &SponsorDef::code);
  return found == sponsors.end() ? nullptr : std::make_shared<SponsorDef>(*found);
}

bool IsSponsorshipActive() {
  const auto player = PlayerLogic::CurrentPlayer();
  if (!player || player->activeSponsorCode.empty()) return false;
  return !player->utcActiveSponsorshipEnd || DateTime::UtcNow() < *player->utcActiveSponsorshipEnd;
}
bool HasGearStatBoost() {
  const auto player = PlayerLogic::CurrentPlayer();
  return player && player->utcGearStatBoostExpired && DateTime::UtcNow() < *player->utcGearStatBoostExpired;
}

std::string SponsorLogoSmall(const std::string& code) {
  if (ToLower(code) == "none") return "";
  return MediaProvider::GetTabletMediaBundleUrl("Sponsors/SponsorLogo" + code + "_128" + std::string(Bundle::ending));
}
}  // namespace SponsorLogic

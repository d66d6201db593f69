/*
 * Fills one side of the versus screen from a full Player or from the profile of an invited user.
 * Both public Init methods reduce their source to the same four values for the private one, then
 * set the picture and the flag. FlagUrl is static, so a flag's address can also be had without an
 * entry.
 */
#include "multiplayer/match/panels/MPVersusPlayerEntry.h"

#include "core/config/MobileConfigRepository.h"
#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "net/api/players/GetProfileRequest.h"
#include "player/profile/ProfileImageAndBadgesEntry.h"
#include "state/player/PlayerLogic.h"

// Defined here because the header only declares ProfileImageAndBadgesEntry, while its full type is
// known in this file.
MPVersusPlayerEntry::MPVersusPlayerEntry() = default;

// Some regions have a flag among the client's own pictures.
static bool HasOwnFlag(const std::string& region) {
  const auto& config = MobileConfigRepository::Vars().versusFlags;
  if (!config) return false;
  // Only the batch of type "Single" counts. A region listed just in another batch gets the general
  // country flag, as does every region when there is no such batch.
  const auto batch = std::ranges::find(config->batchTypes, "Single", &MobileConfig::BatchType::type);
  return batch != config->batchTypes.end() &&
         std::ranges::find(batch->flags, region, &MobileConfig::Flag::region) != batch->flags.end();
}
std::string MPVersusPlayerEntry::FlagUrl(const std::string& region) {
  if (region.empty()) return {};
  const std::string file = region + ".png";
  return HasOwnFlag(region) ? MediaProvider::GetTabletMediaUrl("assets/images/jex/flags/png/" + file)
                            : MediaProvider::GetCountryFlagUrl(file);
}

void MPVersusPlayerEntry::Init(const std::string& name, int level, float averageScore, const std::string& tier) {
  nameLabel->SetText(ToUpper(name));
  levelLabel->SetText(ToText(level));
  // This format drops trailing zeros: an average of 71.50 is shown as 71.5.
  averageScoreLabel->SetText(StringHelper::NumberOrDash(averageScore, "0.##"));
  tierLabel->SetText(tier);
}
void MPVersusPlayerEntry::Init(const Player& player) {
  Init(player.username, player.level, player.averageScore,
       PlayerLogic::TierOrHallOfFame(player.tier, player.hallOfFame));
  picture->Init(player.DisplayImageUrl(), player.badgesDescriptors, true);
  ShowFlag(player.region);
}
void MPVersusPlayerEntry::Init(const GetProfileResponse& profile) {
  // The profile carries its tier as a name. A name that matches no tier counts as Hack, so there
  // is a valid tier to pass on.
  const Tier tier = PlayerLogic::TierNameToTierEnum(profile.tierName).value_or(Tier::Hack);
  Init(profile.username, profile.level, profile.averageScore, PlayerLogic::TierOrHallOfFame(tier, profile.hallOfFame));
  picture->Init(profile.mobileImageUrl, profile.playerBadges, true);
  ShowFlag(profile.region);
}

void MPVersusPlayerEntry::ShowFlag(const std::string& region) {
  // Without a region the loader gets an empty address.
  ImageLoader::Load(this, FlagUrl(region), countryFlag, ImageLoader::SetActive);
}
void MPVersusPlayerEntry::Destroyed() { ImageLoader::Remove(this); }

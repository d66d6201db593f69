/*
 * Fills a strip of icons with the player's XP boosts and removes power-ups that have run out.
 * DisplayPowerUps can be called repeatedly without loading again, since an entry ignores an
 * address that it already shows. ObjectTimer changes the player's list and reports this with
 * PlayerUpdate.
 */
#include "shop/gear/boosts/PowerUps.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "shop/gear/PowerUpItem.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"

void PowerEntry::Show(const std::string& iconUrl) {
  if (iconUrl == shownUrl) return;
  // Must come before the new address is stored, because it empties shownUrl.
  Clear();
  shownUrl = iconUrl;
  ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl(iconUrl), texture,
                    ImageLoader::PixelPerfect | ImageLoader::SetActive);
}
void PowerEntry::Clear() {
  shownUrl.clear();
  texture->gameObject->SetActive(false);
  ImageLoader::Remove(this);
}

bool PanelLogic::DisplayPowerUps(const std::vector<Ref<PowerEntry>>& powerUps) {
  std::vector<std::string> icons;
  if (const auto& player = PlayerLogic::CurrentPlayer()) {
    for (const PowerUpItem& item : player->powerUpItems) {
      const auto def = item.Def();
      if (def && def->powerUpParams.benefitType == PowerUpDef::BenefitType::Xp)
        icons.push_back(def->gameDisplay.iconUrl);
    }
  }
  for (std::size_t i = 0; i < powerUps.size(); ++i) {
    if (i < icons.size()) {
      // Boosts beyond the number of icons aren't shown, but still count for the return value.
      powerUps[i]->Show(icons[i]);
    } else {
      powerUps[i]->Clear();
    }
  }
  return !icons.empty();
}
void PanelLogic::CleanTextures(const std::vector<Ref<PowerEntry>>& powerUps) {
  for (const auto& entry : powerUps) entry->Clear();
}

static bool HasRunOut(const PowerUpItem& item) { return item.IsExpired() && item.ShouldRemoveWhenExpired(); }
void ObjectTimer::Update() {
  const auto player = PlayerLogic::CurrentPlayer();
  // Update runs again and again, so PlayerUpdate is called only if something was removed.
  if (player && std::erase_if(player->powerUpItems, HasRunOut) > 0) player->PlayerUpdate();
}

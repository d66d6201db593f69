/*
 * Collects the player's boosts in one list and shows an entry for each. FindBoosts gathers
 * power-ups, an active sponsorship and the gear bonus as plain Boost values, so that Entry::Show
 * doesn't need to know their source. The list is taken once in Init, so entries aren't added or
 * removed while the panel is open. HasEntries runs the same search without creating the panel.
 */
#include "shop/gear/boosts/BoostRemainingTimePanel.h"

#include "core/strings/ZuzuStrings.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "engine/ui/templates/Template.h"
#include "shop/gear/PowerUpItem.h"
#include "shop/gear/SponsorLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/BackKey.h"

PANEL(CreateBoostRemainingTimePanel, BoostRemainingTimePanel, "BoostRemainingTimePanel", BaseWidth)

struct BoostRemainingTimePanel::Boost {
  std::string name, pictureUrl;
  std::optional<DateTime> end;
  std::string usesLeft;  // for boosts without an end
};

std::vector<BoostRemainingTimePanel::Boost> BoostRemainingTimePanel::FindBoosts() {
  std::vector<Boost> boosts;
  const auto player = PlayerLogic::CurrentPlayer();
  if (!player) return boosts;
  for (const PowerUpItem& item : player->powerUpItems) {
    const auto def = item.Def();
    // Name and icon come from the definition, so an item without one isn't listed.
    if (!def) continue;
    boosts.push_back({StringTable::GetString(def->gameDisplay.name),
                      MediaProvider::GetTabletMediaUrl(def->gameDisplay.iconUrl), item.expires,
                      item.shotsLeft ? ZuzuStrings::shotRuvizuDidHitsLeft() + ToText(*item.shotsLeft) : ""});
  }
  if (SponsorLogic::IsSponsorshipActive()) {
    const auto sponsor = SponsorLogic::ActiveSponsorDef();
    // The code stands in for the name if the player has no definition of the sponsor.
    boosts.push_back({sponsor ? sponsor->displayName : player->activeSponsorCode,
                      SponsorLogic::SponsorLogoSmall(player->activeSponsorCode), player->utcActiveSponsorshipEnd});
  }
  if (SponsorLogic::HasGearStatBoost()) {
    // The empty address makes Show skip the picture.
    boosts.push_back({StringTable::GetString("bonusactivation.title"), "", player->utcGearStatBoostExpired});
  }
  return boosts;
}

bool BoostRemainingTimePanel::HasEntries() { return !FindBoosts().empty(); }
void BoostRemainingTimePanel::Init() {
  closeButton->onClick.Add(this, [this](GameObject*) { Destroy(); });
  OnBackKey(this, this, [this] { Destroy(); });
  for (const Boost& boost : FindBoosts()) Instantiate(entryPrefab, timerOptions)->Show(boost);
}

void BoostRemainingTimePanel::Entry::Show(const Boost& boost) {
  nameLabel->SetText(boost.name);
  if (!boost.pictureUrl.empty()) ImageLoader::Load(this, boost.pictureUrl, image, ImageLoader::SetActive);
  if (!boost.end) return ShowState(boost.usesLeft);
  // Expired memberships stay in the player's list, so an end in the past is possible here.
  if (DateTime::UtcNow() >= *boost.end) return ShowState(ZuzuStrings::expired());
  state->gameObject->SetActive(false);
  // Listens before the timer starts, so that its completion can't be missed.
  timer->onTimerComplete.Add(this, [this] { ShowState(ZuzuStrings::expired()); });
  timer->InitAndStartTimer(*boost.end);
}
void BoostRemainingTimePanel::Entry::ShowState(const std::string& text) {
  timer->gameObject->SetActive(false);
  state->gameObject->SetActive(true);
  state->SetText(text);
}

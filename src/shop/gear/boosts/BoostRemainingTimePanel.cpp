#include "shop/gear/boosts/BoostRemainingTimePanel.h"

#include "core/strings/ZuzuStrings.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "engine/ui/templates/Template.h"
#include "shop/gear/PowerUpItem.h"
#include "state/player/PlayerLogic.h"
#include "ui/BackKey.h"

PANEL(CreateBoostRemainingTimePanel, BoostRemainingTimePanel, "BoostRemainingTimePanel", BaseWidth)

void BoostRemainingTimePanel::Init() {
  closeButton->onClick.Add(this, [this](GameObject*) { Destroy(); });
  OnBackKey(this, this, [this] { Destroy(); });
  const auto player = PlayerLogic::CurrentPlayer();
  if (!player) return;
  for (const PowerUpItem& item : player->powerUpItems) {
    if (item.Def()) Instantiate(entryPrefab, timerOptions)->Show(item);
  }
}

void BoostRemainingTimePanel::Entry::Show(const PowerUpItem& item) {
  const auto def = item.Def();
  nameLabel->SetText(StringTable::GetString(def->gameDisplay.name));
  ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl(def->gameDisplay.iconUrl), image, ImageLoader::SetActive);
  const bool isRunning = item.expires && !item.IsExpired();
  if (isRunning) {
    state->gameObject->SetActive(false);
    timer->onTimerComplete.Add(this, [this] { ShowState(ZuzuStrings::expired()); });
    timer->InitAndStartTimer(*item.expires);
  } else if (item.IsExpired()) {
    ShowState(ZuzuStrings::expired());
  } else {
    ShowState(item.shotsLeft ? ZuzuStrings::shotRuvizuDidHitsLeft() + ToText(*item.shotsLeft) : "");
  }
}
void BoostRemainingTimePanel::Entry::ShowState(const std::string& text) {
  timer->gameObject->SetActive(false);
  state->gameObject->SetActive(true);
  state->SetText(text);
}

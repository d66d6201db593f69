/*
 * Fills a list of practice greens and finds the green that belongs to a clicked button. The panel
 * passes the configuration to its cards, and each card looks up its own green by nameId. Clicks
 * are matched by object name, so the names of the cards must be distinct.
 */
#include "play/game/putting/PracticePuttingPanel.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "state/player/PlayerLogic.h"

// Both functions create the same class, as the second name is an alias; only the template differs.
PANEL(CreatePracticePuttingPanel, PracticePuttingPanel, "Putting/PracticePuttingPanel", BaseWidth)
PANEL(CreatePracticePuttingCoursePanel, PracticePuttingCoursePanel, "Putting/PracticeChooseLevelPanel", BaseWidth)

void PracticeGreenEntry::Init(const PracticePuttingConfig& config) {
  // The card keeps a plain pointer, so the green it points to must outlive the card.
  greenConfig = config.FindGreen(*nameId);
  gameObject->SetActive(greenConfig != nullptr);
  if (!greenConfig) return;
  // The required level itself is enough: with a requirement of 5, level 4 is locked and level 5 is
  // not.
  const bool isLocked = PlayerLogic::CurrentPlayer()->level < greenConfig->requiredLevel;
  greenName->SetText(StringTable::GetExpandedString("CourseDifficulty" + *nameId));
  unlockLabel->SetText(StringTable::GetFormattedString("courselUnlocks", std::to_string(greenConfig->requiredLevel)));
  lockParent->SetActive(isLocked);
  gameObject->Find<Button>()->SetEnabled(!isLocked);
  ImageLoader::Load(this, MediaProvider::GetMediaUrl(greenConfig->gameSetupImageUrl), texture);
}

// Withdraws the picture request from Init, which would otherwise load into a texture that is gone.
void PracticeGreenEntry::Destroyed() { ImageLoader::Remove(this); }

void PracticePuttingPanel::Init(const PracticePuttingConfig& config) {
  for (const auto& group : groups) group->Init(config);
}

Ref<ClickListener> PracticePuttingPanel::CreateClickListener() const {
  const auto clicks = ListenTo(backButton);
  for (const auto& group : groups) clicks->Attach(group->gameObject->Find<Button>());
  return clicks;
}

const PracticeGreen* PracticePuttingPanel::GetGreenConfig(const std::string& buttonName) const {
  for (const auto& group : groups) {
    // May still be null if the card was hidden for lack of a green, so callers check the result.
    if (group->gameObject->name == buttonName) return group->greenConfig;
  }
  DebugUtils::LogError("Unable to find green config for :" + buttonName);
  return nullptr;
}

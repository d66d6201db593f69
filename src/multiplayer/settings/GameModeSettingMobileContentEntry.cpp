/*
 * Fills one entry of a setting's list with its text and icon and plays the tweens that mark it as
 * chosen or not. Parts that the template lacks are skipped.
 */
#include "multiplayer/settings/GameModeSettingMobileContentEntry.h"

#include "core/logging/DebugUtils.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/files/Bundle.h"
#include "ui/tweens/PlayTweenHelper.h"

void GameModeSettingMobileContentEntry::Init(int place, const std::string& displayValue, const std::string& iconName) {
  index = place;
  SetName(displayValue);
  RemoveHighlight();
  if (streamedTexture) ShowIcon(iconName);
}
void GameModeSettingMobileContentEntry::ShowIcon(const std::string& name) {
  // An entry without an icon name keeps the picture its template already has, since nothing is
  // loaded.
  if (name.empty()) {
    DebugUtils::LogError("GAMEMODESETTINGSSTREAMEDIMAGECONTENTENTRY -> IMAGEURL == NULL");
    return;
  }
  ImageLoader::Load(this,
                    MediaProvider::GetTabletMediaBundleUrl("settings/icons/" + name + std::string(Bundle::ending)),
                    streamedTexture);
}
// The load is registered under `this`, so removing it by the same key keeps the loader from
// holding on to a destroyed entry.
void GameModeSettingMobileContentEntry::Destroyed() { ImageLoader::Remove(this); }

void GameModeSettingMobileContentEntry::SetName(const std::string& text) {
  if (optionName) optionName->SetText(text);
}
void GameModeSettingMobileContentEntry::SetHighlight() {
  if (playTween) PlayTweenHelper::PlayTweenGroup(playTween, setHighlightTweenGroup, false);
}
void GameModeSettingMobileContentEntry::RemoveHighlight() {
  if (playTween) PlayTweenHelper::PlayTweenGroup(playTween, removeHighlightTweenGroup, false);
}

/*
 * Fills one option of a setting with its place, name and picture, and plays one tween group to
 * highlight it and another to undo that. Label, texture and tween are each checked before use, so
 * an entry may lack them.
 */
#include "multiplayer/GameModeSettingMobileContentEntry.h"

#include "data/images/ImageLoader.h"
#include "ui/tweens/PlayTweenHelper.h"

void GameModeSettingMobileContentEntry::Init(int place, const std::string& displayValue, const std::string& url) {
  index = place;
  SetName(displayValue);
  // Without a url no load is started, and the texture stays as it is.
  if (streamedTexture && !url.empty()) ImageLoader::Load(this, url, streamedTexture);
}
void GameModeSettingMobileContentEntry::SetName(const std::string& text) {
  if (optionName) optionName->SetText(text);
}
void GameModeSettingMobileContentEntry::SetHighlight() {
  if (playTween) PlayTweenHelper::PlayTweenGroup(playTween, setHighlightTweenGroup, false);
}
void GameModeSettingMobileContentEntry::RemoveHighlight() {
  if (playTween) PlayTweenHelper::PlayTweenGroup(playTween, removeHighlightTweenGroup, false);
}

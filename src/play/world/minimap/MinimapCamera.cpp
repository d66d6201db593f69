/*
 * Switches the sprites, labels and animations of the map's camera buttons and their icons. A
 * button passes its selection on to its icon, if it has one, and destroys the icon when it is
 * destroyed itself.
 */
#include "play/world/minimap/MinimapCamera.h"

#include <algorithm>

#include "engine/data/Text.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/motion/Tweens.h"

void MinimapCameraIcon::SelectCamera(bool select) {
  cameraSprite->gameObject->SetActive(!select);
  cameraSpriteSelected->gameObject->SetActive(select);
  // Keeps the number one level above whichever sprite is now shown, so that the sprite doesn't
  // cover it.
  camLabel->SetDepth((select ? cameraSpriteSelected : cameraSprite)->Depth() + 1);
  iconScale->Play(select);
  frustrumAlpha->Play(select);
  frustrumScale->Play(select);
}

void MinimapCamera::Destroyed() {
  if (cameraIcon) cameraIcon->gameObject->Destroy();
}

void MinimapCamera::ShowSelected(bool isSelected) {
  cameraSprite->SetName(isSelected ? *selectedSpriteName : *unselectedSpriteName);
  if (cameraIcon) cameraIcon->SelectCamera(isSelected);
}

void MinimapCamera::ShowButton(bool show) {
  // The sprite only turns transparent and its object stays active, while the label's object is
  // switched off.
  cameraSprite->SetAlpha(show ? 1 : 0);
  buttonLabel->gameObject->SetActive(show);
}

void MinimapCamera::UpdateVelMoraSprite() {
  standardMode->SetActive(false);
  velMoraMode->SetActive(true);
  const std::pair<const char*, GameObject*> sprites[] = {{"green", greenSprite},
                                                         {"yellow", yellowSprite},
                                                         {"orange", orangeSprite},
                                                         {"blue", blueSprite},
                                                         {"white", whiteSprite}};
  // At most one sprite is shown: the first colour in the list that occurs within a tag, in upper
  // or lower case. Tags "Blue" and "yellow" together show yellow. Without a view, all stay hidden.
  bool isFound = false;
  for (const auto& [color, sprite] : sprites) {
    const auto namesColor = [color](const std::string& tag) { return ToLower(tag).find(color) != std::string::npos; };
    const bool isIts = !isFound && coverageDef && std::ranges::any_of(coverageDef->tags, namesColor);
    sprite->SetActive(isIts);
    isFound |= isIts;
  }
}

/*
 * Fades tooltips through their alpha and fills the entries of an explanation list.
 */
#include "ui/widgets/Tooltips.h"

#include "engine/ui/motion/Tweens.h"

void TooltipPanel::TweenChildAlpha(bool active) { TweenAlpha::Begin(gameObject, tweenDuration, active ? 0 : 1); }
// A tween of duration 0 takes the place of the fade.
void TooltipPanel::ShowAtOnce(bool isShown) { TweenAlpha::Begin(gameObject, 0, isShown ? 1 : 0); }

void ToolTipEntry::Init(const std::string& header, const std::string& body, const std::string& spriteName) {
  headerLabel->SetText(header);
  bodyLabel->SetText(body);
  sprite->SetName(spriteName);
}
void ToolTipEntry::InitWithAtlas(const std::string& header, const std::string& body, const std::string& spriteName,
                                 const std::string& atlas) {
  // Set first, so that the sprite's name arrives when its atlas is already chosen.
  sprite->SetAtlas(atlas);
  Init(header, body, spriteName);
}

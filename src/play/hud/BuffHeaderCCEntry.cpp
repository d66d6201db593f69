/*
 * Sets the sprite for the pass in use; the super pass is checked last and wins.
 */
#include "play/hud/BuffHeaderCCEntry.h"

#include "state/session/SessionLogic.h"

void BuffHeaderCCEntry::Init() {
  if (SessionLogic::UsedCCPass()) passSprite->SetName("cc_pass_large");
  if (SessionLogic::UsedCCSuperPass()) passSprite->SetName("cc_superpass_large");
}

/*
 * Fills the ball's part of the panel from a surface class, a ball set, a spin value and the
 * equipped effect. Each Show method updates its own widgets, so callers can refresh one aspect
 * without the others. Pictures go through ImageLoader, while labels, sliders and visibility are
 * set directly.
 */
#include "play/aim/choice/BallDisplay.h"

#include "core/logging/DebugUtils.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/touch/Collider.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/BallSetLogic.h"
#include "shop/equipment/OwnedEquipmentData.h"
#include "shop/gear/PowerUpLogic.h"
#include "state/game/rules/BallEffects.h"

// The spin indicator must not take the clicks of the button below it.
void BallDisplay::Created() { ballPointSlider->gameObject->Find<Collider>()->SetEnabled(false); }

// Several classes share a picture, such as Sand, Bunker and Dirt. The comparison is exact, so a
// class spelled in another case counts as unknown.
const char* BallDisplay::LiePicture(std::string_view surfaceClass) {
  static constexpr std::pair<std::string_view, const char*> pictures[]{
      {"Fairway", "fairwayLie"},       {"Green", "fairwayLie"},     {"Fringe", "fringeLie"}, {"Rough", "rough1Lie"},
      {"MediumRough", "rough2Lie"},    {"HeavyRough", "rough2Lie"}, {"Fescue", "rough2Lie"}, {"Sand", "sandLie"},
      {"Bunker", "sandLie"},           {"Dirt", "sandLie"},         {"Tee", "teeLie"},       {"TeeBox", "teeLie"},
      {"ComplexSand", "duneBrushLie"}, {"Weeds", "brushLie"},       {"Mulch", "mulchLie"},   {"Wood", "cartPathLie"},
      {"Cement", "cartPathLie"},       {"Rock", "cartPathLie"},
  };
  for (const auto& [known, name] : pictures) {
    if (known == surfaceClass) return name;
  }
  return nullptr;
}

void BallDisplay::ShowLie(std::string_view surfaceClass) {
  const char* name = LiePicture(surfaceClass);
  if (!name) DebugUtils::LogError("no sprite for lie type " + std::string(surfaceClass));
  // The children's object names must match the names in the table. For an unknown class the name
  // is null, so every lie is switched off.
  for (const auto& lie : surfaceSpriteParent->Children()) lie->SetActive(name && lie->name == name);
}
void BallDisplay::HideLie() { surfaceSpriteParent->SetActive(false); }

void BallDisplay::ShowBall(const BallSetItem& ballSet, bool showsWear) {
  // Unlimited balls show no wear even if the caller asks for it. This is decided before the
  // definition is looked up, so it also holds for a set that has none.
  hitsSection->SetActive(showsWear && ballSet.ballCount != BallSetItem::UnlimitedCount);
  const auto def = BallSetLogic::GetBallSetById(ballSet.id);
  if (!def) return;
  const std::int32_t durability = def->ballParams.durability;  // 0: it never wears
  // The bar shows what is left: a durability of 50 with a degradation of 10 gives 0.8. The test
  // for zero also prevents a division by zero.
  hitLevelSlider->SetQuietly(durability > 0 ? 1 - float(ballSet.degradation) / float(durability) : 1);
  ImageLoader::Load(this, MediaProvider::GetMediaUrl(def->inventoryDisplay.iconUrl), ballSprite);
}

// Maps spin from -1..1 to the slider's 1..0: a spinY of 1 gives 0, the bottom of the ball, no spin
// gives 0.5, and -1 gives the top.
void BallDisplay::ShowSpin(float spinY) { ballPointSlider->SetQuietly((1 - spinY) / 2); }

void BallDisplay::ShowEffect() {
  ImageLoader::Load(this, MediaProvider::GetMediaUrl("assets/sprites/powerups/balleffects_icon.png"),
                    noBallEffectTexture);
  const BallEffect* effect = GameLogic::GetInGameEquippedEffect();
  if (effect) {
    const auto item = PowerUpLogic::FindInGamePurchaseBallEffectItem(effect->code);
    if (!item) return;
    effectCountLabel->SetText(PowerUpLogic::CappedBallEffectCount(effect->count));
    ImageLoader::Load(this, MediaProvider::GetMediaUrl(item->gameDisplay.iconUrl), effectLogo);
  }
  // An equipped effect with a count of zero is treated like none, so the empty slot appears.
  // Exactly one of the two slots is visible after this.
  const bool hasEffect = effect && effect->count > 0;
  effectParent->SetActive(hasEffect);
  emptyEffectParent->SetActive(!hasEffect);
}
void BallDisplay::HideEffect() {
  effectParent->SetActive(false);
  emptyEffectParent->SetActive(false);
}

void BallDisplay::Dim(bool isDimmed) { picture->SetAlpha(isDimmed ? 0.5F : 1); }
void BallDisplay::FadeNewBallAlert() { TweenAlpha::Begin(newBallAlert, 0.25F, 0)->ease = Ease::CubicIn; }

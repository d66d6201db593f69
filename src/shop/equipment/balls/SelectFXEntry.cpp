#include "shop/equipment/balls/SelectFXEntry.h"

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/FindFirst.h"
#include "shop/gear/PowerUpLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

void SelectFXEntry::Init(const std::optional<BallEffect>& effect, bool allowPurchase) {
  effectReference = effect;
  const bool runsLow = effect && effect->count < effectCountThreshhold;
  buttonSelect->gameObject->SetActive(effect.has_value());
  buttonNoEffect->gameObject->SetActive(!effect);
  buttonAddEffect->gameObject->SetActive(runsLow && allowPurchase);
  if (!effect) return;

  selectionCountLabel->SetText(PowerUpLogic::CappedBallEffectCount(effect->count));
  highLight->SetActive(effect->isEquipped);
  if (runsLow) PlayTweenHelper::PlayTweenGroup(playTween, redLabelTween, false);
  buttonSelect->SetEnabled(effect->count > 0);
  powerUp = PowerUpLogic::FindInGamePurchaseBallEffectItem(effect->code);
  nameLabel->SetText(powerUp ? StringTable::GetString(powerUp->ballEffectData->labelText) : effect->code);
  if (powerUp) ImageLoader::Load(this, MediaProvider::GetMediaUrl(powerUp->gameDisplay.iconUrl), imageTexture);
}

void SelectFXEntry::RefreshHighlight(const std::vector<BallEffect>& effectsOfGame) {
  if (!effectReference) return;
  const BallEffect* effect = FindFirst(effectsOfGame, &BallEffect::code, effectReference->code);
  highLight->SetActive(effect && effect->isEquipped);
}

std::string SelectFXEntry::ItemGroupKey() const { return powerUp ? powerUp->zazUrazData.color : ""; }

void SelectFXEntry::Destroyed() { ImageLoader::Remove(this); }

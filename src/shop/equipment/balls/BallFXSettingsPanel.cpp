#include "shop/equipment/balls/BallFXSettingsPanel.h"

#include <set>

#include "engine/data/Text.h"
#include "services/ErrorTrackingManager.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/gear/PowerUpLogic.h"
#include "ui/ClickListener.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateBallFXSettingsPanel, BallFXSettingsPanel, "BallFXSettingsPanel", BaseWidth)

Routine BallFXSettingsPanel::WaitForTween() {
  constexpr int fadeOnTweenGroup = 10;
  return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, fadeOnTweenGroup);
}

void BallFXSettingsPanel::Init(const std::vector<BallEffect>& owned, const ItemWrapper* storeItem) {
  noFxParent->SetActive(false);
  std::set<std::string> listed;
  for (const BallEffect& effect : owned) {
    const std::string code = ToLower(effect.code);
    AddRow(effect, CheckIfPurchasable(storeItem, code));
    listed.insert(code);
  }
  for (const auto& def : PowerUpLogic::FindAllEnabledBallEffects()) {
    BallEffect unowned;
    unowned.code = ToLower(def->ballEffectData->code);
    const bool isSold = storeItem && ZazUrazLogic::GetEffectSubset(storeItem, unowned.code);
    if (isSold && listed.insert(unowned.code).second) AddRow(unowned, CheckIfPurchasable(storeItem, unowned.code));
  }
  AddRow(std::nullopt, true);
}

void BallFXSettingsPanel::AddRow(const std::optional<BallEffect>& effect, bool allowPurchase) {
  selectorList.emplace_back(Instantiate(entryPrefab, table))->Init(effect, allowPurchase);
}

bool BallFXSettingsPanel::CheckIfPurchasable(const ItemWrapper* storeItem, const std::string& code) {
  using ErrorTrackingManager::BreadCrumbAssert;
  ErrorTrackingManager::LeaveBreadcrumb("BallFXSettingsPanel.CheckIfPurchasable: (fxCode) " + code);
  if (!BreadCrumbAssert(storeItem, "BallFXSettingsPanel.CheckIfPurchasable -> itemData == null", "No ItemData")) {
    return false;
  }
  const auto powerUp = code.empty() ? nullptr : PowerUpLogic::FindInGamePurchaseBallEffectItem(code);
  if (!powerUp) return false;
  // The store gives the number of uses in `color`, for lack of a better field.
  const std::string uses = ToText(powerUp->powerUpParams.duration);
  return std::ranges::any_of(storeItem->itemGroupItems, [&](const ItemGroupItem& group) {
    return BreadCrumbAssert(bool(group.item), "BallFXSettingsPanel.CheckIfPurchasable -> group.item == null", code) &&
           ContainsIgnoringCase(group.item->gameObjectId, code) && group.item->color.find(uses) != std::string::npos;
  });
}

void BallFXSettingsPanel::UpdateSelectedEffect(const std::vector<BallEffect>& owned) {
  for (const auto& row : selectorList) row->RefreshHighlight(owned);
}

Ref<ClickListener> BallFXSettingsPanel::CreateClickListener() const {
  const auto clicks = ListenTo(closeButton);
  for (const auto& row : selectorList) {
    for (Button* button : {&*row->buttonSelect, &*row->buttonAddEffect, &*row->buttonNoEffect}) clicks->Attach(button);
  }
  return clicks;
}

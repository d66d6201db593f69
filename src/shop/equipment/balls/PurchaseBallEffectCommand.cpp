#include "shop/equipment/balls/PurchaseBallEffectCommand.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ItemWrapper.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/equipment/balls/BallEffectCalls.h"
#include "shop/equipment/balls/InGameOffer.h"
#include "shop/equipment/balls/SelectFlagEffectCommand.h"
#include "state/game/rules/BallEffects.h"
#include "ui/BackKey.h"

void PurchaseBallEffectCommand::SetVisible(bool isVisible) { offer->SetVisible(isVisible); }

Routine PurchaseBallEffectCommand::RunInternal() {
  offer = gameObject->Add<InGameOffer>(static_cast<PurchaseBallPanel*>(purchaseBallPanel));
  purchaseBallPanel->AllowCoveringBall();
  offer->Open(PurchaseBallPanel::SubPanelScreen::BallEffect, StringTable::GetString("BallEffects.Purchase"),
              groupSetKeyId);
  const ItemGroupItem* effect = ZazUrazLogic::GetEffectSubset(item.get(), groupSetKeyId);
  if (effect) purchaseBallPanel->ShowEffectPrice(effect->price);
  CloseOnBackKey(purchaseBallPanel->gameObject, this, [this] {  // the swing is locked until this command ends
    if (offer->HasOrder()) return;                              // after payment, the effect is still to be equipped
    offer->Close();
    Exit();
  });
  if (co_await offer->Sell([this] { return PurchaseBallEffectInGame(); })) co_await PutToUse();
  offer->Close();
}

Routine PurchaseBallEffectCommand::PutToUse() {
  co_await BallEffectCalls::Load(Ref<BaseCommand>(this));
  if (!IsFlag() || (refillPurchase && GameLogic::HasEquippedFlagCode())) co_return;
  const auto choice = co_await Call(SelectFlagEffectCommand::Create(this));
  if (choice->flagCode.empty()) co_return;
  co_await BallEffectCalls::Equip(Ref<BaseCommand>(this), ZazUrazLogic::flagEffectId, choice->flagCode);
}

bool PurchaseBallEffectCommand::IsFlag() const {
  return groupSetKeyId.find(ZazUrazLogic::flagEffectGroupId) != std::string::npos;
}

FeaturePurchase PurchaseBallEffectCommand::PurchaseBallEffectInGame() const {
  const ItemGroupItem* effect = ZazUrazLogic::GetEffectSubset(item.get(), groupSetKeyId);
  if (!effect || !item->item) {
    DebugUtils::LogWarning("Unable to find group item for : " + groupSetKeyId);
    return {};
  }
  const std::string& name = item->item->name;
  if (refillPurchase) return PurchaseInRound::Refill(effect->itemGuid, {}, name, effect->price);
  // A new flag is equipped later, with its country. Without one, its uses would be wasted.
  const auto buy = IsFlag() ? PurchaseInRound::Buy : PurchaseInRound::BuyAndEquip;
  return buy(ZazUrazLogic::ballEffectItemId, effect->itemGroupKey, name, effect->price);
}

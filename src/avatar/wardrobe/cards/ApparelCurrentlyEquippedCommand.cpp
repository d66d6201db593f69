/*
 * Runs the card of a worn piece from opening to closing. The factories fill the fields that
 * RunInternal reads; it builds the panel and passes clicks one at a time to HandleClick, which
 * serves the set bonus info, the colour picker, the swatches and, for whatever is left, the
 * upgrade. ChangeColor and UpgradeItem set the result to Changed, by which the caller knows that
 * its own view is out of date.
 */
#include "avatar/wardrobe/cards/ApparelCurrentlyEquippedCommand.h"

#include "avatar/AvatarAssetConfig.h"
#include "avatar/wardrobe/ApparelUpgrade.h"
#include "avatar/wardrobe/cards/ApparelCurrentlyEquippedPanel.h"
#include "core/events/ApplicationEventManager.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/gear/GearLogic.h"
#include "state/player/Player.h"

Ref<ApparelCurrentlyEquippedCommand> ApparelCurrentlyEquippedCommand::CreateWithoutColorSwatch(
    BaseCommand* parent, const ApparelItem& item, std::shared_ptr<const Player> owner, bool inProfileView) {
  const auto command = TypedBaseCommand::Create(parent);
  command->item = item;
  command->player = std::move(owner);
  command->inProfileView = inProfileView;
  return command;
}

Ref<ApparelCurrentlyEquippedCommand> ApparelCurrentlyEquippedCommand::Create(BaseCommand* parent,
                                                                             const ApparelItem& item,
                                                                             const PlayerEquippedGear& gear,
                                                                             std::shared_ptr<const Player> owner) {
  // Looked up first, because the next line moves owner away and leaves it null.
  const WearableDef* wearable = ApparelPicture::FindWearable(item, *owner);
  const auto command = CreateWithoutColorSwatch(parent, item, std::move(owner), false);
  command->playerGear = gear;
  // No picker for a wearable without an asset or for a default one. If no wearable is found, the
  // picker is offered.
  command->showColorSelection = !wearable || !(wearable->hasNoAsset || wearable->isDefault);
  return command;
}

Routine ApparelCurrentlyEquippedCommand::RunInternal() {
  if (!item.gear) co_return;
  // A profile shows the statistics whatever the view state; elsewhere the Appearance view hides
  // them.
  const bool isViewOnly = !inProfileView && player->viewState == Player::ApparelViewState::Appearance;
  equippedPanel = Own(CreateApparelCurrentlyEquippedPanel());
  equippedPanel->Init(item, showColorSelection, *player, isViewOnly);
  const auto clicks = equippedPanel->CreateClickListener();
  for (;;) {
    const auto clicked = co_await clicks->NextOrBack();
    // The Android back key closes the whole card, even with the colour picker open. The picker's
    // own back button goes to HandleClick instead.
    if (clicked == equippedPanel->backButton->gameObject || clicked == ApplicationEventManager::AndroidBackKeyObject())
      break;
    co_await HandleClick(clicked);
  }
}

Routine ApparelCurrentlyEquippedCommand::HandleClick(Ref<GameObject> clicked) {
  const Ref<ApparelEquipmentStatsEntry> stats = equippedPanel->equipmentCard->itemStats;
  // The set bonus is an optional part, so it is tested before its buttons are compared.
  if (stats->setBonus && clicked == stats->setBonus->infoButton->gameObject) {
    stats->ShowInfo();
  } else if (stats->setBonus && clicked == stats->setBonus->closeInfoButton->gameObject) {
    stats->HideInfo();
  } else if (clicked == equippedPanel->colorizeButton->gameObject) {
    co_await equippedPanel->OpenColorPicker();
  } else if (clicked == equippedPanel->colorPalette->backButton->gameObject) {
    co_await equippedPanel->CloseColorPicker();
  } else if (const auto* swatch = clicked->Find<ApparelEquipmentVariationEntry>()) {
    ChangeColor(*swatch);
  } else {
    co_await UpgradeItem(clicked);
  }
}

void ApparelCurrentlyEquippedCommand::ChangeColor(const ApparelEquipmentVariationEntry& swatch) {
  equippedPanel->colorPalette->SetDescription(swatch.VariationDescription());
  // The description has already changed by now, but a locked colour or one already worn goes no
  // further and doesn't count as a change.
  if (!swatch.IsUnlocked() || GearLogic::IsAssetEquipped(swatch.variationCode, false)) return;
  // playerGear is the command's own copy and carries earlier picks along, so it must hold the new
  // colour before SetGear receives it.
  GearLogic::EquipGear(playerGear, item, swatch.variationCode);
  GearLogic::SetGear(playerGear);
  equippedPanel->Refresh();
  result = CommandResult::Changed;
}

Routine ApparelCurrentlyEquippedCommand::UpgradeItem(Ref<GameObject> clicked) {
  const auto outcome = co_await ApparelUpgrade::Try(Ref<BaseCommand>(this), clicked);
  if (outcome == ApparelUpgrade::Outcome::Upgraded) {
    // Not awaited, so the click loop goes on while the card runs through its upgrade steps.
    StartRoutine(equippedPanel->UpgradeCard());
    result = CommandResult::Changed;
  } else if (outcome == ApparelUpgrade::Outcome::TooFewCoins) {
    // The card is inactive while the coin purchase runs. Nothing is retried afterwards: the player
    // has to click upgrade again.
    equippedPanel->Activate(false);
    co_await Call(PurchaseFlowCommand::CreateForShortBalance(this, InAppSubPanel::Coins));
    equippedPanel->Activate(true);
  }
}

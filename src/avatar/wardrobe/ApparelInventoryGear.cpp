// What the wardrobe changes: what the player wears, the levels of their pieces, and what the server knows of both.
#include "avatar/menu/AvatarManager.h"
#include "avatar/wardrobe/ApparelInventoryCommand.h"
#include "avatar/wardrobe/ApparelInventoryPanel.h"
#include "avatar/wardrobe/ApparelUnlockCommand.h"
#include "avatar/wardrobe/ApparelUpgrade.h"
#include "avatar/wardrobe/entries/ApparelInventoryGearDetailEntry.h"
#include "avatar/wardrobe/entries/ApparelInventoryItemEnttry.h"
#include "net/api/equipment/SetPlayerEquippedGearRequest.h"
#include "net/transport/Send.h"
#include "services/EventLogic.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/equipment/EquipmentSavedPanel.h"
#include "shop/gear/GearLogic.h"
#include "state/player/PlayerRules.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/SetFteCheckpointCommand.h"
#include "tutorial/tours/FTEApparelCommand.h"

// Changes to the player's gear come first and saving follows separately. EquipItem() puts a piece
// on, keeps a copy of both sets in `unsaved` and redraws, and SendGear() drops that copy only if
// the player still wears what was sent. SetGear() records the baseline for HasGearChanged(), so it
// has to run before the first change. Upgrading and unlocking are routines that wait for their own
// commands and bring the panel up to date afterwards.
static void LogApparel(const std::string& name, const ApparelItem& item) {
  EventLogic::Data data{{"Apparel", item.gear->code}, {"Slot", item.gear->slot}, {"Sponsor", item.gear->sponsor}};
  EventLogic::Value value;
  // A piece without a level is logged without the "Level" entry, and `value` keeps its default.
  if (item.gearLevel) {
    data["Level"] = std::to_string(item.gearLevel->level);
    value = item.gearLevel->level;
  }
  EventLogic::LogApparelEvent(name, {}, {}, value, data);
}

// ---- Wearing
void ApparelInventoryCommand::SetGear() {
  firstGear = player->playerEquippedGear;
  firstAppearanceGear = player->playerAppearanceGear;
}

// Once a piece has been put on, the answer stays true even if the player returns to the old
// clothes. Before that, only one set is compared: the appearance set if it is unlocked, otherwise
// the equipped gear.
bool ApparelInventoryCommand::HasGearChanged() const {
  return hasEquipmentChanged ||
         (PlayerLogic::HasAppearanceGearUnlocked() ? player->playerAppearanceGear != firstAppearanceGear
                                                   : player->playerEquippedGear != firstGear);
}

void ApparelInventoryCommand::EquipItem(ApparelItem item) {
  AdvanceFte();
  GearLogic::EquipGear(GearLogic::GearForView(), item, selectedCodeVariation);
  LogApparel("ApparelEquipped", item);
  hasEquipmentChanged = true;
  // Copied after EquipGear(), so that the new piece is included.
  unsaved = {player->gender, player->playerEquippedGear, player->playerAppearanceGear};
  Refresh();
}

// A profile that is loaded meanwhile, as for a new pass, brings the clothes of before.
void ApparelInventoryCommand::KeepUnsavedGear(Player& updated) {
  // Asset ids are chosen by gender, so clothes noted for one gender are not put on a profile of
  // the other.
  if (!unsaved || unsaved->gender != updated.gender) return;
  updated.playerEquippedGear = unsaved->gear;
  updated.playerAppearanceGear = unsaved->appearanceGear;
}

void ApparelInventoryCommand::Refresh() {
  inventoryPanel->Refresh();
  ReloadAvatar();
}

// ---- Buying
Routine ApparelInventoryCommand::UpgradeItem(Ref<GameObject> clicked) {
  // Held across the wait, because the panel puts a new card into this field when another piece is
  // opened.
  const auto card = inventoryPanel->detailViewEntry;
  const auto outcome = co_await ApparelUpgrade::Try(Ref<BaseCommand>(this), clicked);
  if (outcome == ApparelUpgrade::Outcome::TooFewCoins) {
    PurchaseFlowCommand::CreateForBalances(this, InAppSubPanel::Coins)->RunAndDestroy();
  }
  // Too few coins ends here as well, after the purchase flow has started, so the tutorial step is
  // passed over in that case too.
  if (outcome != ApparelUpgrade::Outcome::Upgraded) {
    if (fteCommand) fteCommand->PassOver();
    co_return;
  }

  // Made from the code and asset id again instead of copied, since the tile's own item dates from
  // before the upgrade.
  const ApparelItem upgraded(card->tile->item.gear->code, card->tile->item.assetId);
  LogApparel("ApparelUpgraded", upgraded);
  // The grid has no tile for the piece if it shows the overview or another category. The tile's
  // routine is not awaited, so it runs alongside the card's.
  if (auto* entry = inventoryPanel->GetItemReference(upgraded.gear->code)) {
    entry->StartRoutine(UpgradeEntry(Ref<ApparelInventoryItemEnttry>(entry)));
  }
  if (card) co_await card->StartRoutine(card->UpgradeCard());
  if (fteCommand) {
    SetFteCheckpointCommand::Create(nullptr, FTELogic::Mandatory::Apparel, "celebrating your first apparel")
        ->RunAndDestroy();
  }
  AdvanceFte();
}

Routine ApparelInventoryCommand::UpgradeEntry(Ref<ApparelInventoryItemEnttry> entry) {
  // The tile keeps its old data until its animation has ended, and its progress is reset last.
  co_await entry->UpgradeCard();
  entry->UpgradeData();
  co_await entry->ResetProgress();
}

Routine ApparelInventoryCommand::UnlockApparel() {
  const auto unlock = co_await Call(ApparelUnlockCommand::Create(this));
  if (unlock->result != ApparelUnlockCommand::CommandResult::Unlocked) co_return;
  // From now on HasGearChanged() compares the appearance set, so the state right after the unlock
  // becomes its baseline. Otherwise the unlock itself could count as a change of clothes.
  firstAppearanceGear = player->playerAppearanceGear;
  inventoryPanel->ShowAppearanceLock();
  if (isVisible) co_await SwitchViewTab(View::Appearance);
}

// ---- Saving
static Ref<SetPlayerEquippedGearRequest> RequestFor(const Player& player) {
  const auto request = New<SetPlayerEquippedGearRequest>();
  request->playerEquippedGear = player.playerEquippedGear;
  // Without the unlock the request's appearance field keeps its default.
  if (PlayerLogic::HasAppearanceGearUnlocked()) request->playerAppearanceGear = player.playerAppearanceGear;
  return request;
}

void ApparelInventoryCommand::SendGearBehind() const {
  // The reply is not looked at here, so `unsaved` stays as it is, even after a success.
  SendBehind(nullptr, RequestFor(*player), {.showProgress = false, .showFailureMessage = false});
}

RoutineOf<bool> ApparelInventoryCommand::SendGear() {
  // These are copies, because the player object can change during the wait below.
  const PlayerEquippedGear sent = player->playerEquippedGear, sentLooks = player->playerAppearanceGear;
  const auto request = RequestFor(*player);
  if (!co_await Send(this, request)) co_return false;
  // The player may have changed clothes or gender while the reply was on its way.
  const bool isCurrent = sent == player->playerEquippedGear && sentLooks == player->playerAppearanceGear;
  // If the player put on another hat during the wait, the reply describes older clothes. It is
  // then ignored and `unsaved` stays for KeepUnsavedGear(), but the result is still true because
  // the request succeeded.
  if (isCurrent) {
    GearLogic::HandlePlayerGearChange(*request->response);
    unsaved.reset();
  }
  co_return true;
}

Routine ApparelInventoryCommand::SaveGear(bool quiet) {
  AvatarManager::HideMenuAvatar();
  ApparelPreview::RemoveOverlay();
  const bool isSaved = co_await SendGear();
  if (isOpen) co_return;  // The player has come back, and the view is theirs to choose.

  const bool needsReload = UseShadedAvatar() && *AvatarManager::instance;
  PlayerLogic::SetAppearanceView();
  const auto notice = isSaved && !quiet ? Own(CreateEquipmentSavedPanel()) : nullptr;
  if (notice) notice->Init(EquipmentSavedPanel::SaveType::Appearance);
  // The reading time starts after the reload, so the notice stays up for both. Without a notice it
  // is zero.
  const Seconds timeToRead(notice ? *notice->closeDialogDelay : 0);
  if (needsReload) co_await (*AvatarManager::instance)->YieldReloadAvatar(player);
  co_await timeToRead;
  if (notice) notice->Destroy();
}

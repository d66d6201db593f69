/*
 * Runs the wardrobe from opening to saving. OnRun() builds the panel and starts a loop that takes
 * clicks from the panel's queue one by one and passes them on to the tabs, the card, wearing or
 * buying. Putting on a piece changes the outfit, refreshes the panel and reloads the figure, whose
 * onDressed event then brings the card up to date. The flags isOpen, isVisible and isClosing are
 * tested again after waits, since the player may have left in the meantime. Hiding and leaving
 * both end in SaveGear(), which also returns the player to the Appearance view.
 */
#include "avatar/wardrobe/ApparelInventoryCommand.h"

#include "account/care/SaveAccountPromptCommand.h"
#include "avatar/menu/AvatarDisplayCommand.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/wardrobe/ApparelFigure.h"
#include "avatar/wardrobe/ApparelInventoryGrid.h"
#include "avatar/wardrobe/ApparelInventoryPanel.h"
#include "avatar/wardrobe/ApparelOutfit.h"
#include "avatar/wardrobe/ApparelPreview.h"
#include "avatar/wardrobe/ApparelUnlockCommand.h"
#include "avatar/wardrobe/ApparelUpgrade.h"
#include "avatar/wardrobe/entries/ApparelEquipmentVariationEntry.h"
#include "avatar/wardrobe/entries/ApparelInventoryGearDetailEntry.h"
#include "avatar/wardrobe/entries/ApparelInventoryItemEnttry.h"
#include "avatar/wardrobe/entries/ApparelInventoryStatsEntry.h"
#include "core/strings/StringTable.h"
#include "data/FilesAwaited.h"
#include "services/EventLogic.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/equipment/EquipmentSavedPanel.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/GearProgressCommand.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/SetFteCheckpointCommand.h"
#include "tutorial/tours/FTEApparelCommand.h"
#include "ui/OwnPanel.h"

static void LogApparel(const std::string& name, const ApparelItem& item) {
  EventLogic::Data data{{"Apparel", item.gear->code}, {"Slot", item.gear->slot}, {"Sponsor", item.gear->sponsor}};
  EventLogic::Value value;
  // Gear without a level is logged with an empty value and no "Level" entry.
  if (item.gearLevel) {
    data["Level"] = std::to_string(item.gearLevel->level);
    value = item.gearLevel->level;
  }
  EventLogic::LogApparelEvent(name, {}, {}, value, data);
}

Ref<ApparelInventoryCommand> ApparelInventoryCommand::Create(BaseCommand* parent, StartUpView startUpView) {
  const auto command = TypedBaseCommand::Create(parent);
  command->startUpView = startUpView;
  // Both helpers exist as soon as Create() returns, but they have no player until OnRun() calls
  // their Begin().
  command->outfit = command->gameObject->Add<ApparelOutfit>();
  command->figure = command->gameObject->Add<ApparelFigure>();
  return command;
}

void ApparelInventoryCommand::OnRun() {
  SaveAccountPromptCommand::OnSaveAccountDisplay->Add(this, &ApparelInventoryCommand::OnSavePrompt);
  player = PlayerLogic::CurrentPlayer();
  outfit->Begin(player);
  inventoryPanel = OwnPanel(this, CreateApparelInventoryPanel());
  inventoryPanel->Init(player);
  figure->Begin(inventoryPanel, player);
  figure->onDressed.Add(this, &ApparelInventoryCommand::RefreshCurrentItemDisplay);
  // With another start view the panel stays unopened until ShowPanel() is called; the click loop
  // runs in either case and drops clicks until the panel is visible.
  if (startUpView == StartUpView::Apparel) StartRoutine(ShowPanel());
  StartRoutine(ClickLoop());
}

void ApparelInventoryCommand::OnExit() { figure->RestoreAvatar(); }

void ApparelInventoryCommand::Destroyed() {
  PlayerLogic::SetAppearanceView();
  figure->UnsubscribeFromAvatarUpdates();
  // OnExit() may have done this already, in which case the figure's own flag turns this call into
  // a no-op.
  figure->RestoreAvatar();
}

void ApparelInventoryCommand::OnSavePrompt(bool isShown) { inventoryPanel->Hide(isShown); }

void ApparelInventoryCommand::AdvanceFte() {
  if (fteCommand) fteCommand->AdvanceFte();
}

// ---- Showing and hiding
Routine ApparelInventoryCommand::ShowPanel() {
  if (isClosing) co_return;
  isOpen = true;
  // The tutorial is created at most once per command, so reopening the wardrobe doesn't start a
  // second one.
  if (FTELogic::ShowApparelFte() && !fteCommand) {
    fteCommand = FTEApparelCommand::Create(this, inventoryPanel);
    fteCommand->Run();
  }
  const auto progress = co_await Call(GearProgressCommand::Create(this));
  if (progress->result != GearProgressCommand::CommandResult::Success) onLoadFailed();
  // The editor may have begun to close while the progress was loading, so the flag that was tested
  // at the top is tested again.
  if (isClosing || progress->result != GearProgressCommand::CommandResult::Success) co_return;
  SetPanelView();
  co_await inventoryPanel->FadeIn();
  // HidePanel() during the fade clears isOpen. Without this test, the hidden panel would become
  // clickable and the figure would be loaded for it.
  if (isClosing || !isOpen) co_return;
  isVisible = true;
  inventoryPanel->LockPanel(false);
  if (AvatarDisplayCommand* display = *AvatarDisplayCommand::instance) {
    display->SetDisplayScreen(AvatarDisplayCommand::DisplayScreen::Apparel, true);
  }
  figure->ReloadAvatar();
}

Routine ApparelInventoryCommand::HidePanel() {
  figure->UnsubscribeFromAvatarUpdates();
  // Cleared before the save starts, because SaveGear() takes a set isOpen after saving as a sign
  // that the wardrobe was reopened, and then leaves the view alone.
  isOpen = isVisible = false;
  tweenAvatarBadge(false);
  HideGearDetails();
  if (AvatarDisplayCommand* display = *AvatarDisplayCommand::instance) display->FadeOut();
  // The save runs beside the fade-out and isn't awaited; true suppresses the notice.
  StartRoutine(SaveGear(true));
  co_await inventoryPanel->FadeOut();
}

void ApparelInventoryCommand::StopTakingClicks() {
  // Handles a pending click on the equip button, so that this piece is saved, too.
  while (isVisible && !inventoryPanel->clicks->IsEmpty()) {
    const auto clicked = inventoryPanel->clicks->Pop();
    const auto& card = inventoryPanel->detailViewEntry;
    if (clicked && card && clicked == card->equipButton->gameObject) EquipItem(*card);
  }
  figure->UnsubscribeFromAvatarUpdates();
  // Nothing here resets this flag, so a later ShowPanel() returns at once.
  isClosing = true;
  isOpen = isVisible = false;
  inventoryPanel->LockPanel(true);
}

Routine ApparelInventoryCommand::PromptForSaveAndExitCommand() {
  if (fteCommand) fteCommand->EndFte();  // otherwise it would point at the back button during the save
  StartRoutine(inventoryPanel->FadeOut());
  if (AvatarDisplayCommand* display = *AvatarDisplayCommand::instance) display->FadeOutImmediate();
  const FilesAwaited awaited;
  // If nothing was put on, the argument is true and no notice appears. Exit() waits for the save
  // and for the time that the notice is shown.
  co_await SaveGear(!outfit->HasPutOnAnything());
  Exit();
}

// ---- Clicks
Routine ApparelInventoryCommand::ClickLoop() {
  const auto clicks = inventoryPanel->clicks;
  for (;;) {
    co_await clicks;
    const auto clicked = clicks->Pop();
    // The next click is taken once this one is fully handled, so a click during an upgrade or a
    // tab's fade waits in the queue. Clicks that are popped while the panel isn't visible are
    // dropped.
    if (clicked && isVisible) co_await HandleClick(clicked);
  }
}

Routine ApparelInventoryCommand::HandleClick(Ref<GameObject> clicked) {
  const auto card = inventoryPanel->detailViewEntry;
  if (clicked == inventoryPanel->unlockApparelButton->gameObject) {
    co_await UnlockApparel();
    // Drops what was clicked while the unlock was under way, so that it doesn't act on the changed
    // panel afterwards.
    inventoryPanel->clicks->PopAll();
  } else if (card && clicked == card->equipButton->gameObject) {
    EquipItem(*card);
  } else if (clicked->Find<ApparelSelector>()) {
    co_await UpgradeItem(clicked);
  } else if (const auto* swatch = clicked->Find<ApparelEquipmentVariationEntry>()) {
    // A click on a locked swatch has no effect.
    if (swatch->IsUnlocked()) card->SetColorVariation(swatch->variationCode);
  } else if (const auto* tile = clicked->Find<ApparelInventoryItemEnttry>()) {
    HandleItem(tile->item);
  } else if (const auto* row = clicked->Find<ApparelInventoryStatsEntry>()) {
    // The row's gear names its slot as in the table: "Glove" finds the Gloves entry and opens that
    // tab. An unlisted slot changes nothing.
    const auto category = std::ranges::find(apparelCategories, row->item.gear->slot, &ApparelCategory::name);
    if (category != apparelCategories.end()) SwitchToType(*category);
  } else if (clicked->Find<Toggle>()) {
    co_await HandleTab(clicked);
  }
}

Routine ApparelInventoryCommand::HandleTab(Ref<GameObject> tab) {
  if (tab == inventoryPanel->statsViewToggle->gameObject) {
    co_await SwitchViewTab(View::Stats);
  } else if (tab == inventoryPanel->appearanceViewToggle->gameObject) {
    co_await SwitchViewTab(View::Appearance);
  } else if (const ApparelCategory* category = inventoryPanel->CategoryOfTab(tab)) {
    SwitchToType(*category);
  } else {
    // A toggle that stands for neither a view nor a category is taken as the overview's tab.
    SwitchToOverview();
  }
}

// ---- The two views
void ApparelInventoryCommand::SetPanelView() {
  // Comes before the header, which is chosen from player->viewState.
  PlayerLogic::SetAppearanceView();
  SetHeaderFor(player->viewState);
  inventoryPanel->Open();
  // Keeps the panel locked during the fade-in; ShowPanel() unlocks it afterwards.
  inventoryPanel->LockPanel(true);
  inventoryPanel->SwitchToOverview();
  inventoryPanel->SwitchToNewView();
  inventoryPanel->Refresh();
}

Routine ApparelInventoryCommand::SwitchViewTab(View view) {
  if (view == player->viewState) co_return;
  // The header gets the new view as an argument, because player->viewState changes only after the
  // fade-out.
  SetHeaderFor(view);
  tweenAvatarBadge(false);
  co_await inventoryPanel->FadeOutRightPanel();
  // If the wardrobe was hidden during the fade, the view stays as it was, but the right side is
  // still faded in again, so it isn't left invisible for the next opening.
  if (isVisible) SetView(view);
  co_await inventoryPanel->FadeInRightPanel();
}

void ApparelInventoryCommand::SetView(View view) {
  player->viewState = view;
  inventoryPanel->SwitchToNewView();
  Refresh();
}

void ApparelInventoryCommand::SetHeaderFor(View view) {
  updateHeaderText(StringTable::GetString("Header.MyApparel"),
                   StringTable::GetString(view == View::Stats ? "Generic.Abilities" : "Generic.Appearance"));
}

// ---- The tabs
void ApparelInventoryCommand::SwitchToOverview() {
  // The card goes away first, which also moves the figure back to its place.
  HideGearDetails();
  inventoryPanel->SwitchToOverview();
  figure->ShadeAvatar();
  tweenAvatarBadge(true);
  inventoryPanel->preview->TransitionCamera(figure->CameraForView());
}

void ApparelInventoryCommand::SwitchToType(const ApparelCategory& category) {
  // The category must be switched first: the camera, the card and the shading below all ask the
  // grid which category is shown.
  inventoryPanel->SwitchToCategory(category);
  inventoryPanel->ResetBlip(category);
  inventoryPanel->preview->UpdateCamera(figure->CameraForView());
  RefreshCurrentItemDisplay();
  figure->ShadeAvatar();
  AdvanceFte();
}

// ---- The card
void ApparelInventoryCommand::SelectFTEEntry(const ApparelInventoryItemEnttry& entry) { HandleItem(entry.item); }

void ApparelInventoryCommand::HandleItem(const ApparelItem& item) {
  // A second click on the piece already on the card neither restarts its animation nor advances
  // the tutorial.
  if (viewingDetails && inventoryPanel->detailViewEntry->tile->item.gear->code == item.gear->code) return;
  AdvanceFte();
  ShowGearDetails(item);
}

// Puts the piece worn in the shown category on the card. If the slot is empty, or the overview is
// shown, the card is hidden instead; the overview also brings back the badge. Runs on a change of
// category and each time the figure has been dressed.
void ApparelInventoryCommand::RefreshCurrentItemDisplay() {
  const ApparelCategory* category = inventoryPanel->grid->ShownCategory();
  if (!category) tweenAvatarBadge(true);
  const bool isWorn =
      category && GearLogic::GearDefFor(GearLogic::GearCodeForSlot(GearLogic::GearForView(), category->name));
  if (isWorn) {
    ShowGearDetails(GearLogic::EquippedItemForSlot(category->name, true));
  } else {
    HideGearDetails();
  }
}

void ApparelInventoryCommand::ShowGearDetails(const ApparelItem& item) {
  GearLogic::RecordNewItemReceived(item.gear->code);
  if (auto* tile = inventoryPanel->grid->GetItemReference(item.gear->code)) tile->SetNoLongerNew();
  // The old value tells a change of card from a first opening. From piece A to piece B, the figure
  // is already shifted and the badge hidden, so just the card changes.
  const bool isOneShown = std::exchange(viewingDetails, true);
  StartCardRoutine(ChangeCard(item, isOneShown));
  if (isOneShown) return;
  ApparelPreview::ShiftAvatarIn();
  tweenAvatarBadge(false);
}

// The item is taken by value, because this routine goes on after its caller has returned and a
// reference could dangle by then.
Routine ApparelInventoryCommand::ChangeCard(ApparelItem item, bool isOneShown) {
  if (isOneShown) co_await inventoryPanel->FadeItemDetailsOut();
  inventoryPanel->CreateApparelItemsDetailsEntry(item);
  co_await inventoryPanel->FadeItemDetailsIn();
}

void ApparelInventoryCommand::HideGearDetails() {
  // Without a card there is nothing to undo, so repeated calls don't shift the figure out twice.
  if (!std::exchange(viewingDetails, false)) return;
  StartCardRoutine(inventoryPanel->FadeItemDetailsOut());
  ApparelPreview::ShiftAvatarOut();
}

// A new animation of the card replaces the current one.
void ApparelInventoryCommand::StartCardRoutine(Routine routine) {
  // Two of these at once would fade the same card in opposite directions, for instance when a
  // second tile is clicked while the first piece is still fading in.
  if (cardRoutine) cardRoutine->Stop();
  cardRoutine = StartRoutine(std::move(routine));
}

// ---- Wearing
void ApparelInventoryCommand::EquipItem(const ApparelInventoryGearDetailEntry& card) {
  // A copy, so that the log entry below doesn't depend on the card still being there.
  const ApparelItem item = card.tile->item;
  AdvanceFte();
  outfit->EquipItem(item, card.MarkedVariation());
  LogApparel("ApparelEquipped", item);
  Refresh();
}

void ApparelInventoryCommand::Refresh() {
  inventoryPanel->Refresh();
  // The reload ends in onDressed, which leads to RefreshCurrentItemDisplay(), so the card follows
  // without a call here.
  figure->ReloadAvatar();
}

// ---- Buying
Routine ApparelInventoryCommand::UpgradeItem(Ref<GameObject> clicked) {
  if (!ApparelUpgrade::IsOffered(clicked)) co_return;
  // Copied before the request, since the card may show another piece by the time the answer
  // arrives.
  const ApparelItem before = inventoryPanel->detailViewEntry->tile->item;
  if (fteCommand) fteCommand->HoldPresses();
  const auto outcome = co_await ApparelUpgrade::Try(Ref<BaseCommand>(this), clicked);
  if (outcome == ApparelUpgrade::Outcome::TooFewCoins) {
    PurchaseFlowCommand::CreateForShortBalance(this, InAppSubPanel::Coins)->RunAndDestroy();
  }
  // TooFewCoins also ends here, after the shop has been opened. The tutorial skips to its end, as
  // the upgrade it waited for didn't happen.
  if (outcome != ApparelUpgrade::Outcome::Upgraded) {
    if (fteCommand) fteCommand->SkipToEnd();
    co_return;
  }

  // Built anew after the request, because the copy from before it may still hold the old level.
  const ApparelItem upgraded(before.gear->code, before.assetId);
  LogApparel("ApparelUpgraded", upgraded);
  if (auto* entry = inventoryPanel->grid->GetItemReference(upgraded.gear->code)) {
    // Runs on the tile and isn't awaited, so the tile and the card below animate side by side.
    entry->StartRoutine(UpgradeEntry(Ref<ApparelInventoryItemEnttry>(entry)));
  }
  // The card may have been replaced during the request.
  const auto card = inventoryPanel->detailViewEntry;
  if (card && card->tile->item.gear->code == upgraded.gear->code) co_await card->StartRoutine(card->UpgradeCard());
  if (fteCommand) {
    SetFteCheckpointCommand::Create(nullptr, FTELogic::Mandatory::Apparel)->RunAndDestroy();
  }
  AdvanceFte();
}

// Static, as it works on the tile alone and needs nothing from the command.
Routine ApparelInventoryCommand::UpgradeEntry(Ref<ApparelInventoryItemEnttry> entry) {
  co_await entry->UpgradeCard();
  entry->UpgradeData();
  co_await entry->ResetProgress();
}

Routine ApparelInventoryCommand::UnlockApparel() {
  const auto unlock = co_await Call(ApparelUnlockCommand::Create(this));
  if (unlock->result != ApparelUnlockCommand::CommandResult::Unlocked) co_return;
  // The appearance set is filled in before the switch below, whose refresh reloads the figure. If
  // Appearance is already the current view, that switch returns at once.
  outfit->SetAppearanceGear();
  inventoryPanel->ShowAppearanceLock();
  if (isVisible) co_await SwitchViewTab(View::Appearance);
}

// ---- Saving
Routine ApparelInventoryCommand::SaveGear(bool quiet) {
  AvatarManager::HideMenuAvatar();
  ApparelPreview::RemoveOverlay();
  const bool isSaved = co_await outfit->Save(Ref<BaseCommand>(this));
  if (isOpen) co_return;  // the player has reopened the wardrobe and chooses the view

  // Must be worked out before the view is reset, because UseShadedAvatar() depends on the view. A
  // figure dressed in the Stats gear has to be reloaded to show the Appearance set.
  const bool needsReload = figure->UseShadedAvatar() && *AvatarManager::instance;
  PlayerLogic::SetAppearanceView();
  // A failed save gives no notice, whatever the value of quiet.
  const auto notice = isSaved && !quiet ? Own(CreateEquipmentSavedPanel()) : nullptr;
  if (notice) notice->Init(EquipmentSavedPanel::SaveType::Appearance);
  const Seconds timeToRead(notice ? *notice->closeDialogDelay : 0);
  if (needsReload) co_await (*AvatarManager::instance)->YieldReloadAvatar(player);
  // Counted from the end of the reload: with a delay of 2 seconds and a reload of 1, the notice
  // stays for about 3. Without a notice the wait is zero.
  co_await timeToRead;
  if (notice) notice->Destroy();
}

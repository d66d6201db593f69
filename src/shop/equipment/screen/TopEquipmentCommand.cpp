/*
 * Runs the equipment screen from loading the inventory to saving the bag on the way out.
 * RunInternal starts the menu, the list and the inspector, then waits for isLeaving while
 * FollowRentals runs beside it. Selecting a slot updates the menu first, then the list, then the
 * inspector. Loads replace playerInventory as a whole, savedIds holds the bag as the server knows
 * it, and hasUnsavedChanges marks equipping that still has to be sent. The flags isBuying and
 * isLeaving keep purchases, background reloads and leaving apart.
 */
#include "shop/equipment/screen/TopEquipmentCommand.h"

#include "core/commands/InputLock.h"
#include "core/strings/StringTable.h"
#include "core/text/DateTimeHelper.h"
#include "engine/object/WorldEnd.h"
#include "menu/header/HeaderEntry.h"
#include "menu/header/HeaderLogic.h"
#include "net/api/inventory/GetPlayerInventoryRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "shop/catalogue/GetItemRequestCommand.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/equipment/EquipmentItem.h"
#include "shop/equipment/EquipmentLogic.h"
#include "shop/equipment/ItemLogic.h"
#include "shop/equipment/screen/SaveBagCommand.h"
#include "shop/equipment/screen/TopEquipmentParts.h"
#include "shop/promotions/DeepLinkPromoAsset.h"
#include "shop/store/TopShopData.h"
#include "shop/store/card/TopShopDetailCardCommand.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/tours/TopEquipmentFTECommand.h"

namespace {
// Reads the player's record, not playerInventory, so it must run before the player equips anything
// else if the result is to match the server.
std::vector<std::string> IdsInPlayersBag() {
  std::vector<std::string> ids;
  const auto add = [&](const EquipmentItem& item) {
    if (item.isEquipped) ids.push_back(item.id);
  };
  std::ranges::for_each(PlayerLogic::CurrentPlayer()->clubItems, add);
  std::ranges::for_each(PlayerLogic::CurrentPlayer()->ballSetItems, add);
  return ids;
}

// Gives an empty string for null and for items that aren't clubs, which matches none of the wedge
// types.
std::string TypeOf(const Item* item) {
  const auto* club = dynamic_cast<const Item::Club*>(item);
  return club ? club->clubType : "";
}

// Keeps only lob wedges for a slot that holds one, and only the other lofts for any other slot. The pressed loft always
// stays.
void KeepLoftsForSlot(ItemWrapper& wedge, const Item* inSlot, const Item& pressed) {
  const bool wantsLob = ItemLogic::IsLobWedge(inSlot);
  std::erase_if(wedge.itemGroupItems, [&](const ItemGroupItem& option) {
    const std::string type = TypeOf(option.item.get());
    const bool isForSlot = wantsLob ? type == "LW" : type == "SW" || type == "AW";
    // With an LW in the slot and a pressed SW, a group of SW, AW and LW loses only the AW. The
    // pressed one has to stay because CreateDetailCard chooses it on the card afterwards.
    return !isForSlot && type != TypeOf(&pressed);
  });
}
}  // namespace

// The fields are set before the command runs, since CreateHandle and OpenStartSlot read them only
// once.
Ref<TopEquipmentCommand> TopEquipmentCommand::CreateWithoutZazUrazLink(BaseCommand* parent,
                                                                       EquipmentOption::OptionType startOption) {
  const auto command = Create(parent);
  command->showZazUrazLink = false;
  command->startOption = startOption;
  return command;
}

Routine TopEquipmentCommand::RunInternal() {
  // The header comes first, so that the back button works during the load. That is why isLeaving
  // is tested right after it; CloseDown is skipped then, as the panels it fades don't exist yet.
  CreateHandle();
  if (!co_await LoadEquipment() || isLeaving) co_return;
  co_await ShowTutorial();

  menuCommand = TopEquipmentMenuCommand::Create(this);
  inventoryCommand = TopEquipmentInventoryCommand::Create(this);
  inspectorCommand = TopEquipmentInspectorCommand::Create(this);
  menuCommand->Run();
  inventoryCommand->Run();
  inspectorCommand->Run();
  OpenStartSlot();

  const auto following = StartRoutine(FollowRentals());
  co_await Until([this] { return isLeaving; });
  // Stopped before the final save, so that a background reload can't replace playerInventory while
  // CloseDown uses it.
  following->Stop();
  co_await CloseDown();
}

void TopEquipmentCommand::CreateHandle() {
  navHandle = HeaderCommand::TemplateHardCurrencyOnly();
  navHandle->Init("EquipmentPanel.title", HeaderMode::Sub, ColorLogic::JexGreen);
  navHandle->onBackButton.Add(this, &TopEquipmentCommand::OnBackButton);
  if (showZazUrazLink) navHandle->CreateButton(HeaderLogic::kButtonZazUraz, this, [this] { OnZazUraz(); });
  HeaderEntry::Show(this, navHandle);
}

// Saves the changes if the screen is closed from outside, for example when the host removes a guest.
void TopEquipmentCommand::Destroyed() {
  if (!hasUnsavedChanges || IsWorldEnding() || !PlayerLogic::CurrentPlayer()) return;
  // Has no parent, because the save must outlive this command. A normal exit that saved has
  // cleared hasUnsavedChanges, so the bag isn't sent twice.
  const auto saving = SaveBagCommand::Create(nullptr, playerInventory, savedIds);
  saving->isQuiet = true;
  saving->RunAndDestroy();
}

Routine TopEquipmentCommand::ShowTutorial() {
  using enum TopEquipmentFTECommand::RequestedMode;
  Player& player = *PlayerLogic::CurrentPlayer();
  std::optional<TopEquipmentFTECommand::RequestedMode> mode;
  // At most one tutorial is shown. If an earlier branch is taken, the flags of the later ones stay
  // set for another visit; the branch that uses a flag clears it, so that the same change isn't
  // explained again.
  if (FTELogic::ShowEquipment()) {
    mode = PlayerLogic::IsSimpleEquipment() ? FTENormal : FTEAdvanced;
  } else if (player.hasChangedToNormalEquipment || isClientOverrideToSimpleMode) {
    player.hasChangedToNormalEquipment = isClientOverrideToSimpleMode = false;
    mode = ChangeToNormal;
  } else if (std::exchange(player.hasChangedToAdvancedEquipment, false)) {
    mode = ChangeToAdvanced;
  }
  if (mode) co_await Call(TopEquipmentFTECommand::Create(this, *mode));
}

void TopEquipmentCommand::OpenStartSlot() {
  const EquipmentSlot slot = EquipmentLogic::OptionTypeToSlotKey(startOption);
  // A start option without a slot opens the drivers.
  ChangeCategory(slot == EquipmentSlot::None ? EquipmentSlot::Driver : slot, EquipmentLogic::AdditionalSlotKey(slot));
}

// ---- Selection

// In a custom bag, an optional slot lists the family of its current club.
void TopEquipmentCommand::ChangeCategory(EquipmentSlot slot, EquipmentSlot extraKey) {
  // Must come first: the list and the inspector ask the menu for its active slot.
  menuCommand->ChangeCategory(slot);
  EquipmentSlot key = slot;
  if (TopEquipmentInventory::IsOptionalSlot(slot) && !PlayerLogic::IsSimpleEquipment()) {
    // An optional slot that holds a hybrid first gives Hybrid and then Wood, so the woods are
    // listed. An empty slot keeps its own key. The extra key is derived again, because the
    // caller's belonged to the slot and not to the family.
    if (const auto club = playerInventory->Equipped(slot)) key = EquipmentLogic::OptionalSlotKey(*club);
    if (key == EquipmentSlot::Hybrid) key = EquipmentSlot::Wood;
    extraKey = EquipmentLogic::AdditionalSlotKey(key);
  }
  ChangeInventoryAndInspector(key, extraKey);
}

void TopEquipmentCommand::ChangeInventoryAndInspector(EquipmentSlot key, EquipmentSlot extraKey) {
  TopEquipmentInventoryPanel& list = *inventoryCommand->panel;
  list.ChangeCategory(*playerInventory, menuCommand->ActiveSlot(), key, extraKey);
  // InitialItem may give no entry, and the inspector is hidden then.
  ChangeSelectedItem(list.InitialItem());
  if (!PlayerLogic::IsSimpleEquipment()) list.ChangeSubHeader(key);
}

void TopEquipmentCommand::ChangeSelectedItem(TopEquipmentItemEntry* entry) {
  inspectorCommand->panel->Hide(!entry);
  if (!entry) return;
  inspectorCommand->panel->ChangeItem(*entry, playerInventory->Equipped(menuCommand->ActiveSlot()).get());
  inventoryCommand->panel->ChangeItem(entry);
}

void TopEquipmentCommand::EquipItem(TopEquipmentItemEntry& entry) {
  const auto item = entry.currentItem;
  // The record and playerInventory change before the panels, which read from them. Nothing is sent
  // here: the flag leaves that to the next save, which may be after a purchase, before a
  // background reload or on leaving.
  PlayerLogic::EquipItem(*item);
  playerInventory->EquipmentChange(item, menuCommand->ActiveSlot());
  hasUnsavedChanges = true;
  menuCommand->panel->SetEquippedItemsOnButtons(*playerInventory);
  inventoryCommand->panel->EquipItem(*item);
  inspectorCommand->panel->ChangeItem(entry, item.get());
}

// ---- Buying

Routine TopEquipmentCommand::PurchaseItem(std::shared_ptr<Item> item) {
  if (isLeaving) co_return;
  // Blocks the back button, the store link and the reload by FollowRentals until the purchase is
  // over.
  isBuying = true;
  const InputLock screen({menuCommand, inventoryCommand, inspectorCommand});
  // There is no card if the lofts of a wedge couldn't be fetched; the screen then simply goes on.
  if (const auto card = co_await CreateDetailCard(item)) {
    card->shopData->showRecommendation = card->shopData->allowToGoToEquipment = false;
    if ((co_await Call(card))->result != TopShopDetailCardCommand::Result::Back) {
      // Saved before the reload, because that replaces playerInventory and would discard what the
      // player has equipped. If the reload fails, the screen closes.
      co_await SaveEquipment();
      isLeaving = !co_await ReloadEquipment();
    }
  }
  isBuying = false;
}

RoutineOf<Ref<TopShopDetailCardCommand>> TopEquipmentCommand::CreateDetailCard(std::shared_ptr<Item> item) {
  constexpr bool canEditEquipment = true, allowItemPaging = false;
  // Other items need no request. A wedge is fetched with its parent group, so that the card can
  // offer its lofts.
  if (!ItemLogic::IsWedge(*item)) {
    co_return TopShopDetailCardCommand::Create(this, item, canEditEquipment, allowItemPaging);
  }
  const auto group = co_await Call(GetItemRequestCommand::Create(this, item->id, {.returnParent = true}));
  if (group->result != GetItemRequestCommand::CommandResult::Success) co_return nullptr;
  KeepLoftsForSlot(*group->wrapper, playerInventory->Equipped(menuCommand->ActiveSlot()).get(), *item);
  const auto card =
      TopShopDetailCardCommand::CreateFromGivenWrapper(this, group->wrapper, canEditEquipment, allowItemPaging);
  card->shopData->Choose(*item);
  co_return card;
}

// ---- Server requests

RoutineOf<bool> TopEquipmentCommand::ReloadEquipment() {
  const bool isLoaded = co_await LoadEquipment();
  // Also runs after a failed load, and then shows the previous inventory again.
  ShowEquipment();
  co_return isLoaded;
}
void TopEquipmentCommand::ShowEquipment() {
  menuCommand->panel->SetEquippedItemsOnButtons(*playerInventory);
  ChangeCategory(menuCommand->ActiveSlot());
}

static Ref<GetPlayerInventoryRequest> InventoryRequest() {
  const auto request = New<GetPlayerInventoryRequest>(PlayerLogic::CurrentPlayer()->csUserId);
  request->includeRentals = request->topShop = request->returnRecommended = true;
  return request;
}
// An answer without slots counts as a failure, even if the request itself succeeded.
static bool HasSlots(const GetPlayerInventoryRequest& request) {
  return request.response && !request.response->inventorySlots.empty();
}
// Reloads the equipment in the background when a rental expires.
Routine TopEquipmentCommand::FollowRentals() {
  for (;;) {
    const DateTime end = playerInventory->NextRentalEnd();
    // Without a rental to wait for, the end is the latest possible date and is kept as it is, so
    // that the wait below ends only with a new inventory.
    const DateTime next = end < DateTime::Latest() ? DateTimeHelper::WhenToAsk(end) : end;
    // Holding the old inventory keeps its address in use, so a new one can't be mistaken for it in
    // the comparison.
    const auto inventory = playerInventory;
    co_await Until([=, this] { return playerInventory != inventory || (next <= DateTime::UtcNow() && !isBuying); });
    if (playerInventory != inventory) continue;  // a purchase has already reloaded the equipment
    // The reload would overwrite unsaved equipment, so that is saved first. If it isn't saved, or
    // the player equips something meanwhile, a new round begins with a newly computed time.
    if (hasUnsavedChanges && !co_await SaveInSilence()) continue;
    const auto request = InventoryRequest();
    const bool isLoaded = co_await Send(this, request, inSilence) && HasSlots(*request);
    // Tested again because the player may have equipped or bought something during the request.
    // The answer is then out of date and is dropped.
    if (!isLoaded || hasUnsavedChanges || isBuying) continue;
    TakeOver(*request->response);
    ShowEquipment();
  }
}

// On failure, playerInventory and savedIds stay as they were.
RoutineOf<bool> TopEquipmentCommand::LoadEquipment() {
  using StringTable::GetString;
  const auto request = InventoryRequest();
  if (!co_await Send(this, request, GetString("webrequest.getinventory"))) co_return false;
  if (!HasSlots(*request)) {
    co_await Call(ErrorDialogCommand::Create(this, GetString("error"), GetString("error.inventory")));
    co_return false;
  }
  TakeOver(*request->response);
  co_return true;
}
void TopEquipmentCommand::TakeOver(const EquipmentInventory& inventory) {
  // A new object and not an update of the old one: FollowRentals recognizes a reload by the
  // changed pointer.
  playerInventory = std::make_shared<TopEquipmentInventory>(inventory);
  savedIds = IdsInPlayersBag();
  // Set if the server has a custom bag while the player is in simple mode. ShowTutorial then
  // explains the change and clears the flag.
  isClientOverrideToSimpleMode = inventory.customEquipment && PlayerLogic::IsSimpleEquipment();
}

RoutineOf<bool> TopEquipmentCommand::SaveInSilence() {
  // Cleared before the request, so that EquipItem can set it again while the save is under way. In
  // that case the result is false even if the save succeeded, because the newer change is still
  // unsent.
  hasUnsavedChanges = false;
  const auto saving = SaveBagCommand::Create(this, playerInventory, savedIds);
  saving->isQuiet = true;
  co_await Call(saving);
  savedIds = saving->savedIds;
  hasUnsavedChanges = hasUnsavedChanges || !saving->wasSaved;
  co_return !hasUnsavedChanges;
}
Routine TopEquipmentCommand::SaveEquipment() {
  savedIds = (co_await Call(SaveBagCommand::Create(this, playerInventory, savedIds)))->savedIds;
  // Cleared after a failed save too: SaveBagCommand has then set the player's record back to the
  // last saved ids, and Destroyed has nothing to send.
  hasUnsavedChanges = false;
}

// ---- Leaving

void TopEquipmentCommand::OnBackButton() {
  if (!isBuying) isLeaving = true;
}

void TopEquipmentCommand::OnZazUraz() {
  // The order matters: during a purchase isLeaving must stay untouched. The exchange also ignores
  // a second press, or one after the back button, so that the first way out decides the result.
  if (isBuying || std::exchange(isLeaving, true)) return;
  result = Result::ZazUraz;
  *ZazUrazLogic::deepLinkedPromoAsset =
      std::make_shared<DeepLinkPromoAsset>(PromoType::ZazUraz_Category, ItemCategory::Drivers);
}

// The store opens at once, without waiting for the panels to fade.
Routine TopEquipmentCommand::CloseDown() {
  const InputLock screen({menuCommand, inventoryCommand, inspectorCommand});
  // Going back saves in any case, the way to the store only if the inventory has changed. The save
  // is awaited before the panels fade.
  if (result == Result::Back || playerInventory->HasChanged()) co_await SaveEquipment();
  if (result == Result::ZazUraz) co_return;
  co_await menuCommand->panel->FadeOut();
  co_await inventoryCommand->panel->FadeOut();
  co_await inspectorCommand->panel->FadeOut();
}

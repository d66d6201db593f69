/*
 * Works through the session's queues of level and tier notices, one panel at a time, until both
 * are empty. For each notice, ShowLevelAndTierUp takes a copy, opens the panel and, once it has
 * closed, removes the notice and reports it as read. Meanwhile ListenForClick turns clicks on
 * cards into purchases by way of Acquire, Purchase and Equip, and can open the store. The members
 * currentMessage and tierMessage carry the notice between these steps, and one of them is set at a
 * time. The hold in behindTheNotices is released while another screen is open.
 */
#include "progression/levels/LevelAndTierUpCommand.h"

#include "clubs/CountryClubDeepLinks.h"
#include "core/commands/HoldWhile.h"
#include "core/events/ApplicationEventManager.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "data/MultiLoader.h"
#include "engine/files/Settings.h"
#include "menu/title/BackDropCommand.h"
#include "net/api/catalogue/GetItemRequest.h"
#include "net/api/social/MarkMessageAsReadRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "progression/levels/LevelUpPanel.h"
#include "services/EventLogic.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ItemWrapper.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/catalogue/purchase/ShortBalance.h"
#include "shop/equipment/EquipmentDef.h"
#include "shop/equipment/inventory/AutoEquipCommand.h"
#include "shop/equipment/inventory/LoadInventoryCommand.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "shop/promotions/spender/TieredSpenderBlockNotificationSectionCommand.h"
#include "shop/store/browse/TopShopCommand.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/SetFteCheckpointCommand.h"
#include "tutorial/tours/FTELevelUpRentalCommand.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

Ref<LevelAndTierUpCommand> LevelAndTierUpCommand::CreateInGame(BaseCommand* parent) {
  const auto command = Create(parent);
  // Decides how EnterZazUraz ends: in a game the player comes back to the notice, elsewhere a link
  // is raised.
  command->isInGame = true;
  return command;
}

Routine LevelAndTierUpCommand::RunInternal() {
  // A second command ends here while the first is still alive, so that they don't both work on the
  // same queues.
  if (*instance) co_return;
  *instance = this;
  // The queues are left untouched, so a later run can still show the notices.
  if (SwingDeviceManager::IsDeviceMode()) co_return;
  HideProgress();
  TieredSpenderBlockNotificationSectionCommand::Create(this)
      ->Run();  // delays the award screen for spending until this command ends
  const ClientSession& session = ClientSession::Instance();
  while (!session.newLevelMessages.empty() || !session.newTierMessages.empty()) co_await ShowLevelAndTierUp();
}

// Hides the progress of requests behind the notices. Screens opened from a notice show their own.
void LevelAndTierUpCommand::HideProgress() { BeginHold(this, behindTheNotices, MultiLoader::Hidden()); }

// One notice

// If the player already has the level, from a profile or an earlier notice, the reward has been credited, too.
static void UpdatePlayerData(const NewLevelMessage& message) {
  Player& player = *PlayerLogic::CurrentPlayer();
  // A notice for level 8 raises a player at level 7 and credits the reward. If it is interrupted
  // and shown again, the level is already 8, so nothing is credited twice.
  if (player.level >= message.level) return;
  player.level = message.level;
  player.experience = message.experience;
  player.experienceRequiredThisLevel = message.experienceRequiredThisLevel;
  player.experienceRequiredNextLevel = message.experienceRequiredNextLevel;
  message.balance.AddCredits(message.Reward().creditsAwarded);
  message.balance.AddCoins(message.Reward().coinsAwarded);
  player.PlayerUpdate();
}

static void SetNotEnteredZazUraz() {
  const Player& player = *PlayerLogic::CurrentPlayer();
  // A level notice has updated the player by now, so the one that brings level 6 already counts.
  if (player.level != 6) return;
  Settings::SetText("Level6Username", player.username);
  Settings::SetText("Level6UtcReached", ToText(DateTime::UtcNow()));
  Settings::SetInt("level6HasNotEnteredZazuraz", 1);
}

static void TrackLevelUp(int level) {
  EventLogic::LogLevelReached(level);
  PlayerPrefsHelper::SetDateTime("LastLevelUp", DateTime::UtcNow());
}

template <class Notice>
static void MarkMessageAsCompleted(MarkMessageAsReadRequest::MessageType type, const Notice& shown,
                                   std::vector<Notice>& queue) {
  // Matches by id instead of removing the front, because the queue may have changed while the
  // panel was open. The notice passed in is the command's own copy, so it stays valid after the
  // erasure.
  std::erase_if(queue, [&](const Notice& notice) { return notice.messageId == shown.messageId; });
  MarkMessageAsReadRequest::Send(type, shown.messageId);
}

Routine LevelAndTierUpCommand::ShowLevelAndTierUp() {
  ClientSession& session = ClientSession::Instance();
  currentMessage.reset();
  tierMessage.reset();
  // Level notices go first; a tier notice is taken when no level notice is left.
  if (session.newLevelMessages.empty()) {
    tierMessage = session.newTierMessages.front();
  } else {
    currentMessage = session.newLevelMessages.front();
    UpdatePlayerData(*currentMessage);
  }
  SetNotEnteredZazUraz();
  if (FTELogic::IsTooHighLevelForMandatoryFte()) {
    co_await Call(SetFteCheckpointCommand::Create(this, FTELogic::Mandatory::Done));
  }

  co_await ShowPanel();
  levelUpPanel->Destroy();

  using enum MarkMessageAsReadRequest::MessageType;
  if (tierMessage) co_return MarkMessageAsCompleted(NewTier, *tierMessage, session.newTierMessages);
  TrackLevelUp(PlayerLogic::CurrentPlayer()->level);
  MarkMessageAsCompleted(NewLevel, *currentMessage, session.newLevelMessages);
}

Routine LevelAndTierUpCommand::ShowPanel() {
  co_await Call(LoadInventoryCommand::Create(this));
  const auto items = currentMessage ? LevelUpOffers::BuildLevelItemList(*currentMessage)
                                    : LevelUpOffers::BuildTierItemList(*tierMessage);
  // A tier notice counts as zero coins here and logs nothing.
  if (const int coins = currentMessage ? currentMessage->Reward().coinsAwarded : 0; coins > 0) {
    EventLogic::LogCoinsEvent("LevelUpCoinsRewarded", "LevelUp", "", coins);
  }

  levelUpPanel = OwnPanel(this, CreateLevelUpPanel());
  levelUpPanel->Init(
      {.newLevelMessage = currentMessage, .newTierMessage = tierMessage, .items = items, .inGame = isInGame});
  if (currentMessage && !levelUpTitle.empty()) levelUpPanel->SetTitle(levelUpTitle);
  // Without items there are no cards to handle, so the panel itself waits to be closed. Otherwise
  // ListenForClick decides when the notice ends.
  if (items.empty()) {
    co_await levelUpPanel->WaitForCloseState();
  } else {
    co_await DisplayItems();
  }
  co_await levelUpPanel->ClosePanel();
}

Routine LevelAndTierUpCommand::DisplayItems() {
  co_await levelUpPanel->WaitForItemDisplay();
  if (!FTELogic::HasSeenRentalFte() && levelUpPanel->FteReferenceSprite()) {
    fteLevelUpRentalCommand = FTELevelUpRentalCommand::Create(this, levelUpPanel);
    // Not awaited, because the tour has to run beside the click loop, which tells it when to wait
    // and when to show its way to continue.
    fteLevelUpRentalCommand->Run();
  }
  co_await ListenForClick();
  if (fteLevelUpRentalCommand) fteLevelUpRentalCommand->EndFte();
}

// Ends with either of the buttons to continue, or with the back key.
Routine LevelAndTierUpCommand::ListenForClick() {
  const auto clicks = levelUpPanel->CreateClickListener();
  while (true) {
    clicks->PopAll();  // ignore clicks made during a purchase
    const auto clicked = co_await clicks->NextOrBack();
    // The click may have landed on a part of the card, hence the search through the parents.
    // Whatever is neither a card nor zazUrazButton ends the notice, so a button added to the
    // panel's listener needs its own branch here if it should do something else.
    if (auto* card = clicked->FindInParents<LevelUpItem>()) {
      NoteRentalTourStep();
      co_await Acquire(Ref<LevelUpItem>(card));
      if (fteLevelUpRentalCommand) fteLevelUpRentalCommand->ShowContinue();  // also after a failed purchase
    } else if (clicked == levelUpPanel->zazUrazButton->gameObject) {
      co_await EnterZazUraz();
    } else {
      co_return;
    }
  }
}

void LevelAndTierUpCommand::NoteRentalTourStep() {
  if (!fteLevelUpRentalCommand) return;
  fteLevelUpRentalCommand->ShowWait();
  // Started before the purchase and independent of its outcome, so the step counts even if the
  // purchase fails. It isn't awaited, so the purchase doesn't wait for it.
  SetFteCheckpointCommand::CreateForModular(nullptr, FTELogic::Module::LevelUpRental)->RunAndDestroy();
}

// Buying and renting

Routine LevelAndTierUpCommand::Acquire(Ref<LevelUpItem> card) {
  if (!card->equipmentDef) co_return;
  card->MakingTransaction(true);
  // False for a rental paid with coins: that one takes the purchase path and is followed by a poll
  // for events, although the card still counts as a rental below.
  const bool isMakingRentalPurchase = card->IsRental() && !card->IsCoinItem();
  // The buttons stay disabled through both the request and the purchase, and are enabled again
  // whatever the outcome.
  levelUpPanel->EnableButtons(false);
  const auto request = New<GetItemRequest>(card->equipmentDef->id);
  const bool isKnown =
      co_await Send(this, request, StringTable::GetString("levelup.gettingItemData")) && request->response->item;
  // The purchase needs a received item, because Purchase reads wrapper->item without checking it.
  const bool isAcquired = isKnown && co_await Purchase(request->response, isMakingRentalPurchase);
  levelUpPanel->EnableButtons(true);
  if (!isAcquired) co_return card->MakingTransaction(false);

  if (!card->IsRental()) card->SetOwnedTag();
  card->EnablePurchaseOption(false);
  // The currency alone decides which rentals are locked, so an item that was bought locks them
  // just as a rented one does.
  if (card->IsCoinItem()) {
    levelUpPanel->LockCoinRentals();
  } else {
    levelUpPanel->LockRegularRentals();
  }
  if (card->GoesIntoBag()) co_await Equip(request->response, card->IsRental());
}

// Returns true just for a result of Success. The wrapper is held by a shared pointer, so it lasts
// through all the waits in here.
RoutineOf<bool> LevelAndTierUpCommand::Purchase(std::shared_ptr<ItemWrapper> wrapper, bool isMakingRentalPurchase) {
  const auto progress = MultiLoader::Create(this);
  progress->SetMessage(StringTable::GetString("Purchasing"));
  progress->Show();
  const auto flow =
      PurchaseFlowCommand::Create(this, isMakingRentalPurchase ? LevelUpOffers::RentLevelUpItem(*wrapper)
                                                               : LevelUpOffers::PurchaseLevelUpItem(*wrapper));
  flow->enableSaveAccountPrompt = flow->disableParentOnSaveAccountPrompt = false;
  co_await Call(flow);
  const bool isBought = flow->result == PurchaseFlowCommand::Result::Success;
  // The purchase may have brought the next level, whose notice follows this one.
  if (isBought && !isMakingRentalPurchase) co_await PollGameServerEventsCommand::FetchBriefly();
  // Comes before the message about a short balance, which would otherwise appear while the
  // progress is still showing.
  progress->Destroy();
  if (flow->reason == PurchaseFlowCommand::FailureReason::Credits) {
    co_await ShortBalance::Tell(Ref<BaseCommand>(this), wrapper->item->IsCoinItem());
  }
  co_return isBought;
}

static std::string RentalPeriodOf(const Item& item) {  // as on the item's card
  using StringTable::GetExpandedString;
  // A coin item gets the text for 7 days, any other the text for 2 hours. Nothing is put between
  // the two strings.
  return GetExpandedString("TopShop.RentalExpiration") +
         GetExpandedString(item.IsCoinItem() ? "Time.7Day" : "Time.2Hour");
}

Routine LevelAndTierUpCommand::Equip(std::shared_ptr<ItemWrapper> acquired, bool isRented) {
  const auto equip = co_await Call(AutoEquipCommand::Create(this, std::vector{acquired}));
  // Any result other than ItemEquipped leads to the equipment screen, and then no receipt is
  // shown.
  if (equip->result != AutoEquipCommand::Result::ItemEquipped) co_return co_await LaunchEquipmentPanel();
  const Item& item = *acquired->item;
  const std::string receipt = isRented ? item.name + "\n" + RentalPeriodOf(item) : item.name;
  co_await Call(ConfirmDialogCommand::CreateWithSingleButton(this, StringTable::GetString("levelup.itemEquipped"),
                                                             receipt, ZuzuStrings::panelCloseButtonText()));
}

// Screens opened from a notice

Routine LevelAndTierUpCommand::EnterZazUraz() {
  // Lives until the routine ends, so the panel stays covered for as long as the store is open.
  const Covered below{levelUpPanel};
  if (isInGame) BackDropCommand::CreateAndRun(nullptr, false);
  // Each release of the hold is paired with a HideProgress after the opened screen has closed.
  // Without that call, progress would no longer be hidden behind the notices that follow.
  EndHold(behindTheNotices);
  const auto store = co_await Call(TopShopCommand::Create(this));
  HideProgress();
  // In a game, what the store returned is ignored: the back drop made above is removed and the
  // notice goes on.
  if (isInGame) co_return BackDropCommand::DestroyInstance();
  // The store's other exits replace this screen. Remaining notices are shown on the home screen.
  const bool toClubs = store->result == TopShopCommand::Result::CountryClub;
  // The clubs have a link of their own; for other results the store's link is passed on as it is.
  ApplicationEventManager::onDeepLink->Raise(toClubs ? std::make_shared<CountryClubsDeepLink>() : store->resultLink);
}

// The header stays active, because it has the equipment screen's back button.
Routine LevelAndTierUpCommand::LaunchEquipmentPanel() {
  const Covered below{levelUpPanel};
  // Keeps the order of EnterZazUraz: release the hold, wait for the screen to close, then take the
  // hold again.
  EndHold(behindTheNotices);
  co_await Call(TopEquipmentCommand::CreateWithoutZazUrazLink(this));
  HideProgress();
}

/*
 * Shows a received gift, which the player can claim by thanking the sender, and may offer to send
 * one back. RunInternal starts PrepareGiftBack beside its click loop, and that routine reveals the
 * gift button only if a return is possible. It leaves its choice in giftBackMode and
 * giftBackItemId, which GiftBack reads after a click. Only a successful claim ends the loop.
 */
#include "social/inbox/messages/ItemInboxGiftReceivedCommand.h"

#include "data/MediaProvider.h"
#include "engine/data/Text.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/transport/Send.h"
#include "services/ErrorTrackingManager.h"
#include "shop/catalogue/PassItem.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentItem.h"
#include "shop/store/TopShopLogic.h"
#include "social/inbox/ItemInboxComponents.h"
#include "social/inbox/messages/ItemInboxGiftReceivedEntry.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "ui/ClickListener.h"

Ref<ItemInboxGiftReceivedCommand> ItemInboxGiftReceivedCommand::Create(BaseCommand* parent, InboxEntry* inbox,
                                                                       const ItemInboxServerGameEntity& entity) {
  const auto command = CreateFor<ItemInboxGiftReceivedCommand>(parent, inbox);
  command->gameEntity = entity;
  return command;
}

const ItemInboxGiftReceivedComponentData& ItemInboxGiftReceivedCommand::Gift() const {
  // Relies on the entity having a gift's record, as Create requires. The reference is good as long
  // as gameEntity keeps that record.
  return *gameEntity.Find<ItemInboxGiftReceivedComponentData>();
}

Routine ItemInboxGiftReceivedCommand::RunInternal() {
  giftEntry = CreateEntry<ItemInboxGiftReceivedEntry>();
  giftEntry->Init(gameEntity, Gift());
  // Not awaited, because it may have to fetch the sender's profile and the player should be able
  // to claim meanwhile.
  StartRoutine(PrepareGiftBack());

  const auto clicks = giftEntry->CreateClickListener();
  for (;;) {
    co_await clicks;
    if (giftEntry->ClickedGiftButton(clicks->Pop())) {
      // Sending a gift back doesn't collect this one, so the loop goes on.
      co_await GiftBack();
    } else if (co_await Claim()) {
      break;
    }
    // Drops clicks made during the claim or the gifting, such as the second of a double click,
    // which would otherwise start another round.
    clicks->PopAll();
  }
  result = CommandResult::Claimed;
}

Routine ItemInboxGiftReceivedCommand::PrepareGiftBack() {
  if (PlayerLogic::IsHack()) co_return;
  if (Gift().from.userId.empty()) {
    co_return ErrorTrackingManager::LogError("Unable to load player data without userId or csUserId.");
  }
  // The ticket's id may stand anywhere in the gift's id, so one with a prefix or suffix also
  // counts as a pass. No profile is needed for it.
  if (Gift().gameObjectId.find(ZazUrazLogic::ticketItemId) != std::string::npos) {
    giftBackMode = MPGiftingCommand::DisplayMode::IndividualPass;
    giftEntry->ShowGiftBack();
  } else if (EquipmentDefRepository::Find<BallSetDef>(Gift().gameObjectId)) {
    giftBackItemId = co_await FindSendersBall();
    // The button appears only after the id is stored, so GiftBack can't run in Ball mode without a
    // ball.
    if (!giftBackItemId.empty()) giftEntry->ShowGiftBack();
  }
}

RoutineOf<std::string> ItemInboxGiftReceivedCommand::FindSendersBall() {
  const auto request = New<GetProfileRequest>(Gift().from.userId);
  request->includeInventory = true;
  const std::string progress = StringTable::GetExpandedString("webrequest.playerdata");
  // A failed request counts as no ball found: the gift button stays hidden and the gift can still
  // be claimed.
  if (!co_await Send(this, request, progress)) co_return "";

  const auto sender = PlayerLogic::CreatePlayerFromProfile(*request, /*isLocalPlayer=*/false);
  for (const BallSetItem& ball : sender->ballSetItems) {
    // The default ball is passed over even if the sender has it equipped, whatever the case of its
    // id.
    if (!ball.isEquipped || EqualsIgnoringCase(ball.id, TopShopLogic::kDefaultBallGameId)) continue;
    // An equipped ball without a definition, or with a hidden one, doesn't end the search; the
    // next ball is tried.
    if (const auto def = EquipmentDefRepository::Find(ball.id); def && !def->zazUrazData.isHidden) co_return ball.id;
  }
  co_return "";
}

Routine ItemInboxGiftReceivedCommand::GiftBack() {
  const auto gifting = Own(MPGiftingCommand::Create(nullptr));
  const std::string& giver = Gift().from.userId;
  gifting->player = {Gift().from.userName, giver, MediaProvider::GetProfileImageUrl(giver)};
  gifting->showError = true;
  // Empty for a pass, where the mode alone says what to give.
  gifting->gameItemId = giftBackItemId;
  gifting->mode = giftBackMode;
  co_await Call(gifting);
}

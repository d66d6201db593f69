#include "shop/equipment/balls/PurchaseBallCommand.h"

#include <set>

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "net/transport/ClientSession.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/store/ApiError.h"
#include "services/ErrorTrackingManager.h"
#include "services/RateAppLogic.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ItemWrapper.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/balls/InGameOffer.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"
#include "state/player/PlayerRules.h"

Ref<PurchaseBallCommand> PurchaseBallCommand::Create(BaseCommand* parent, BallPurchaseNotification notification,
                                                     PurchaseBallPanel* panel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->notificationType = notification;
  command->purchaseBallPanel = panel;
  command->offer = command->gameObject->Add<InGameOffer>(panel);
  return command;
}

void PurchaseBallCommand::SetVisible(bool isVisible) { offer->SetVisible(isVisible); }

std::shared_ptr<const EquipmentDef> PurchaseBallCommand::FindReplacementEquipmentDef(const std::string& id) {
  std::set<std::string> passed;
  auto def = EquipmentDefRepository::Find(id);
  while (def && !def->zazUrazData.replacementId.empty()) {
    if (!passed.insert(def->id).second) return nullptr;
    def = EquipmentDefRepository::Find(def->zazUrazData.replacementId);
  }
  return def;
}

Routine PurchaseBallCommand::RunInternal() {
  if (notificationType == BallPurchaseNotification::None) co_return;
  const std::string startingId = GameLogic::ActiveSession().startingBallSetId;
  const auto balls = std::dynamic_pointer_cast<const BallSetDef>(FindReplacementEquipmentDef(startingId));
  if (!balls || !PlayerLogic::ItemWithinTierAndLevelLimits(balls.get())) co_return;
  if (!co_await FetchOffer(balls->id)) co_return;

  const bool isReplacement = balls->id != startingId;
  if (!OpenOffer(isReplacement)) co_return;
  if (isReplacement) notificationType = BallPurchaseNotification::Purchase;

  co_await offer->Sell([this] { return PurchaseBallSetInGame(); });
  offer->Close();
}

RoutineOf<bool> PurchaseBallCommand::FetchOffer(std::string ballSetId) {
  ErrorTrackingManager::LeaveBreadcrumb("PurchaseBallCommand - gameItemId for GetAvailableInGameRequest : " +
                                        ballSetId);
  const auto request = New<GetAvailableInGameRequest>(ballSetId);
  const SendOptions options{.showProgress = false, .shouldShowFailure = Except(ApiError::ZazUraz_ItemNotFound)};
  if (!co_await Send(this, request, options)) co_return false;
  replacementPurchaseId = ballSetId;
  ballSetItem = *request->response;
  purchaseBallPanel->ballItemName = ballSetItem->name;
  co_return true;
}

// Discontinued balls can't be refilled. Their successors are offered once the old balls are used up.
bool PurchaseBallCommand::OpenOffer(bool isReplacement) {
  using Screen = PurchaseBallPanel::SubPanelScreen;
  using StringTable::GetString;
  const std::string &name = ballSetItem->name, price = ToText(ballSetItem->price, "N0");
  switch (notificationType) {
    case BallPurchaseNotification::LastOfType:
    case BallPurchaseNotification::LastHit: {
      if (isReplacement) return false;
      const bool isLastHit = notificationType == BallPurchaseNotification::LastHit;
      offer->Open(isLastHit ? Screen::BallsLeft : Screen::LastBall,
                  GetString(isLastHit ? "HitsLeftOnBall" : "LastBallRemaining"),
                  Format(GetString("LastBallRemainingBody"), {name, price}));
      return true;
    }
    case BallPurchaseNotification::BallTakenOut: {
      const std::string equipped =
          EquipmentDefRepository::GetEquipmentItemName(GameLogic::ActiveSession().startingBallSetId);
      offer->Open(Screen::BallTakenOut, GetString("BallTakenOut"),
                  isReplacement ? Format(GetString("BallTakenOutReplacement"), {name, price})
                                : Format(GetString("BallTakenOutBody"), {equipped, price}));
      return true;
    }
    default:
      offer->Open(Screen::Purchase,
                  Format(GetString(isReplacement ? "ReplacePremiumBall" : "PurchasePremiumBall"), {price, name}), "");
      return true;
  }
}

FeaturePurchase PurchaseBallCommand::PurchaseBallSetInGame() const {
  FeaturePurchase purchase = BallsOnOffer();
  purchase.onPaid = RateAppLogic::SetRateAppTrigger;
  purchase.onGameRefreshed = [] {
    const auto& game = ClientSession::Instance().activeGameSession;
    if (const auto player = game ? game->ActivePlayer() : nullptr) player->onInventory.Raise();
  };
  return purchase;
}

FeaturePurchase PurchaseBallCommand::BallsOnOffer() const {
  const bool isNewSet = notificationType == BallPurchaseNotification::BallTakenOut ||
                        notificationType == BallPurchaseNotification::Purchase;
  if (const auto& balls = ballSetItem) {
    Guid id;
    if (!ReadText(balls->parentItemId, id)) return {};
    return isNewSet ? PurchaseInRound::BuyAndEquip(ToText(id), balls->groupKey, balls->name, balls->price)
                    : PurchaseInRound::Refill(id, balls->groupKey, balls->name, balls->price);
  }
  if (!isNewSet || !itemWrapper || !itemWrapper->item) return {};
  const Item& item = *itemWrapper->item;
  return PurchaseInRound::BuyAndEquip(replacementPurchaseId, std::nullopt, item.name, item.price);
}

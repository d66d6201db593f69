/*
 * Chooses the cards for the left, centre and right places of the home screen. Each slot runs a
 * routine that awaits one card after the other and ends with a card that stays, or ends early when
 * a click has opened another screen through onButtonPush. The clash can appear in each of the
 * three slots, so they share ShowClash and consult the same event rules to decide where it goes.
 * The left slot also listens for promotion updates and starts its sequence again when the state
 * behind its choice has changed.
 */
#include "menu/MainMenuCardSlotCommand.h"

#include "account/care/SaveAccountDeepLink.h"
#include "core/strings/StringTable.h"
#include "events/EventDeepLinks.h"
#include "events/shootouts/card/ShootoutsMainMenuEntry.h"
#include "events/shootouts/card/ShootoutsMainMenuTestCommand.h"
#include "menu/MainMenuLogic.h"
#include "menu/TopHomeMenuPanel.h"
#include "net/api/clubs/GetCountryClubInfoRequest.h"
#include "net/transport/Send.h"
#include "services/AmplitudeManager.h"
#include "shop/promotions/PromoManager.h"
#include "shop/promotions/PromosMenuBillboardCommand.h"
#include "shop/promotions/bundles/LevelUpBundleBillboardCommand.h"
#include "shop/promotions/bundles/PromoBundleBillboardCommand.h"
#include "shop/promotions/spender/TieredSpenderDeepLink.h"
#include "shop/promotions/spender/TieredSpenderWidgets.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "tutorial/state/FTELogic.h"

// Must precede Run, since each card made later takes its panel, anchor and callback from here. The
// slot is an index into cardAnchors, so the panel must list its anchors as left, centre, right: 0,
// 1, 2.
void MainMenuCardSlotCommand::Init(MainMenuCardCommand::MenuCardSlot slot, TopHomeMenuPanel* panel,
                                   const ShootoutsDataPtr& shootouts, const MainMenuCardCommand::Select& select) {
  menuPanel = panel;
  anchor = panel->cardAnchors[slot];
  shootoutsData = shootouts;
  onButtonPush = select;
}

// When a clash ends, the next one may already have begun.
RoutineOf<bool> MainMenuCardSlotCommand::ShowClash() {
  for (;;) {
    const auto request = New<GetCountryClubInfoRequest>(PlayerLogic::CurrentPlayer()->csCountryClubId);
    const bool isAnswered = co_await Send(this, request,
                                          {.message = StringTable::GetString("webrequest.getclubevents"),
                                           .showProgress = false,
                                           .showFailureMessage = false});
    // No answer counts as no clash: the caller goes on to its next kind of card, and the player
    // sees no error.
    if (!isAnswered) co_return false;
    AmplitudeManager::UpdateUserCountryClubProperties(*request->response);
    if (!request->response->IsCurrentEventOn()) co_return false;
    const auto card = Make<CountryClubClashBillboardCommand>();
    card->eventData = request->response->clubEvents.front();
    card->Run();
    co_await Until([card = &*card] { return card->isClicked || card->TimeExpired(); });
    card->Destroy();
    // A click wins over expiry: if both are true, the link still opens. If only the time has run
    // out, the loop asks the server again and a new clash gets a new card.
    if (!card->isClicked) continue;
    onButtonPush(std::make_shared<BattleDeepLink>());
    co_return true;
  }
}

// ---- Left
MainMenuCardLeftSlotCommand::Occasion MainMenuCardLeftSlotCommand::Occasion::Now() {
  const auto& player = PlayerLogic::CurrentPlayer();
  const auto promotion = PromoManager::GetActiveMainMenuPromotion();
  // Without a player, level and bundle stay 0. Once a player of level 5 is there, the occasion
  // differs from the stored one and the next promotion update restarts the cards.
  return player ? Occasion{promotion, player->level, player->lastLevelUpBundleBought} : Occasion{promotion};
}
void MainMenuCardLeftSlotCommand::OnRun() {
  PromoManager::OnPromoUpdate->Add(this, &MainMenuCardLeftSlotCommand::OnPromoUpdate);
  Restart();
}
void MainMenuCardLeftSlotCommand::OnPromoUpdate() {
  // An update that changes nothing leaves the current card alone instead of going back to the
  // first one.
  if (!IsSuspended() && Occasion::Now() != occasion) Restart();
}
void MainMenuCardLeftSlotCommand::Restart() {
  occasion = Occasion::Now();
  // The old sequence must stop before its cards are destroyed; otherwise it could wake up and put
  // its next card beside those of the new sequence.
  if (chain) chain->Stop();
  for (const auto& card : gameObject->Children()) card->Destroy();
  chain = StartCoroutineWithSuspend(ShowCards());
}
Routine MainMenuCardLeftSlotCommand::ShowCards() {
  // With showdown, winners' circle and clash all on, the clash comes here too, ahead of the other
  // offers. If it ends without a click, the normal sequence follows and begins with its own
  // checks, so the deposit promotion gets a second turn.
  if (MainMenuLogic::ShowdownAndWinnersCircle() && MainMenuLogic::ClashActive()) {
    co_await ShowDepositPromotion();
    if (co_await ShowClash()) co_return;
  }
  if (SessionLogic::HasRunningTieredSpenderEvent() && co_await ShowTieredSpender()) co_return;
  co_await ShowDepositPromotion();
  if (FTELogic::IsMandatoryFteComplete()) {
    if (co_await ShowPromoBundle()) co_return;
    // The results of these two are not examined: however they end, the next card follows.
    co_await Call(LevelUpBundleBillboardCommand::Create(this, anchor));
    co_await Call(Make<FlashSalesBillboardCommand>());
  }
  // Runs without being awaited, so the sequence ends here while its last card remains.
  Stay<RecommendedItemBillboardCommand>();
}
Routine MainMenuCardLeftSlotCommand::ShowDepositPromotion() {
  const auto card = PromosMenuBillboardCommand::Create(this, anchor);
  card->onButtonPush = onButtonPush;
  co_await Call(card);
}
RoutineOf<bool> MainMenuCardLeftSlotCommand::ShowTieredSpender() {
  const auto card = co_await Call(TieredSpenderBillboardCommand::Create(this, anchor));
  if (card->result != TieredSpenderBillboardCommand::Result::Clicked) co_return false;
  onButtonPush(std::make_shared<TieredSpenderDeepLink>());
  co_return true;
}
RoutineOf<bool> MainMenuCardLeftSlotCommand::ShowPromoBundle() {
  const auto card = co_await Call(PromoBundleBillboardCommand::Create(this, anchor));
  // Any other result lets the sequence go on to the next offer.
  if (card->result != PromoBundleBillboardCommand::Result::ShowSavePanel) co_return false;
  onButtonPush(std::make_shared<SaveAccountDeepLink>());
  co_return true;
}

// ---- Centre
Routine MainMenuCardCenterSlotCommand::RunInternal() {
  // Read once, so the same answer still holds after the winners' circle card, however long that
  // stays. The events are asked again after it.
  const bool isReadyForShootouts = FTELogic::IsMandatoryFteComplete();
  if (MainMenuLogic::ShowdownAndWinnersCircle() && isReadyForShootouts) {
    co_await Call(Make<WinnersCircleBillboardCommand>());
  }
  // The clash has its card at the right, unless another event takes that place.
  const bool isRightTaken =
      MainMenuLogic::WinnersCircleEvent() || (MainMenuLogic::ShowdownActive() && isReadyForShootouts);
  // With a showdown but no winners' circle, the clash appears here once the mandatory FTE is
  // complete. With a clash alone, the right place is free and the special card follows at once.
  if (isRightTaken && MainMenuLogic::ClashActive() && co_await ShowClash()) co_return;
  Stay<SpecialBillboardCommand>();
}

// ---- Right
Routine MainMenuCardRightSlotCommand::RunInternal() {
  // The checks below see the state of the next frame, not of the one in which the slot was
  // started.
  co_await NextFrame();
  if (FTELogic::IsMandatoryFteComplete() && MainMenuLogic::ShowdownActive()) {
    co_await ShowShootout();
  }
  co_await Call(Make<WinnersCircleBillboardCommand>());
  co_await ShowClub();
}
// Returns when the card can't be shown any more.
Routine MainMenuCardRightSlotCommand::ShowShootout() {
  // Creates the entry at the first call and returns the same one afterwards. The command may end
  // without asking for it, hence the test before Destroy.
  const auto getCard = [this] {
    if (!shootout) shootout = Own(Instantiate(menuPanel->shootoutBillboardEntryPrefab, anchor));
    return &*shootout;
  };
  const auto model = shootoutsData->CheckShootoutsModel();
  co_await Call(ShootoutsMainMenuTestCommand::Create(this, model, getCard, onButtonPush));
  // Clears the anchor for the winners' circle card, which comes next.
  if (shootout) shootout->gameObject->Destroy();
}
Routine MainMenuCardRightSlotCommand::ShowClub() {
  if (!PlayerLogic::InCountryClub()) {
    Stay<JoinCountryClubBillboardCommand>();
    co_return;
  }
  if (PlayerLogic::ActiveCCEvent() && co_await ShowClash()) co_return;
  // Kept so that UpdateTurfWarEvent can refresh it; until this card exists, such updates do
  // nothing.
  turfWar = Stay<TurfWarBillboardCommand>();
}
void MainMenuCardRightSlotCommand::UpdateTurfWarEvent() {
  if (turfWar) turfWar->Refresh();
}

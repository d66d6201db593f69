/*
 * Runs the scratch card section: a tap uses one card, asks the server for the outcome, reveals it
 * and shows a popup for a win. Player updates can arrive in the middle of this, so `isScratching`
 * keeps ShowCount from touching the buttons until the card has been reset.
 */
#include "shop/promotions/bonus/games/ScratcherCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/progression/ScratchOpRequest.h"
#include "net/transport/Send.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "shop/promotions/bonus/BonusLogic.h"
#include "shop/promotions/bonus/BonusMenuPanel.h"
#include "shop/promotions/bonus/games/ScratchPopupPanel.h"
#include "shop/promotions/bonus/games/ScratcherEntry.h"
#include "state/player/BalanceMark.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/sound/SoundLogic.h"

Routine ScratcherCommand::RunInternal() {
  scratcherEntry = Own(bonusMenuPanel->CreateScratcherEntry());
  scratcherEntry->Init();
  ShowCount();
  PlayerLogic::CurrentPlayer()->onPlayerUpdate.Add(this, [this](Player&) { ShowCount(); });

  const auto clicks = scratcherEntry->CreateClickListener();
  for (;;) {
    co_await clicks;
    const bool isLeaving = bonusMenuPanel->IsColumnLocked();
    // A tap without cards left, or while the column is locked, does nothing and is dropped by
    // PopAll below.
    if (BonusLogic::ScratchCount() > 0 && !isLeaving) {
      isScratching = true;
      const BonusMenuPanel::Busy busy(bonusMenuPanel);
      scratcherEntry->HideButtons();
      co_await Scratch();

      scratcherEntry->ResetScratchers();
      // Must be cleared before PlayerUpdate, or ShowCount would skip the buttons that were hidden
      // for the scratch.
      isScratching = false;
      PlayerLogic::PlayerUpdate();
    }
    clicks->PopAll();
  }
}

void ScratcherCommand::ShowCount() {
  if (!isScratching) scratcherEntry->UpdateButtons(BonusLogic::ScratchCount());
  bonusMenuPanel->SetHeaderLabels();
}

Routine ScratcherCommand::Scratch() {
  // Marks the balance before the response changes the player's record, so that the win can be
  // added after the reveal.
  const auto balance = BalanceMark::Now();
  const auto request = New<ScratchOpRequest>();
  // A failed request simply returns, and RunInternal still resets the card and the buttons.
  if (!co_await Send(this, request, StringTable::GetString("scratching..."))) co_return;
  if (!ErrorTrackingManager::BreadCrumbAssert(request->response != nullptr,
                                              "SpinAndScratchersCommand.ShowScratchOutcome SOR Results",
                                              "ScratchOpRequest.response == null")) {
    co_return;
  }

  const int wonCoins = request->response->GetWinningCoinsAmount();
  EventLogic::LogCoinsEvent("ScratcherCoinReward", "CoinsMinigame", "ScratcherWin", wonCoins);
  PlayerLogic::UpdatePlayerFromScratchResponse(*request->response);
  co_await scratcherEntry->ShowScratcherResults(request->response->scratcherResults, wonCoins);
  if (wonCoins <= 0) co_return;
  balance.AddCoins(wonCoins);  // only now, or the header would give the prize away
  co_await ShowPrize(wonCoins);
}

// Holds back the sound and the popup while the command is suspended. Scratch returns earlier if
// nothing was won, which is why Init can be given a fixed true.
Routine ScratcherCommand::ShowPrize(int coins) {
  while (IsSuspended()) co_await NextFrame();
  SoundLogic::PlayGUIAudioEvent("coinsAward");
  const auto popup = Own(CreateScratchPopupPanel());
  popup->Init(true, coins);
  co_await popup->CreateClickListener()->NextOrBack();
  popup->Destroy();
}

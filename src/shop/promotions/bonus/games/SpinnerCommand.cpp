/*
 * Runs the section with the prize reel: it fills the reel from the configuration and turns a press
 * of the lever into one spin. PullLever starts the reel, asks the server for the prize while it
 * turns, stops it at the matching cell, and only then updates the coins and shows the prize.
 */
#include "shop/promotions/bonus/games/SpinnerCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/ui/touch/PointerEvents.h"
#include "net/api/progression/SpinOpRequest.h"
#include "net/transport/Send.h"
#include "services/EventLogic.h"
#include "shop/promotions/bonus/BonusLogic.h"
#include "shop/promotions/bonus/BonusMenuPanel.h"
#include "shop/promotions/bonus/games/SpinnerEntry.h"
#include "state/player/BalanceMark.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/SetFteCheckpointCommand.h"

namespace {
// Applies the new counts of spins and scratch cards when destroyed: after the reel has stopped, so that the menu
// doesn't reveal the prize early, or when the player leaves during the spin.
class CountsAfterSpin {
 public:
  explicit CountsAfterSpin(std::shared_ptr<const SpinOpResponse> reply) : reply(std::move(reply)) {}
  // A copy would apply the same response twice.
  CountsAfterSpin(const CountsAfterSpin&) = delete;
  ~CountsAfterSpin() { PlayerLogic::UpdatePlayerFromSpinResponse(*reply); }

 private:
  const std::shared_ptr<const SpinOpResponse> reply;
};
}  // namespace

void SpinnerCommand::OnRun() {
  spinnerEntry = Own(bonusMenuPanel->CreateSpinnerEntry());
  spinnerEntry->Init(MobileConfigRepository::Vars().softCurrency.spinnerPrizes);
  bonusMenuPanel->SetHeaderLabels();
  ShowTipIfDue();
  PointerEvents::Of(spinnerEntry->buttonSpin)->onPress.Add(this, &SpinnerCommand::OnSpinnerPressed);
  PlayerLogic::CurrentPlayer()->onPlayerUpdate.Add(this, [this](Player&) { bonusMenuPanel->SetHeaderLabels(); });
}

// Without a spin to use, the tip isn't shown and its checkpoint isn't set. The checkpoint is set
// as soon as the tip appears, not when the lever is pulled.
void SpinnerCommand::ShowTipIfDue() {
  if (!FTELogic::ShowSpinnerTip() || BonusLogic::SpinCount() < 1) return;
  EventLogic::LogCoinsEvent("FTE_SpinShown", "CoinsFTE", "COIN_FTE_STEP_4");
  spinnerEntry->spinFTE->SetActive(true);
  SetFteCheckpointCommand::CreateForModular(nullptr, FTELogic::Module::SpinnerTip)->RunAndDestroy();
}
// Whether the tip is active tells if it was shown, so the completion is logged only for a spin
// that follows it.
void SpinnerCommand::HideTip() {
  if (!spinnerEntry->spinFTE->IsActive()) return;
  spinnerEntry->spinFTE->SetActive(false);
  EventLogic::LogCoinsEvent("FTE_SpinComplete", "CoinsFTE", "COIN_FTE_STEP_5");
}

void SpinnerCommand::OnSpinnerPressed(GameObject* /*lever*/, bool isDown) {
  // The column is locked while the reel turns, and while the menu changes to another section.
  if (isDown && !bonusMenuPanel->IsColumnLocked() && BonusLogic::SpinCount() > 0) StartRoutine(PullLever());
}

Routine SpinnerCommand::PullLever() {
  // Held until the routine ends, so further presses are ignored until the reel has been reset.
  const BonusMenuPanel::Busy busy(bonusMenuPanel);
  HideTip();
  co_await spinnerEntry->StartSpin();

  // Taken before the request is sent, ahead of anything the reply changes.
  const auto balance = BalanceMark::Now();
  if (const auto reply = co_await SendSpin()) {
    // Null if the reel has no such prize. The stop and the popup are then skipped, but the counts
    // and coins are still applied.
    const Ref<SpinnerPrizeEntry> winner = spinnerEntry->FindCell(reply->prizeCategory, reply->quantity);
    {
      // The inner block ends the life of this object, so the counts are applied before the coins
      // are added and the player update is announced.
      const CountsAfterSpin counts(reply);
      if (winner) co_await spinnerEntry->FinishSpin(winner);
    }
    balance.AddCoins(reply->spinResultCoinCount);
    PlayerLogic::PlayerUpdate();
    while (IsSuspended()) co_await NextFrame();
    if (winner) co_await spinnerEntry->ShowPrize();
  }

  // Also reached when the request failed: the reel was started before the request and is still
  // turning.
  spinnerEntry->ResetSpinner();
}

RoutineOf<std::shared_ptr<const SpinOpResponse>> SpinnerCommand::SendSpin() {
  const auto request = New<SpinOpRequest>();
  const SendOptions options{.message = StringTable::GetString("spinning..."), .minimumProgressPanelTime = 2};
  co_return co_await Send(this, request, options) ? request->response : nullptr;
}

/*
 * Shows what the last shot brought, once the game's result has arrived: prizes lead to ShowWin,
 * none to ShowMiss. Both load the chest's textures with LoadChest before they create the panel.
 * After a win, one click listener serves first AllowSkip, while the rows appear, and then the wait
 * for the closing click, so these two must not run at the same time. Packs among the prizes are
 * opened last, by a command of their own.
 */
#include "events/circle/WinnersCircleRewardsCommand.h"

#include "core/logging/DebugUtils.h"
#include "data/BundleLoader.h"
#include "data/LoadAssetsCommand.h"
#include "events/circle/WinnersCircleLogic.h"
#include "events/circle/WinnersCirclePackAssetConfig.h"
#include "net/records/WinnersCircleEvent.h"
#include "net/transport/ClientSession.h"
#include "play/shot/ShotResult.h"
#include "play/texts/UnitHelper.h"
#include "services/RateAppLogic.h"
#include "shop/gear/packs/MultiPackOpeningCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/session/PlayerHoleSession.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

static constexpr float kCloseToPrizeDistance = 50;  // feet

Routine WinnersCircleRewardsCommand::RunInternal() {
  // Without this wait, an empty reward list could just mean that the result hasn't arrived, and a
  // win would be shown as a miss.
  co_await Until([] { return ClientSession::Instance().gameEndResultObtained; });
  const WinnersCircleShotResult& won = GameLogic::WinnersCircleResult();
  if (won.rewards.empty()) co_return co_await ShowMiss();
  // The rewards are handed over in reverse: A, B, C appear as C, B, A.
  co_await ShowWin(won.targetId, {won.rewards.rbegin(), won.rewards.rend()});
}

// Without its textures the chest is plain, but its prizes are still shown.
RoutineOf<WinnersCircleRewardsCommand::Look> WinnersCircleRewardsCommand::LoadChest(int target) {
  Look look;
  const auto* pack = WinnersCirclePackAssetConfig::Instance().FindById(target);
  const auto assets = LoadAssetsCommand::Create(this);
  assets->importance = Importance::Decoration;
  assets->showProgress = true;
  if (pack) {
    assets->Add(pack->asset);
    co_await assets->RunAndWait();
  }
  BundleLoader* pictures = pack ? assets->GetBundleLoader(pack->asset) : nullptr;
  if (pictures) {
    look = {pictures->FindTexture("Basecolor"), pictures->FindTexture("Normal"), pictures->FindTexture("Metallic")};
  } else {
    DebugUtils::LogWarning("Unable to find sponsor pack config for Target with id: " + std::to_string(target));
    // This doesn't stop the command: the caller goes on with an empty Look, and only the result
    // tells of the failure.
    result = CommandResult::Error;
  }
  assets->Destroy();
  co_return look;
}

// ---- A chest is won

Routine WinnersCircleRewardsCommand::ShowWin(int target, std::vector<Reward> rewards) {
  const Look look = co_await LoadChest(target);
  rewardsPanel = OwnPanel(this, CreateWinnersCircleRewardsPanel());
  rewardsPanel->InitWin(look, target);
  if (target > 1) RateAppLogic::SetRateAppTrigger();
  co_await rewardsPanel->OpenBox();

  const auto clicks = rewardsPanel->CreateClickListener();
  rewardsPanel->skipSection->SetActive(true);
  const auto skipping = StartRoutine(AllowSkip(clicks));
  co_await rewardsPanel->ShowRewards(rewards);
  // Stopped before the wait below, as AllowSkip would otherwise take the click that should close
  // the panel.
  skipping->Stop();
  rewardsPanel->skipSection->SetActive(false);
  rewardsPanel->ShowContinue();
  // Drops clicks left over from skipping, so that they don't close the panel at once.
  clicks->PopAll();
  co_await clicks->NextOrBack();

  // ShowRewards got its own copy, so the list can be cut down to the packs here.
  std::erase_if(rewards, [](const Reward& reward) { return reward.type != Reward::Type::AddApparelPack; });
  if (rewards.empty()) co_return;
  rewardsPanel->gameObject->Destroy();  // its chest would stand where the packs' boxes appear
  const auto opening = MultiPackOpeningCommand::Create(this);
  for (const Reward& pack : rewards) opening->AddReward(pack);
  co_await Call(opening);
}
Routine WinnersCircleRewardsCommand::AllowSkip(Ref<ClickListener> clicks) {
  // Runs until ShowWin stops it, and discards clicks on anything but the skip section.
  for (;;) {
    co_await clicks;
    if (clicks->Pop() == rewardsPanel->skipSection) rewardsPanel->AccelerateAnimations();
  }
}

// ---- Nothing is won

Routine WinnersCircleRewardsCommand::ShowMiss() {
  const int target = WinnersCircleLogic::OutermostPrizeAvailableToPlayer();
  const auto* event = WinnersCircleLogic::CurrentWinnersCircleEvent();
  const auto shot = GameLogic::Game().ActivePlayerHoleSession().GetLastShotResult();
  // -1 also covers a missing event, so `event` can be used below.
  if (target < 0 || !shot) co_return;
  // The cup has no ring to reach: the distance to it counts.
  const float radius = target == 0 ? 0 : UnitHelper::InchesToFeet(float(event->targets[std::size_t(target)].radius));
  // A ball 65 feet from the pin and a ring of 240 inches, or 20 feet, give 45, which counts as
  // close; 75 feet give 55, which doesn't.
  const float missedPrizeBy = shot->distanceToPin - radius;

  const Look look = co_await LoadChest(target);
  rewardsPanel = OwnPanel(this, CreateWinnersCircleRewardsPanel());
  const auto clicks = rewardsPanel->CreateClickListener();
  if (missedPrizeBy < kCloseToPrizeDistance) {
    // A distance within the ring's radius gives a negative number here, which is shown as 0.
    rewardsPanel->InitNearMiss(look, target, std::max(missedPrizeBy, 0.0F));
  } else {
    rewardsPanel->InitMiss(look, target);
    co_await rewardsPanel->ShowTooFar();
  }
  co_await clicks->NextOrBack();
}

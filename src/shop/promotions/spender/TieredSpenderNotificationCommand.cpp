/*
 * Turns newer spending models into award screens, one at a time. The subscription's callback and
 * the faked console commands only write `pending`, and the loop in RunInternal is what consumes
 * it. Models that arrive while a screen is open or showing is held back overwrite each other, so
 * the player sees one screen for the newest state.
 */
#include "shop/promotions/spender/TieredSpenderNotificationCommand.h"

#include "data/MultiLoader.h"
#include "engine/data/Text.h"
#include "shop/promotions/spender/TieredSpenderAwardCommand.h"
#include "shop/promotions/spender/TieredSpenderBlockNotificationSectionCommand.h"
#include "shop/promotions/spender/TieredSpenderCommand.h"

Routine TieredSpenderNotificationCommand::RunInternal() {
  CommandHook::onCommand->Add(this, &TieredSpenderNotificationCommand::OnCommand);
  // OnUpdate is raised for every model that differs from the subscription's own, which stays empty.
  tieredSpenderCommand = TieredSpenderCommand::Create(this, TieredSpenderModel::Update(0, {}, {}));
  // emplace() starts from a blank movement, so one left by a faked update can't be mixed with the
  // new model.
  tieredSpenderCommand->OnUpdate.Add(this,
                                     [this](const TieredSpenderModel& model) { pending.emplace().model = model; });
  tieredSpenderCommand->Run();

  for (;;) {
    co_await NextFrame();
    // After loading, a round may start, which would close the award screen.
    if (!pending || TieredSpenderBlockNotificationSectionCommand::Any() || MultiLoader::IsAnyShown()) continue;
    const Movement movement =
        pending->IsValid() ? *pending : TieredSpenderLogic::GetCreditSpentMovement(pending->model);
    // Cleared before the screen is awaited, so that a model arriving meanwhile is kept for the
    // next pass.
    pending.reset();
    if (!movement.IsValid()) continue;
    // Nothing to animate is passed on as -1, the start value with which the progress bar shows the
    // credits at once.
    const std::int64_t from = movement.from == movement.to ? -1 : movement.from;
    co_await Call(TieredSpenderAwardCommand::Create(this, movement.model, from, movement.newRedeemableTier));
  }
}

void TieredSpenderNotificationCommand::OnCommand(const CommandHook::Words& words) {
  const std::string name = words.empty() ? "" : ToLower(words.front());
  if (name == "newtier" || name == "testtier") StartRoutine(FakeUpdate(name == "newtier"));
}

Routine TieredSpenderNotificationCommand::FakeUpdate(bool withNewTier) {
  const TieredSpenderModel model = co_await tieredSpenderCommand->WaitUpdate();
  if (!model.IsValid()) co_return;
  pending = Movement{model, 0, model.progression->creditsSpent, std::nullopt};
  // redeemableTier is a count: with 3 tiers reached, the last of them has index 2.
  const TieredSpenderModel::Tier* reached = model.FindTier(model.progression->redeemableTier - 1);
  if (withNewTier && reached) pending->newRedeemableTier = *reached;
}

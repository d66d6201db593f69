/*
 * Presents the spender's tier rewards in a panel and redeems them if the player asks for it. The
 * animations come first and can be skipped with a click; then the final buttons appear and one
 * click decides. After a successful redeem of a newly reached tier, the command calls itself once
 * more to show the next target. All phases share one click queue, so where it is emptied matters.
 */
#include "shop/promotions/spender/TieredSpenderAwardCommand.h"

#include "shop/promotions/bonus/RewardDelivery.h"
#include "shop/promotions/spender/TieredSpenderAwardPanel.h"
#include "shop/promotions/spender/TieredSpenderLogic.h"
#include "shop/promotions/spender/TieredSpenderRequests.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

Ref<TieredSpenderAwardCommand> TieredSpenderAwardCommand::Create(BaseCommand* parent, const TieredSpenderModel& model,
                                                                 std::int64_t from,
                                                                 const std::optional<Tier>& newRedeemableTier) {
  const auto command = TypedBaseCommand::Create(parent);
  command->model = model;
  command->from = from;
  command->newRedeemableTier = newRedeemableTier;
  return command;
}

// The pointer leads into this command's own members, so it holds as long as they aren't
// reassigned.
const TieredSpenderAwardCommand::Tier* TieredSpenderAwardCommand::FindDisplayTier() const {
  return newRedeemableTier ? &*newRedeemableTier : model.FindTargetTier();
}

// For a reached tier, returns all rewards of the next redeem.
std::vector<Reward> TieredSpenderAwardCommand::RewardsUpTo(const Tier& displayTier) const {
  if (!newRedeemableTier) return displayTier.rewards;
  std::vector<Reward> rewards;
  // Starts at redeemedTier itself: with 1 redeemed and a display tier at index 2, the rewards of
  // indexes 1 and 2 are joined. A negative value starts at 0.
  for (int index = std::max(model.progression->redeemedTier, 0); index <= model.GetTierIndex(displayTier); ++index) {
    const std::vector<Reward>& more = model.FindTier(index)->rewards;
    rewards.insert(rewards.end(), more.begin(), more.end());
  }
  return rewards;
}

Routine TieredSpenderAwardCommand::RunInternal() {
  // Set first, so that each early return below, and a failed redeem, counts as a plain close.
  result = Result::Close;
  const Tier* displayTier = FindDisplayTier();
  const std::vector<Reward> rewards = displayTier ? RewardsUpTo(*displayTier) : std::vector<Reward>();
  if (rewards.empty()) co_return;
  // A set newRedeemableTier also means that `displayTier` isn't null, so the order of the test
  // matters.
  const bool isNewTier = newRedeemableTier && model.CreditsToTier(*displayTier) <= 0;

  panel = OwnPanel(this, CreateTieredSpenderAwardPanel());
  TieredSpenderVisitor visitor;
  panel->ShowInitial(visitor, model, from, *displayTier, isNewTier);
  if (visitor.Failed()) co_return;
  clicks = panel->CreateClickListener();
  clicks->EnableDeviceKeys();
  co_await PlayUnlessSkipped(panel->PlayInitial());
  co_await PlayUnlessSkipped(panel->AnimatePrizes(rewards));

  // Until the final buttons are there, the back key must not reach the screen behind.
  clicks->DisableDeviceKeys();
  clicks->EnableDeviceKeys();
  // The follow-up started by Redeem has a command of this class as its parent and must not offer
  // another redeem.
  const bool canRedeem = model.CanRedeem() && !dynamic_cast<TieredSpenderAwardCommand*>(Parent());
  co_await panel->UpdateFinal(canRedeem, rewards);
  clicks->DisableDeviceKeys();
  // Drops the click that skipped the animations, which would otherwise be taken as the answer.
  clicks->PopAll();
  const Ref<GameObject> clicked = co_await clicks->NextOrBack();

  TieredSpenderLogic::MarkAsSeen(model);
  // Has to be asked while the panel still exists.
  const bool wantsRewards = panel->IsRedeemButton(clicked);
  co_await panel->Close();
  panel->Destroy();
  if (wantsRewards) co_await Redeem(isNewTier);
}

// The click stays in the queue, so that one skip holds for every phase.
Routine TieredSpenderAwardCommand::PlayUnlessSkipped(Routine phase) {
  // After a skip, later phases aren't started at all, and UpdateFinal brings up the end state.
  if (!clicks->IsEmpty()) co_return;
  const Ref<::Run> playing = StartRoutine(std::move(phase));
  while (!playing->HasEnded() && clicks->IsEmpty()) co_await NextFrame();
  playing->Stop();
}

Routine TieredSpenderAwardCommand::Redeem(bool isNewTier) {
  const auto redeem = co_await Call(RedeemTieredSpenderRewardsCommand::Create(this));
  if (redeem->result != ExecuteRequestCommand::Result::Success) co_return;
  // Recorded before the profile reloads, because the server has granted the rewards by then.
  result = Result::Success;
  co_await RewardDelivery::ReloadProfile(Ref<BaseCommand>(this));
  // Without a new tier the follow-up shows the target tier, and its own `isNewTier` is false, so
  // the chain ends there.
  if (isNewTier) co_await Call(Create(this, model, -1, std::nullopt));  // the next target
}

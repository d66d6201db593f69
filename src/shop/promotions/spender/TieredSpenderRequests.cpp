/*
 * Wraps the two server calls of the event as commands: loading the progress into a model, and
 * redeeming the reached tiers. Both leave their outcome in public fields for the caller to read
 * once the command has ended. Redeeming finishes by invalidating the manager's model, which no
 * longer matches the server.
 */
#include "shop/promotions/spender/TieredSpenderRequests.h"

#include "core/strings/StringTable.h"
#include "net/api/events/GetTieredSpenderProgressRequest.h"
#include "net/api/events/RedeemTieredSpenderRewardsRequest.h"
#include "net/transport/Send.h"
#include "shop/gear/packs/MultiPackOpeningCommand.h"
#include "shop/promotions/spender/TieredSpenderManagerCommand.h"

// Ends when the player closes the error dialog: retrying would show the same dialog forever.
Routine LoadTieredSpenderProgressCommand::RunInternal() {
  const auto request = New<GetTieredSpenderProgressRequest>();
  const std::string progress = StringTable::GetExpandedString("webrequest.tieredspender.GetTieredSpenderProgress");
  const SendOptions options{.message = progress,
                            .showProgress = !isQuiet,
                            .showFailureMessage = !isQuiet,
                            .allowCancel = CancelFlags::AfterError};
  // Leaves the model invalid but `hasNoEvent` false, so a caller can tell a failed load from the
  // absence of an event.
  if (!co_await Send(this, request, options)) co_return;
  const auto& definition = request->response->tieredSpenderDefinition;
  // A definition with an empty id counts as no event, just like a missing one.
  hasNoEvent = !definition || definition->id.empty();
  if (hasNoEvent) co_return;
  const auto progression = request->response->tieredSpenderProgression.value_or(TieredSpenderProgression());
  // The credits spent serve as the version, so a default progression stands in for a player who
  // has none yet.
  model = TieredSpenderModel::Update(progression.creditsSpent, *definition, progression);
}

Routine RedeemTieredSpenderRewardsCommand::RunInternal() {
  const auto request = New<RedeemTieredSpenderRewardsRequest>();
  const auto runner = ExecuteRequestCommand::Create(
      this, request, StringTable::GetExpandedString("webrequest.tieredspender.RedeemTieredSpenderRewardsRequest"));
  runner->allowCancel = CancelFlags::AfterError;
  result = (co_await Call(runner))->result;
  // Awaited, so the model is invalidated only after the player is through with the packs.
  if (result == ExecuteRequestCommand::Result::Success) co_await OpenPacks(request->response->rewards);
  // Also after a failure: perhaps the tier has been redeemed.
  if (auto* manager = TieredSpenderManagerCommand::Instance()) manager->Invalidate();
}

Routine RedeemTieredSpenderRewardsCommand::OpenPacks(std::vector<Reward> rewards) {
  std::vector<SponsorPackData> packs;
  for (const Reward& reward : rewards) {
    // Other rewards have nothing to open here. One reward may hold several packs, and all of them
    // go into a single opening.
    if (reward.type != Reward::Type::AddApparelPack) continue;
    packs.insert(packs.end(), reward.gearPacks.begin(), reward.gearPacks.end());
  }
  if (packs.empty()) co_return;
  const auto opening = MultiPackOpeningCommand::Create(this);
  opening->AddSponsorPacks(packs);
  co_await Call(opening);
}

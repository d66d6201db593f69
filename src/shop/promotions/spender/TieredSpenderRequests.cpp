#include "shop/promotions/spender/TieredSpenderRequests.h"

#include "core/strings/StringTable.h"
#include "net/api/events/GetTieredSpenderProgressRequest.h"
#include "net/api/events/RedeemTieredSpenderRewardsRequest.h"
#include "shop/gear/packs/MultiPackOpeningCommand.h"
#include "shop/promotions/spender/TieredSpenderManagerCommand.h"

static Ref<ExecuteRequestCommand> SpenderRunner(BaseCommand* parent, const Ref<Request>& request, const char* key) {
  const auto runner = ExecuteRequestCommand::Create(parent, request, StringTable::GetExpandedString(key));
  runner->allowCancel = ExecuteRequestCommand::AfterError;
  return runner;
}

Routine LoadTieredSpenderProgressCommand::RunInternal() {
  for (;;) {
    const auto request = New<GetTieredSpenderProgressRequest>();
    const auto runner =
        co_await Call(SpenderRunner(this, request, "webrequest.tieredspender.GetTieredSpenderProgress"));
    if (runner->result == ExecuteRequestCommand::Result::Canceled) co_return;
    if (runner->result == ExecuteRequestCommand::Result::Success) {
      const auto& definition = request->response->tieredSpenderDefinition;
      const auto progression = request->response->tieredSpenderProgression.value_or(TieredSpenderProgression());
      if (definition && !definition->id.empty()) {
        model = TieredSpenderModel::Update(progression.creditsSpent, *definition, progression);
      }
      co_return;
    }
    co_await NextFrame();
  }
}

Routine RedeemTieredSpenderRewardsCommand::RunInternal() {
  const auto request = New<RedeemTieredSpenderRewardsRequest>();
  const auto runner =
      co_await Call(SpenderRunner(this, request, "webrequest.tieredspender.RedeemTieredSpenderRewardsRequest"));
  result = runner->result;
  if (result != ExecuteRequestCommand::Result::Success) co_return;

  std::vector<SponsorPackData> packs;
  for (const Reward& reward : request->response->rewards) {
    if (reward.type != Reward::Type::AddApparelPack) continue;
    packs.insert(packs.end(), reward.gearPacks.begin(), reward.gearPacks.end());
  }
  if (!packs.empty()) {
    const auto opening = MultiPackOpeningCommand::Create(this);
    opening->AddSponsorPacks(packs);
    co_await Call(opening);
  }
  if (auto* manager = TieredSpenderManagerCommand::Instance()) manager->Invalidate();
}

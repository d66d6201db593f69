/*
 * Steps shared by the flows that hand out rewards: waiting for a click, setting up a ranked round,
 * crediting a reward and opening packs. They keep no state of their own; the calling command is
 * passed in as `section` where a step needs a parent or an owner.
 */
#include "progression/rewards/RewardSection.h"

#include "net/api/game/GameSetupRequest.h"
#include "play/game/flow/GameSetupSteps.h"
#include "services/adverts/ShowInterstitialAdVideoCommand.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "shop/gear/packs/MultiPackOpeningCommand.h"
#include "social/inbox/ItemInboxRecords.h"
#include "state/player/BalanceMark.h"
#include "state/player/PlayerLogic.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/Covered.h"

namespace RewardSection {

// Takes a single click and then detaches the listener from all its buttons, so create a new
// listener for the next wait.
RoutineOf<Ref<GameObject>> NextClick(Ref<ClickListener> clicks) {
  co_await clicks;
  const auto clicked = clicks->Pop();
  clicks->DetachAll();
  co_return clicked;
}

Ref<GameSetupRequest> RankedRoundOn(const std::string& courseId) {
  const auto request = New<GameSetupRequest>();
  request->gameMode = GameMode::Ranked;
  request->gameType = GameType::StrokePlay;
  request->courseId = courseId;
  request->holes = "full_18";
  return request;
}

// Returns true only if the game is ready to start. If other clubs are wanted, it shows the
// equipment screen and still returns false, so the caller has to start the setup again.
RoutineOf<bool> SetUpGame(Ref<BaseCommand> section, Ref<GameSetupRequest> request, Ref<BasePanel> menuPanel,
                          Ref<BasePanel> sectionPanel) {
  const GameCreation creation = co_await CreateGame(section, request);
  if (creation == GameCreation::Ready) {
    ShowInterstitialAdVideoCommand::Prepare(InterstitialAdVideoPlacement::LoadGame);
  } else if (creation == GameCreation::OtherClubsWanted) {
    // Lives until the equipment screen has ended, because the call below is awaited inside the
    // same block.
    const Covered below{menuPanel, sectionPanel};
    co_await Call(TopEquipmentCommand::CreateWithoutZazUrazLink(section));
  }
  co_return creation == GameCreation::Ready;
}

// Other types pass through without effect, so callers can hand over every reward without sorting
// them first.
void CreditReward(const ItemInboxAttachment& reward, const BalanceMark& balance) {
  if (reward.type == AttachmentType::AddCoins) balance.AddCoins(reward.quantity);
  if (reward.type == AttachmentType::AddXp) PlayerLogic::AddExperience(reward.quantity);
}

// The command has no parent, so that nothing suspends it. The section owns and ends it.
Routine OpenPacks(Ref<BaseCommand> section, std::vector<ItemInboxMessageAttachment> rewards) {
  // Works on the routine's own copy, so the caller's list keeps its other rewards. With coins and
  // two packs, the two packs remain; with coins alone, no command is created.
  std::erase_if(rewards, [](const auto& reward) { return reward.type != AttachmentType::AddApparelPack; });
  if (rewards.empty()) co_return;
  const auto opening = section->Own(MultiPackOpeningCommand::Create(nullptr));
  // All packs are added before the command runs, so one opening covers them together.
  for (const auto& reward : rewards) opening->AddSponsorPacks(reward.gearPacks);
  co_await Call(opening);
}
}  // namespace RewardSection

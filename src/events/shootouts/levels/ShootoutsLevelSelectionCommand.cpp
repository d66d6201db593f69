/*
 * Runs the choice of a level: it opens the panel, then handles news and clicks in a loop until a
 * result is set. A handler ends the command by setting result, and keeps the panel open by leaving
 * it none. Joining runs as a sub-command; when it fails, the active shootout is reloaded before
 * the player is told why, because the player may already have a level or the joining phase may be
 * over.
 */
#include "events/shootouts/levels/ShootoutsLevelSelectionCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "events/shootouts/flow/ShootoutsLoading.h"
#include "events/shootouts/levels/ShootoutsLevelsPanel.h"
#include "events/shootouts/prizes/ShootoutsPrizeDetails.h"
#include "events/shootouts/rules/ShootoutsRulesCommand.h"
#include "events/shootouts/theme/ShootoutsThemeCommands.h"
#include "net/errors/ErrorDialogCommand.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "ui/OwnPanel.h"

using Result = ShootoutsCommandResult;
using StringTable::GetExpandedString;

RoutineOf<bool> ShootoutsLevelSelectionCommand::GetDependencies() {
  // The panel and Join read the active shootout data without a null check, so it has to be loaded
  // before the command runs.
  return Need<ShootoutsLoadActiveCommand, ShootoutsLoadPrizesCommand, ShootoutsLoadBundle>();
}
void ShootoutsLevelSelectionCommand::Cleanup() {
  // Either can be null here, since a player who can't join is turned away before they are created.
  if (shootoutsLevelsPanel) shootoutsLevelsPanel->Destroy();
  if (watch) watch->End();
  watch = nullptr;
}

Routine ShootoutsLevelSelectionCommand::RunShootoutsCommand() {
  if (!CanJoin()) {
    result = CantJoinResult();
    co_return;
  }
  watch = ShootoutsWatch::Begin(this);
  shootoutsLevelsPanel = OwnPanel(this, CreateShootoutsLevelsPanel());
  ShootoutsComponentVisitor visitor;
  shootoutsLevelsPanel->Init(visitor, shootoutsNavSession);
  // A panel that failed to build is not used further; Cleanup destroys it.
  if (visitor.failed) {
    result = Result::CreateCommandErrorResult(visitor);
    co_return;
  }
  ShowPhase();
  while (result.IsNone()) {
    // News is taken before the next wait, so that changes which came while a click was being
    // handled are shown first. The continue tests result again, which ShowNews may have set.
    if (watch->TakeNews()) {
      ShowNews();
      continue;
    }
    const Ref<GameObject> clicked = co_await watch->NextOrBack(shootoutsLevelsPanel->CurrentClicks());
    // The wait can also end without a click; the loop then looks for news again.
    if (clicked) co_await HandleClick(clicked);
  }
}

// ---- Joining phase
bool ShootoutsLevelSelectionCommand::CanJoin() const { return shootoutsNavSession->IsActiveShootoutJoinable(); }
Result ShootoutsLevelSelectionCommand::CantJoinResult() const {
  const bool isPreview =
      shootoutsNavSession->GetShootoutPlayerStatus() == ShootoutsModel::ShootoutPlayerStatus::Preview;
  return Result::CreateRefusalResult(GetExpandedString(isPreview ? "Shootouts.NotStarted" : "Shootouts.JoiningOver"));
}
Routine ShootoutsLevelSelectionCommand::Reload() {
  GetShootoutsModel()->ClearActiveShootoutData();
  co_await RunSubCommand<ShootoutsLoadActiveCommand>();
  // ShowNews reads the data just loaded, so it is skipped if the load has already ended this
  // command with a result.
  if (result.IsNone()) ShowNews();
}
void ShootoutsLevelSelectionCommand::ShowNews() {
  // Checked before CanJoin: a player who has a level succeeds even when joining is over.
  if (!shootoutsNavSession->IsPlayerNeedsToSelectSection()) {  // joined on another device
    result = Result::Success();
  } else if (CanJoin()) {
    ShowPhase();
  } else {
    result = CantJoinResult();
  }
}
void ShootoutsLevelSelectionCommand::ShowPhase() {
  // Needs an active phase. Both callers have checked CanJoin before they get here.
  const auto phase = *GetShootoutsModel()->GetActivePhase();
  const bool isCounting = phase.type == ShootoutsModel::Phase::Type::Processing;
  shootoutsLevelsPanel->UpdateComponents(isCounting, phase.end);
}

// ---- Clicks
Routine ShootoutsLevelSelectionCommand::HandleClick(Ref<GameObject> clicked) {
  using Archetype = ShootoutsButton::ArchetypeType;
  // The back key stands for no button of the panel, so it is sorted out before the click is looked
  // up as a ShootoutsButton.
  if (clicked == ApplicationEventManager::AndroidBackKeyObject()) {
    result = Result::Canceled();
    co_return;
  }
  switch (ShootoutsButton::Of(clicked)) {
    case Archetype::LevelSelect: co_return co_await Join(clicked->FindInParents<ShootoutsLevelCard>()->sectionId);
    case Archetype::LevelTab: shootoutsLevelsPanel->SelectTab(clicked); co_return;
    case Archetype::LevelInfoRules: {
      const auto rules = CreateShootoutsSubCommand<ShootoutsRulesCommand>();
      rules->triggeredByButton = true;
      co_await Call(rules);  // returns here even if the rules were dismissed
      co_return;
    }
    case Archetype::LandingPrizePopupInfo:
      shootoutsLevelsPanel->UpdateHighlightedCell(clicked->FindInParents<ShootoutsPrizeCell>());
      co_return;
    case Archetype::LandingPrizeBallDetailCard:
    case Archetype::LandingPrizeDetailCard:
      co_return co_await RunAndWaitPrompt(ShootoutsItemDetailCardCommand::Create(this, clicked));
    default: co_return;
  }
}

// The id is taken by value because the routine waits before using it, and a reference to the
// card's string could be gone by then.
Routine ShootoutsLevelSelectionCommand::Join(std::string sectionId) {
  if (!co_await IsMultiplayerOpen()) co_return;  // The player would pay for rounds that can't be played.
  const auto join = CreateShootoutsSubCommand<ShootoutsJoinCommand>();
  join->sectionId = std::move(sectionId);
  // Read before the join runs, since a successful join clears the active data.
  join->playerStatus = GetShootoutsModel()->activeShootoutData->shootoutPlayerResults.playerState.status;
  co_await HandleJoin(co_await Call(join));
}
Routine ShootoutsLevelSelectionCommand::HandleJoin(Ref<ShootoutsJoinCommand> join) {
  using Joining = ShootoutsJoinCommand::DetailedResult;
  const auto tell = [this](const char* header, const char* text) {
    return Call(ErrorDialogCommand::Create(this, GetExpandedString(header), GetExpandedString(text)));
  };
  // No reload on this path: the join has cleared the active data, and whatever needs it next has
  // to load it.
  if (join->detailedResult == Joining::Joined) {
    result = join->result;
    co_return;
  }
  co_await Reload();  // The server also refuses players who have already joined.
  // Set when the reload failed, the player turned out to have a level, or joining has ended. The
  // refusal no longer matters then.
  if (!result.IsNone()) co_return;
  switch (join->detailedResult) {
    case Joining::Refused: co_await tell("error.header.sorry", "error.text.unexpected"); break;
    case Joining::InvalidSection: co_await tell("Shootouts.NotEligible", "Shootouts.minRequirements"); break;
    case Joining::NotEnoughCoins:
    case Joining::NotEnoughCredits: co_await BuyCoinsOrCredits(join->detailedResult); break;
    default: break;  // the error has already been shown
  }
}
Routine ShootoutsLevelSelectionCommand::BuyCoinsOrCredits(ShootoutsJoinCommand::DetailedResult lacking) {
  // Anything but NotEnoughCoins is taken as a lack of credits, so only these two reasons may be
  // passed in. The purchase doesn't repeat the join: result stays none and the player presses the
  // button again.
  const bool isCoins = lacking == ShootoutsJoinCommand::DetailedResult::NotEnoughCoins;
  co_await HideRunAndWait(shootoutsLevelsPanel, Ref<BaseCommand>(PurchaseFlowCommand::CreateForShortBalance(
                                                    this, isCoins ? InAppSubPanel::Coins : InAppSubPanel::Credits)));
}

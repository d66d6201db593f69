/*
 * Shows the rules panel and waits until the player finishes or leaves it. RunShootoutsCommand
 * creates and fills the panel, then reads clicks until one of them sets the result; after that the
 * tutorial checkpoint is set and saved. Cleanup destroys the panel.
 */
#include "events/shootouts/rules/ShootoutsRulesCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "events/shootouts/flow/ShootoutsLoading.h"
#include "events/shootouts/rules/ShootoutsRulesPanel.h"
#include "progression/SetPlayerMobileProgressionCommand.h"
#include "tutorial/state/SetFteCheckpointCommand.h"
#include "ui/OwnPanel.h"

using Result = ShootoutsCommandResult;

bool ShootoutsRulesCommand::ShouldRun() {
  return FTELogic::ShowShootoutRules() && (triggeredByButton || shootoutsNavSession->IsPlayerFirstLaunch());
}
// The panel reads the active shootout's data without a null check, so it has to be loaded first.
RoutineOf<bool> ShootoutsRulesCommand::GetDependencies() { return Need<ShootoutsLoadActiveCommand>(); }
void ShootoutsRulesCommand::Cleanup() {
  // Null if the command ended before it made a panel.
  if (shootoutsRulesPanel) shootoutsRulesPanel->Destroy();
}

Routine ShootoutsRulesCommand::RunShootoutsCommand() {
  using Archetype = ShootoutsButton::ArchetypeType;
  shootoutsRulesPanel = OwnPanel(this, CreateShootoutsRulesPanel());
  ShootoutsComponentVisitor visitor;
  shootoutsRulesPanel->Init(visitor, shootoutsNavSession);
  if (visitor.failed) {
    // Leaves before the checkpoint is set, so rules that couldn't be shown don't count as read.
    result = Result::CreateCommandErrorResult(visitor);
    co_return;
  }
  const auto clicks = shootoutsRulesPanel->CreateClickListener();
  // Clicks on other buttons leave the result at None, and the loop waits for the next one.
  while (result.IsNone()) {
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    const Archetype archetype = ShootoutsButton::Of(clicked);
    const bool isBack = clicked == ApplicationEventManager::AndroidBackKeyObject();
    if (archetype == Archetype::RulesDone) result = Result::Success();
    if (archetype == Archetype::RulesDismissed || isBack) result = Result::Canceled();
  }
  co_await SetShootoutRulesFteComplete();
}

// The rules count as read even if the player dismissed them.
Routine ShootoutsRulesCommand::SetShootoutRulesFteComplete() {
  SetFteCheckpointCommand::CreateForModular(nullptr, FTELogic::Module::ShootoutRules)->RunAndDestroy();
  co_await SetPlayerMobileProgressionCommand::TryPersistLocal(Ref<BaseCommand>(this));
}

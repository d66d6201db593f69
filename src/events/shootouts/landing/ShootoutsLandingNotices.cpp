/*
 * Runs the small notices around a shootout. Each command creates a ShootoutsNoticePanel, keeps it
 * in `panel` and waits for clicks until it can set `result`; Cleanup then destroys the panel. The
 * simple notices share ShowUntil, while the wait room has its own loop, because it can also end
 * through news about the shootout.
 */
#include "events/shootouts/landing/ShootoutsLandingNotices.h"

#include "core/events/ApplicationEventManager.h"
#include "events/shootouts/flow/ShootoutsLoading.h"
#include "ui/OwnPanel.h"

using Archetype = ShootoutsButton::ArchetypeType;
using Result = ShootoutsCommandResult;

// The three notices share one class and differ only in their template, which is why the class
// declares its buttons and timer as optional.
PANEL(CreateShootoutsLandingWaitRoomPanel, ShootoutsNoticePanel, "Shootouts/Landing/ShootoutsLandingWaitRoomPanel",
      BaseWidth)
PANEL(CreateShootoutsLandingTiebreakerPanel, ShootoutsNoticePanel, "Shootouts/Landing/ShootoutsLandingTiebreakerPanel",
      BaseWidth)
PANEL(CreateShootoutsLandingWelcomePanel, ShootoutsNoticePanel, "Shootouts/Landing/ShootoutsLandingWelcomePanel",
      BaseWidth)

Ref<ClickListener> ShootoutsNoticePanel::CreateClickListener() const {
  const auto clicks = New<ClickListener>();
  ShootoutsButton::ListenTo(gameObject, *clicks);
  return clicks;
}
void ShootoutsNoticePanel::CountDownTo(const DateTime& end) {
  // Does nothing for a template without a timer.
  if (timer) timer->InitAndStartTimer(end);
}

void ShootoutsNoticeCommand::Cleanup() {
  // The panel is null if the command ends before it has shown one.
  if (panel) panel->Destroy();
}
// Waits for the given close button or the back key and ignores other clicks. Both ways out count
// as success, as there is nothing to cancel in a notice.
Routine ShootoutsNoticeCommand::ShowUntil(Ref<ShootoutsNoticePanel> notice, Archetype close) {
  panel = OwnPanel(this, notice);
  const auto clicks = panel->CreateClickListener();
  for (;;) {
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    if (clicked == ApplicationEventManager::AndroidBackKeyObject() || ShootoutsButton::Of(clicked) == close) break;
  }
  result = Result::Success();
}

// ---- Before the first round
bool ShootoutsLandingWaitRoomCommand::IsPreview() const {
  return shootoutsNavSession->GetShootoutPlayerStatus() == ShootoutsModel::ShootoutPlayerStatus::Preview;
}
RoutineOf<bool> ShootoutsLandingWaitRoomCommand::GetDependencies() { return Need<ShootoutsLoadActiveCommand>(); }
void ShootoutsLandingWaitRoomCommand::Cleanup() {
  // Extends the base cleanup, which still has to destroy the panel. The watch is null if the
  // routine never began, and it is reset so that a second call doesn't end it twice.
  ShootoutsNoticeCommand::Cleanup();
  if (watch) watch->End();
  watch = nullptr;
}
Routine ShootoutsLandingWaitRoomCommand::RunShootoutsCommand() {
  watch = ShootoutsWatch::Begin(this);
  panel = OwnPanel(this, CreateShootoutsLandingWaitRoomPanel());
  panel->CountDownTo(GetShootoutsModel()->GetActivePhase()->end);
  const auto clicks = panel->CreateClickListener();
  while (result.IsNone()) {
    // News is checked before each wait, so that a change which is already known isn't slept
    // through. News that leaves the player in preview only restarts the loop.
    if (watch->TakeNews()) {
      if (!IsPreview()) result = Result::Success();
      continue;
    }
    const Ref<GameObject> clicked = co_await watch->NextOrBack(clicks);
    // Unlike in the other notices, the back key cancels here, because the shootout hasn't opened
    // for the player yet. Other clicks have no effect.
    if (clicked == ApplicationEventManager::AndroidBackKeyObject()) result = Result::Canceled();
  }
}

// ---- Other notices
Routine ShootoutsLandingTiebreakerCommand::RunShootoutsCommand() {
  return ShowUntil(CreateShootoutsLandingTiebreakerPanel(), Archetype::LandingTiebreakerClose);
}
RoutineOf<bool> ShootoutsLandingWelcomeCommand::GetDependencies() { return Need<ShootoutsLoadActiveCommand>(); }
Routine ShootoutsLandingWelcomeCommand::RunShootoutsCommand() {
  return ShowUntil(CreateShootoutsLandingWelcomePanel(), Archetype::LandingWelcomeClose);
}

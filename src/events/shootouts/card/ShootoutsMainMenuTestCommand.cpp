/*
 * Runs the shootout's card for as long as it can be shown. After the first drawing, a loop waits
 * for news from the watch or for a click. News redraws the card, or reloads the shootout if it has
 * ended; a click hands a deep link to the owner. The loop ends as soon as `result` is set, which
 * `ShowCard` does when the display reports a failure.
 */
#include "events/shootouts/card/ShootoutsMainMenuTestCommand.h"

#include "events/shootouts/flow/ShootoutsLoading.h"
#include "events/shootouts/model/ShootoutsLogic.h"
#include "events/shootouts/theme/ShootoutsThemeCommands.h"
#include "events/shootouts/views/ShootoutsButton.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"

using Result = ShootoutsCommandResult;

Ref<ShootoutsMainMenuTestCommand> ShootoutsMainMenuTestCommand::Create(BaseCommand* parent,
                                                                       const ShootoutsModelPtr& model,
                                                                       GetDisplay getDisplay, OnDeepLink onDeepLink) {
  const auto command = CreateShootoutsRootCommand<ShootoutsMainMenuTestCommand>(parent, model);
  command->getShootoutsMainMenuDisplay = std::move(getDisplay);
  // The card is a side element, so neither progress nor failure dialogs may interrupt the screen
  // around it.
  command->shootoutsNavSession->hidesFailures = command->shootoutsNavSession->hidesProgress = true;
  command->onDeepLink = std::move(onDeepLink);
  return command;
}

RoutineOf<bool> ShootoutsMainMenuTestCommand::GetDependencies() {
  return Need<ShootoutsLoadActiveCommand, ShootoutsLoadBundle>();
}
bool ShootoutsMainMenuTestCommand::HasEnded() const {
  const auto phase = GetShootoutsModel()->GetActivePhase();
  // Without an active phase this is false, and `ShowCard` gets to deal with the missing phase.
  return phase && phase->EndedOrEndedProcessing();
}
// After a shootout has ended, the player's profile names the next one as soon as there is one.
Routine ShootoutsMainMenuTestCommand::FollowToNext() {
  const ShootoutsModelPtr model = GetShootoutsModel();
  const auto profile = New<GetProfileRequest>(ClientSession::Instance().userId);
  profile->suppressEvents = true;
  // If the request fails the model stays as it is, and the old shootout is reloaded.
  if (!co_await Send(this, profile, inSilence)) co_return;
  const std::string& next = profile->response->shootoutId;
  // No id, or the same one, means that there is no successor yet.
  if (next.empty() || next == model->activeShootoutId) co_return;
  // The old shootout's data goes before the new id is set; the model and the client session must
  // then name the same shootout.
  model->Clear();
  model->activeShootoutId = ClientSession::Instance().activeShootoutId = next;
}
void ShootoutsMainMenuTestCommand::Cleanup() {
  // The base class can call this more than once, for instance after the run and again on
  // destruction, so a missing watch is fine.
  if (watch) watch->End();
  watch = nullptr;
}

Routine ShootoutsMainMenuTestCommand::RunShootoutsCommand() {
  if (!ShootoutsLogic::PlayerHasAccessToShootoutLandingPage()) {
    result = Result::Canceled();
    co_return;
  }
  watch = ShootoutsWatch::Begin(this);
  if (HasEnded()) {
    co_await Reload();
  } else {
    ShowCard();
  }
  // The first drawing or loading may already have ended the command.
  if (!result.IsNone()) co_return;
  // Created once, after the card was drawn, and used for all waits in the loop.
  const auto clicks = getShootoutsMainMenuDisplay()->CreateClickListener();
  while (result.IsNone()) {
    co_await UntilResumed();
    if (watch->TakeNews()) {
      if (HasEnded()) {
        co_await Reload();
      } else {
        ShowCard();
      }
      // Goes back to the loop's condition, because the redraw may have set `result`.
      continue;
    }
    const Ref<GameObject> clicked = co_await watch->Next(clicks);
    // An empty result isn't a click; the next pass looks for news again.
    if (clicked) HandleClick(clicked);
  }
}
void ShootoutsMainMenuTestCommand::ShowCard() {
  ShootoutsComponentVisitor visitor;
  getShootoutsMainMenuDisplay()->Init(visitor, shootoutsNavSession, shootoutsNavSession->PlayerLandingPageAvailable());
  if (visitor.failed) {
    result = Result::Canceled();
  } else {
    // Round notices are looked for after a successful drawing only.
    CheckRoundNotification();
  }
}
void ShootoutsMainMenuTestCommand::CheckRoundNotification() const {
  if (!onDeepLink) return;
  if (const auto link = ShootoutsLogic::CheckRoundNotification(*GetShootoutsModel())) onDeepLink(link);
}
Routine ShootoutsMainMenuTestCommand::Reload() {
  // Must precede the clearing below, because `HasEnded` reads the phase from the model.
  if (HasEnded()) co_await FollowToNext();
  GetShootoutsModel()->ClearActiveShootoutData();
  co_await RunSubCommand<ShootoutsLoadActiveCommand>();
  co_await UntilResumed();
  // A failed load has set `result`, and then there is nothing to draw.
  if (result.IsNone()) ShowCard();
}
// While the player is on another screen, a notice shown here would be lost.
Routine ShootoutsMainMenuTestCommand::UntilResumed() {
  while (IsSuspended()) co_await NextFrame();
}

void ShootoutsMainMenuTestCommand::HandleClick(const GameObject* clicked) const {
  const bool isCard = ShootoutsButton::Of(clicked) == ShootoutsButton::ArchetypeType::MainMenu;
  // Availability is asked again here, since it may have changed after the card was drawn.
  if (!isCard || !onDeepLink || !shootoutsNavSession->PlayerLandingPageAvailable()) return;
  const auto link = std::make_shared<ShootoutDeepLink>();
  link->shootoutId = GetShootoutsModel()->activeShootoutId;
  onDeepLink(link);
}

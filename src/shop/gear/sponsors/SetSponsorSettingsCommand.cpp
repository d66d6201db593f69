/*
 * Decides whether the last sponsor is activated automatically, offered to the player or left
 * alone. In a game, RunInternal tries AutomaticAction first, then checks the daily limit, and only
 * then asks. Outside a game it goes straight to the panel for the preferences. Activate is the one
 * place that sets result and resultCost, both for the automatic and the manual way.
 */
#include "shop/gear/sponsors/SetSponsorSettingsCommand.h"

#include "core/logging/DebugUtils.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/text/SteadyTime.h"
#include "engine/files/Settings.h"
#include "shop/gear/SponsorLogic.h"
#include "shop/gear/sponsors/ActivateSponsorCommand.h"
#include "shop/gear/sponsors/ForgotSponsorshipPanel.h"
#include "shop/gear/sponsors/SponsorPreferences.h"
#include "state/devices/SwingTraits.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/session/SessionLogic.h"
#include "tutorial/state/FTELogic.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

// The session may be missing, so it is tested before its score and last shot are read.
static bool IsBeforeFirstShot() {
  const auto own = GameLogic::LocalMultiplayerSession();
  return GameLogic::CurrentHoleIndex() == 0 && own && own->totalScore == 0 && !own->GetLastShotResult();
}

// Saved in the settings, because the player may rejoin a game after restarting the client.
static bool WasAskedInThisGame() {
  return Settings::Text(PlayerPrefsKey::gameWithSponsorQuestion) == GameLogic::Game().gameId;
}

Ref<SetSponsorSettingsCommand> SetSponsorSettingsCommand::Create(BaseCommand* parent, double secondsToAnswer) {
  const auto command = TypedBaseCommand::Create(parent);
  command->secondsToAnswer = secondsToAnswer;
  return command;
}

// RunInternal does not repeat these checks, so call this before creating the command in a game.
bool SetSponsorSettingsCommand::CanSelectSponsor() {
  return FTELogic::IsMandatoryFteComplete() && GameLogic::Round().hasExtras && IsBeforeFirstShot() &&
         !SponsorLogic::HasActiveSponsor() && CurrentSwing().usesGear && GameLogic::IsCoinGame() &&
         SponsorLogic::HasReachedSponsorshipLevel() && !WasAskedInThisGame();
}

Routine SetSponsorSettingsCommand::RunInternal() {
  const bool inGame = SessionLogic::InGame();
  if (inGame) {
    // An automatic attempt ends the command even if the activation fails. Then result stays
    // NotUsed, and no question follows.
    if (const Result action = AutomaticAction(); action != Result::NotUsed) co_return co_await Activate(action);
    if (WasRemindedRecently()) co_return;
  }
  // Date and game are noted before the question, so they count even if the countdown ends the
  // command without an answer.
  SponsorLogic::MarkCoolDownDate();
  if (inGame) Settings::SetText(PlayerPrefsKey::gameWithSponsorQuestion, GameLogic::Game().gameId);
  co_await Ask(inGame);
  // Runs after each answer, so changed preferences are kept even if the player declines the
  // sponsor.
  co_await Call(SponsorPreferences::CreateSaveCommand(this));
  sponsorSettingsPanel->Destroy();
}

// A free sponsorship is activated under either automatic option. One that costs credits needs
// PurchaseUse; with the other option this returns NotUsed, and the player is asked.
SetSponsorSettingsCommand::Result SetSponsorSettingsCommand::AutomaticAction() {
  const auto option = OptionsLogic::SponsorActivateOption();
  if (option == OptionsLogic::AutoActivateOption::None || !ActivateSponsorCommand::CanBeAfforded())
    return Result::NotUsed;
  if (SponsorLogic::CanBeActivated()) return Result::AutoActivated;
  return option == OptionsLogic::AutoActivateOption::PurchaseUse ? Result::AutoPurchased : Result::NotUsed;
}

// Without automatic activation, a sponsorship that costs credits is offered at most once a day.
bool SetSponsorSettingsCommand::WasRemindedRecently() {
  const bool isAutomatic = OptionsLogic::SponsorActivateOption() != OptionsLogic::AutoActivateOption::None;
  if (isAutomatic || SponsorLogic::CanBeActivated() || !SponsorLogic::HasCooldownDate()) return false;
  DebugUtils::Log("Cooldown period for sponsor activation display");
  // A reminder 23 hours ago suppresses the question, while one exactly 24 hours ago does not.
  return (DateTime::UtcNow() - SponsorLogic::GetCoolDownDate()).TotalHours() < 24;
}

Routine SetSponsorSettingsCommand::Ask(bool inGame) {
  sponsorSettingsPanel = OwnPanel(this, CreateForgotSponsorshipPanel());
  sponsorSettingsPanel->Init(inGame);
  // Runs beside the wait for a click. In other games the timer is null, and the player has no
  // limit.
  const Ref<::Run> timer = SessionLogic::IsMultiplayerGame() ? StartRoutine(CountDown()) : nullptr;
  const auto clicks = sponsorSettingsPanel->CreateClickListener();
  const Ref<GameObject> clicked = co_await clicks->NextOrBack();
  if (timer) timer->Stop();  // must not end the command during the purchase
  // Other answers, such as cancel or save, spend nothing and lead on to saving the preferences.
  if (clicked->name == "ButtonRefreshSponsor" || clicked->name == "ButtonActivateSponsor")
    co_await Activate(Result::ManuallyUpdated);
}

// Limits the time to answer, because the other players are waiting.
Routine SetSponsorSettingsCommand::CountDown() {
  constexpr double timerDelay = 0.5;
  // A fixed point on the steady clock, so the time left does not depend on the frame rate or on
  // changes to the system clock.
  const SteadyTime resumeTimeout = SteadyNow() + TimeSpan::FromSeconds(secondsToAnswer);
  co_await Seconds(timerDelay);
  sponsorSettingsPanel->ShowTimer();
  for (const Seconds wait(secondsToAnswer); wait.KeepWaiting(); co_await NextFrame()) {
    sponsorSettingsPanel->SetTimeLeft(resumeTimeout - SteadyNow());
  }
  // Ends the whole command, not just this routine, which is why Ask stops the timer after a click.
  Exit();
}

Routine SetSponsorSettingsCommand::Activate(Result action) {
  const auto activation = co_await Call(ActivateSponsorCommand::Create(this, SponsorLogic::LastActiveSponsorCode()));
  // A missing balance or a failed request leaves result at NotUsed and resultCost at 0.
  if (!activation->isActivated) co_return;
  resultCost = activation->cost;
  result = action;
}

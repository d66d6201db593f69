/*
 * Draws the shootout's card from the session's state. `Init` finds the active phase, `LookOf`
 * turns the player's status into three texts and an end time, and `Show` puts them on the labels.
 * Problems are reported to the visitor instead of being thrown, and the caller must check its
 * `failed` flag afterwards.
 */
#include "events/shootouts/card/ShootoutsMainMenuEntry.h"

#include "core/strings/StringTable.h"
#include "engine/ui/Label.h"
#include "events/shootouts/flow/ShootoutsComponentVisitor.h"
#include "events/shootouts/model/ShootoutsNavSession.h"

using FailId = ShootoutsComponentVisitor::FailId;
using Phase = ShootoutsModel::Phase;
using PlayerStatus = ShootoutsModel::ShootoutPlayerStatus;
using StringTable::GetString;

// The number is part of the key: round 2 reads "Shootouts.RoundName2".
static std::string NameOfRound(std::int32_t round) { return GetString("Shootouts.RoundName" + ToText(round)); }

// Text for what the player can do in the current round
static std::string CallOutOf(const ShootoutsNavSession& session) {
  using Action = ShootoutsNavSession::ShootoutMainMenuCalloutAction;
  const auto& player = session.model->activeShootoutData->shootoutPlayerResults.playerState;
  switch (session.GetShootoutMainMenuCalloutAction()) {
    case Action::EnterShootout: return GetString("Shootouts.EnterShootout");
    case Action::ContinueShootout:
      // The total is derived: 4 holes played and 5 still to play give "Completed" 4 and "Total" 9.
      return StringTable::GetExpandedString("Shootouts.ContinueShootout",
                                            {{"Completed", ToText(player.holesPlayedCount)},
                                             {"Total", ToText(player.holesPlayedCount + player.holesToPlayCount)}});
    case Action::AllHoleCompletedCheckStatus: return GetString("Shootouts.AllHoleCompletedCheckStatus");
    case Action::Disqualified: return GetString("Shootouts.Disqualified");
    // For the remaining actions the label stays empty.
    default: return {};
  }
}

ShootoutsMainMenuEntry::Look ShootoutsMainMenuEntry::LookOf(ShootoutsComponentVisitor& visitor,
                                                            const ShootoutsNavSession& session, const Phase& phase) {
  const PlayerStatus status = session.GetShootoutPlayerStatus();
  const std::string starts = GetString("Shootouts.RoundStarts"), round = NameOfRound(phase.roundNumber);
  switch (status) {
    // The preview names round 1 whatever the phase's own number, and counts down to the end of the
    // preview.
    case PlayerStatus::Preview: return {starts, NameOfRound(1), GetString("Generic.ComingSoon"), phase.end};
    // While a round is active these statuses share one look; the call to action is what tells them
    // apart.
    case PlayerStatus::ActiveRoundNotJoined:
    case PlayerStatus::ActiveRoundActivePlayer:
    case PlayerStatus::ActiveRoundActivePlayerPendingStart:
    case PlayerStatus::ActiveRoundComplete:
    case PlayerStatus::ActiveRoundDisqualifiedPlayer:
      return {GetString("Shootouts.RoundEnds"), round, CallOutOf(session), phase.end};
    case PlayerStatus::EndedRoundProcessing:
    case PlayerStatus::Downtime: {
      // Once the whole phase is of type `Ended` there is nothing left to wait for, so the
      // countdown is dropped. Otherwise it runs to the phase's end.
      const bool isOver = phase.type == Phase::Type::Ended;
      return {"", round, GetString("Shootouts.ResultTabulating"), isOver ? DateTime::Earliest() : phase.end};
    }
    case PlayerStatus::ActiveRoundActivePlayerPendingNextRound: {
      // The round to wait for comes from the player's state, not from the current phase.
      const std::int32_t next = session.model->activeShootoutData->shootoutPlayerResults.playerState.roundNumber;
      const auto time = session.GetTimeToStart(next);
      // After this failure the code still builds a look with a zero wait, but `Init` sees the flag
      // and discards it.
      if (!time) {
        visitor.Fail(FailId::InvalidShootoutData, "Failed to get time to start for round: " + ToText(next));
      }
      // The session gives a time span, while the look needs a point in time, so the span is added
      // to now.
      return {starts, NameOfRound(next), GetString("Shootouts.PendingNextRound"),
              DateTime::UtcNow() + time.value_or(TimeSpan())};
    }
    case PlayerStatus::Completed:
      return {"", GetString("Shootouts.TournamentEnded"), GetString("Shootouts.ViewResults"), DateTime::Earliest()};
    case PlayerStatus::CantJoin: return {"", round, GetString("Shootouts.NotEligible"), DateTime::Earliest()};
    default:
      // A status without a case above makes the card fail rather than appear with blank texts.
      visitor.Fail(FailId::InvalidShootoutUserData, "Can't handle shootoutPlayerStatus: " + NameOf(status));
      return {};
  }
}

void ShootoutsMainMenuEntry::Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session,
                                  bool buttonsEnabled) {
  // Set before the checks below, so it takes effect even if the card then fails.
  button->SetEnabled(buttonsEnabled);
  const auto phase = session->model->GetActivePhase();
  if (!phase) return visitor.Fail(FailId::InvalidShootoutData, "Not in a active phase.");
  const Look look = LookOf(visitor, *session, *phase);
  // Leaves before the first label is touched, so a failed update doesn't mix old and new texts.
  if (visitor.failed) return;
  tournamentNameLabel->SetText(session->model->activeShootoutData->shootout.name);
  playerStatus->SetText(GetString("Shootouts.PlayerStatus." + NameOf(session->GetShootoutPlayerStatus())));
  Show(look);
}
void ShootoutsMainMenuEntry::Show(const Look& look) {
  roundNameLabel->SetText(look.roundName);
  callOutAction->SetText(look.callOut);
  // `DateTime::Earliest()` lies in the past, so it hides the countdown, as does an end time that
  // has already passed.
  roundTimerParent->SetActive(look.end > DateTime::UtcNow());
  alertTypeLabel->SetText(look.alertType);
  roundStatus->InitAndStartTimer(look.end);
}

Ref<ClickListener> ShootoutsMainMenuEntry::CreateClickListener() {
  const auto clicks = New<ClickListener>();
  clicks->Attach(button->gameObject);
  return clicks;
}

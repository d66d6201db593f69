/*
 * Fills the notification from a single notice. The panel sets the texts that all statuses share,
 * then offers the notice to each of its status parts. A part whose status matches stays visible
 * and runs a countdown in its footer; the others are hidden. When that countdown completes, the
 * part updates its footer and the panel updates the action text, each through a handler of its
 * own.
 */
#include "events/shootouts/notice/ShootoutsRoundNotificationPanel.h"

#include "core/strings/StringTable.h"
#include "core/text/Extensions.h"

using Notice = ShootoutsRoundNotification;
using StringTable::GetExpandedString;

PANEL(CreateShootoutsRoundNotificationPanel, ShootoutsRoundNotificationPanel,
      "Shootouts/RoundNotification/ShootoutsRoundNotificationPanel", BaseWidth)

static bool IsFinalRound(const Notice& notice) { return notice.roundCompleted == ShootoutData::Round::TOTAL_ROUNDS; }
static std::string OfRound(const char* key, std::int32_t round) {
  return GetExpandedString(key, {{"RoundNumber", ToText(round)}});
}

// ---- Part for one status
bool ShootoutsRoundNotificationCommonComponent::Init(const Notice& notice) {
  // The template's text must be spelled like the enumerator, as in "Active", or the part stays
  // hidden for that status.
  const bool isMeant = NameOf(notice.status) == *status;
  gameObject->SetActive(isMeant);
  return isMeant;
}
// Hidden after the final, and for players who can join again on another day.
void ShootoutsRoundNotificationCommonComponent::ShowFooter(const Notice& notice) {
  using Status = Notice::Status;
  footer->SetActive(!IsFinalRound(notice) && !notice.isOutForTheDay);
  const ShootoutsModel::Phase& target = notice.targetPhase;
  switch (notice.status) {
    // Before the round the countdown runs to the start of the target phase, during the round to
    // its end. For a phase from 10:00 to 11:00 that is 10:00 here and 11:00 in the next two cases.
    case Status::PendingNextRound:
      round->SetText(OfRound("Shootouts.RoundBegins:", target.roundNumber));
      roundTimer->onTimerComplete.Add(this, [this] { footer->SetActive(false); });
      return roundTimer->InitAndStartTimer(target.start);
    case Status::Active:
    case Status::RetryAvailable:
      round->SetText(OfRound("Shootouts.RoundEnds:", target.roundNumber));
      roundTimer->onTimerComplete.Add(this, [this] {
        // Neutral, as the player may have played on another device.
        round->SetText(StringTable::GetString("Shootouts.PlayerStatus.EndedRoundProcessing"));
        buttonLabel->SetText(StringTable::GetString("continueTxt"));  // leads to a retry or to the result
      });
      return roundTimer->InitAndStartTimer(target.end);
    case Status::Disqualified:
    case Status::Completed:
      // There is nothing left to count down to, so the footer names the completed round and shows
      // no time.
      round->SetText(OfRound("Shootouts.RoundHasEnded", notice.roundCompleted));
      return roundTimer->DisableTimeDisplay();
  }
}

// ---- Panel
void ShootoutsRoundNotificationPanel::Init(const Notice& notice) {
  const auto& entry = notice.leaderboardEntry;
  leaderboardStatus->Init({.rank = entry.rank,
                           .holesCompleted = entry.holeCompleted,
                           .holeCount = entry.holeCount,
                           .vsPar = entry.vsPar,
                           .totalScore = entry.totalScore,
                           .direction = entry.direction,
                           .showStatusChange = false});
  header->SetText(notice.shootoutName);
  // Only a player who made the cut in the final gets a place and the hint about the inbox. Missing
  // it in the final leads to the other branch, like any earlier round.
  if (IsFinalRound(notice) && notice.madeTheCut) {
    title->SetText(GetExpandedString("dialog.header.congrats"));
    subTitle->SetText(GetExpandedString("Shootouts.Placed", {{"Place", IntExtension::ToOrdinal(entry.rank)}}));
    action->SetText(GetExpandedString("Shootouts.CheckInbox"));
  } else {
    title->SetText(OfRound("Shootouts.RoundCompleted", notice.roundCompleted));
    subTitle->SetText(StringTable::GetString(notice.madeTheCut ? "Shootouts.MadeTheCut" : "Shootouts.MissedTheCut"));
    // Being out for the day takes precedence over the action text of the status.
    if (notice.isOutForTheDay) {
      action->SetText(StringTable::GetString("Shootouts.RoundNotification.OutForTheDay"));
    } else {
      ShowAction(notice.status, notice.actionRound);
    }
  }
  // With 7 of 9 holes completed the hint appears, with 9 of 9 it doesn't. The final and players
  // who made the cut never show it.
  notAllHoles->gameObject->SetActive(!IsFinalRound(notice) && !notice.madeTheCut &&
                                     entry.holeCompleted < entry.holeCount);
  notAllHoles->SetText(
      GetExpandedString("Shootouts.RoundNotification.NotAllHoles",
                        {{"Completed", ToText(entry.holeCompleted)}, {"Total", ToText(entry.holeCount)}}));
  // Before the final, a Completed notice hides the line about the cut that was set above.
  subTitle->gameObject->SetActive(IsFinalRound(notice) || notice.status != Notice::Status::Completed);
  for (const auto& component : components) {
    if (!component->Init(notice)) continue;
    component->ShowFooter(notice);
    // Status and round are copied because the handler runs later, when the reference to the notice
    // may no longer be valid. After a wait for the next round, the action changes to the text for
    // an active round with the same number.
    component->roundTimer->onTimerComplete.Add(this, [this, status = notice.status, round = notice.actionRound] {
      if (status == Notice::Status::PendingNextRound) return ShowAction(Notice::Status::Active, round);
      action->gameObject->SetActive(false);  // the round is over
    });
  }
}
void ShootoutsRoundNotificationPanel::ShowAction(Notice::Status status, std::int32_t round) {
  // For Active the key is "Shootouts.RoundNotification.Active.Action", so renaming an enumerator
  // also changes the string that is looked up.
  const std::string key = "Shootouts.RoundNotification." + NameOf(status) + ".Action";
  action->SetText(OfRound(key.c_str(), round));
}
// One listener covers all the buttons. It is given their game objects, on which the command looks
// up the button component to learn the archetype.
Ref<ClickListener> ShootoutsRoundNotificationPanel::CreateClickListener() const {
  const auto clicks = New<ClickListener>();
  for (const auto& button : buttons) clicks->Attach(button->gameObject);
  return clicks;
}

/*
 * Runs the cards for the contest between clubs and for the winners' circle. The first card lives
 * on events: a changed state or a finished countdown leads to Refresh or hides it, and a click
 * either activates the contest or opens its screen. The second is a loop that loads the events,
 * shows a card until the event ends, and starts again.
 */
#include "events/EventBillboards.h"

#include "clubs/CCLogic.h"
#include "core/strings/StringTable.h"
#include "core/text/DateTimeHelper.h"
#include "events/ActivateTurfWar.h"
#include "events/EventDeepLinks.h"
#include "events/circle/WinnersCircleLogic.h"
#include "net/records/WinnersCircleEvent.h"
#include "net/transport/ClientSession.h"
#include "services/EventLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

using StringTable::GetFormattedString, StringTable::GetString;

// ---- The contest between clubs
void TurfWarBillboardEntry::Init(const TurfWarData& war, bool canActivate) {
  using enum TurfWarData::TurfWarState;
  // The check for a positive number also guards the division below. With 3 of 10 passes, the label
  // shows 3/10 and the bar is at 0.3.
  const bool isCalling = war.state == CallToArms && !canActivate && war.passesRequired > 0;
  callToArmsParent->SetActive(isCalling);
  unlockedParent->SetActive(war.state == CallToArms && canActivate);
  activeParent->SetActive(war.state == Pooled);
  playerCountLabel->SetText(ToText(war.passesSpent) + "/" + ToText(war.passesRequired));
  if (isCalling) callToArmsProgress->SetValue(float(war.passesSpent) / float(war.passesRequired));
}

void TurfWarBillboardCommand::OnRun() {
  AddCard(menuPanel->turfWarBillboardEntryPrefab);
  entry->OnTimeOver().Add(this, &TurfWarBillboardCommand::OnTimeOver);
  // The event reports later changes only, so the card is filled once by hand below.
  PlayerLogic::OnTurfWarStateChange->Add(this, [this](const TurfWarData&) { Refresh(); });
  Refresh();
}
// The card is shown again when the server has sent the new state.
void TurfWarBillboardCommand::OnTimeOver() {
  entry->gameObject->SetActive(false);
  CCLogic::ClubEventHasExpired();
}
void TurfWarBillboardCommand::Refresh() {
  using State = TurfWarData::TurfWarState;
  const TurfWarData* contest = CCLogic::FindTurfWarData();
  if (!contest) return;
  const bool canActivate = CCLogic::canActivateTurfWar();
  entry->gameObject->SetActive(true);
  // Only an active contest has a countdown. Without this, the timer of an earlier state would stay
  // visible.
  entry->HideTimer();
  PartOf<TurfWarBillboardEntry>(entry->gameObject)->Init(*contest, canActivate);
  switch (contest->state) {
    case State::CallToArms:
      // Until the contest can be activated, the text names the passes still needed: with 7 of 10
      // spent, 3.
      entry->factLabel->SetText(canActivate
                                    ? GetString("HomeMenuPanel.TurfWarReady")
                                    : GetFormattedString("turfwar.playercountheader",
                                                         ToText(contest->passesRequired - contest->passesSpent)));
      break;
    case State::Pooled: entry->factLabel->SetText(GetString("HomeMenuPanel.TurfWarPooled")); break;
    case State::Active: {
      entry->factLabel->SetText(contest->opponentCountryClubName);
      DateTime end;
      // If the date can't be read, the timer stays hidden and the name of the opponent is still
      // shown.
      if (ReadText(contest->turfWarEndDate, end)) entry->CountDownTo(end);
      break;
    }
    case State::None: break;
  }
}
void TurfWarBillboardCommand::OnClick() {
  if (CCLogic::canActivateTurfWar()) {
    // Activation waits for the server, which a click handler can't do, so it runs as a routine.
    StartRoutine(Activate());
  } else {
    EventLogic::LogCoinsGameEvent("TurfwarClicked", "");
    Go(std::make_shared<TurfWarDeepLink>());
  }
}
Routine TurfWarBillboardCommand::Activate() {
  // After an error, which the player has seen, the card stays as it is and can be clicked again.
  if (!co_await ActivateTurfWar(Ref<BaseCommand>(this))) co_return;
  // Must come before Refresh, which draws the card from the stored state.
  ShowTurfWarAsPooled();
  Refresh();
}

// ---- The winners' circle
Routine WinnersCircleBillboardCommand::RunInternal() {
  // A pass either shows one event until its end or waits for the next one. The loop ends if there
  // is no event or the one named is long over.
  for (;;) {
    co_await WinnersCircleLogic::LoadEvents(Ref<BaseCommand>(this), false);
    const auto& events = ClientSession::Instance().winnersCircleEvents;
    if (events.empty()) break;
    // Copied, because the list may be loaded anew while this routine waits.
    const DateTime end = events.front().endDate;
    if (end <= DateTime::UtcNow()) {  // the server may still name this event when the next one is due
      // An event that ended 100 seconds ago is still worth another request; after 400 seconds, the
      // routine gives up and no card is shown.
      if (DateTime::UtcNow() - end > TimeSpan::FromSeconds(300)) break;
      const DateTime next = DateTimeHelper::WhenToAsk(end);
      co_await Until([next] { return DateTime::UtcNow() >= next; });
      // Set after the wait, directly before the next pass asks for the events again.
      SessionLogic::SetWinnersCircleDirty();
      continue;
    }
    AddCard(menuPanel->winnersCircleBillboardEntryPrefab);
    const std::int32_t shots = PlayerLogic::CurrentPlayer()->winnersCircleShotCount;
    if (WinnersCircleLogic::AllTargetsWon()) {
      entry->factLabel->SetText(GetString("WinnersCircle.AllWon"));
    } else if (!events.front().hasFreeShot && shots < 1) {
      // Reached only without a free shot and with no shots left; otherwise the label isn't touched
      // here.
      entry->factLabel->SetText(GetFormattedString("WinnersCircle.ShotsRemaining", ToText(shots)));
    }
    entry->CountDownTo(end);
    co_await Until([end] { return DateTime::UtcNow() >= end; });
    // The next pass adds a card of its own, so this one has to go first.
    RemoveCard();
  }
}
void WinnersCircleBillboardCommand::OnClick() { Go(std::make_shared<WinnersCircleDeepLink>()); }

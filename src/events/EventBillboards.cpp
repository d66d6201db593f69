#include "events/EventBillboards.h"

#include "clubs/CCLogic.h"
#include "core/strings/StringTable.h"
#include "events/EventDeepLinks.h"
#include "events/circle/WinnersCircleLogic.h"
#include "net/api/clubs/TurfWarActivateRequest.h"
#include "net/records/WinnersCircleEvent.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "services/EventLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

using StringTable::GetFormattedString, StringTable::GetString;

// ---- The contest between clubs
void TurfWarBillboardCommand::OnRun() {
  AddCard(menuPanel->turfWarBillboardEntryPrefab);
  entry->OnTimeOver().Add(this, [] { CCLogic::OnClubEventExpired->Raise(); });
  PlayerLogic::OnTurfWarStateChange->Add(this, [this](const TurfWarData&) { Refresh(); });
  Refresh();
}
void TurfWarBillboardCommand::Refresh() {
  using State = TurfWarData::TurfWarState;
  const TurfWarData* contest = CCLogic::FindTurfWarData();
  if (!contest) return;
  switch (contest->state) {
    case State::CallToArms:
      entry->factLabel->SetText(CCLogic::canActivateTurfWar()
                                    ? GetString("HomeMenuPanel.TurfWarReady")
                                    : GetFormattedString("turfwar.playercountheader",
                                                         ToText(contest->passesRequired - contest->passesSpent)));
      break;
    case State::Pooled: entry->factLabel->SetText(GetString("HomeMenuPanel.TurfWarPooled")); break;
    case State::Active: {
      entry->factLabel->SetText(contest->opponentCountryClubName);
      DateTime end;
      if (ReadText(contest->turfWarEndDate, end)) entry->CountDownTo(end);
      break;
    }
    case State::None: break;
  }
}
void TurfWarBillboardCommand::OnClick() {
  if (CCLogic::canActivateTurfWar()) {
    StartRoutine(Activate());
  } else {
    EventLogic::LogEvent("TurfwarClicked");
    Go(std::make_shared<TurfWarDeepLink>());
  }
}
Routine TurfWarBillboardCommand::Activate() {
  if (!co_await Send(this, New<TurfWarActivateRequest>(), GetString("webrequest.activateTurfWar"))) co_return;
  PlayerLogic::CurrentPlayer()->turfWarState.front().state = TurfWarData::TurfWarState::Pooled;
  Refresh();
}

// ---- The winners' circle
Routine WinnersCircleBillboardCommand::RunInternal() {
  for (;;) {
    co_await WinnersCircleLogic::LoadEvents(Ref<BaseCommand>(this));
    const auto& events = ClientSession::Instance().winnersCircleEvents;
    if (events.empty() || events.front().endDate <= DateTime::UtcNow()) break;
    const DateTime end = events.front().endDate;
    AddCard(menuPanel->winnersCircleBillboardEntryPrefab);
    entry->CountDownTo(end);
    co_await Until([end] { return DateTime::UtcNow() >= end; });
    RemoveCard();
    SessionLogic::SetWinnersCircleDirty();  // another one may follow
  }
}
void WinnersCircleBillboardCommand::OnClick() { Go(std::make_shared<WinnersCircleDeepLink>()); }

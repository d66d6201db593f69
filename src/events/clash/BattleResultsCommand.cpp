/*
 * Loads an event's battles with their details, lists them and opens a second panel for a battle
 * that is pressed. The details are fetched one after another before the list appears and kept in
 * battleData, so a press needs no request. The loop has no exit of its own and runs until the
 * command is stopped from outside.
 */
#include "events/clash/BattleResultsCommand.h"

#include "clubs/ClubLoading.h"
#include "core/strings/StringTable.h"
#include "events/clash/ClashResultsPanel.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/ServerError.h"
#include "ui/ClickListener.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

using StringTable::GetString;

Ref<BattleResultsCommand> BattleResultsCommand::Create(BaseCommand* parent, const CountryClubEvent& event) {
  const auto command = TypedBaseCommand::Create(parent);
  command->ccEvent = event;
  return command;
}

Routine BattleResultsCommand::RunInternal() {
  const auto battles = co_await GetResultsInfo();
  panel = OwnPanel(this, CreateClashResultsPanel());
  // An empty list still initialises the panel, while a failed load leaves it as it was created.
  if (battles) panel->Init(*battles, battleData);
  if (ccEvent.endDate <= DateTime::Now()) panel->ClashOver();
  const auto clicks = panel->CreateClickListener();
  for (;;) {
    co_await clicks;
    if (const auto battle = panel->GetBattleInfo(clicks->Pop()->name)) co_await DisplayBattleDetail(*battle);
    // Drops the presses that came in while the details were open, or they would be handled next.
    clicks->PopAll();
  }
}

// Battles whose details can't be loaded are left out.
RoutineOf<std::optional<std::vector<BattleResult>>> BattleResultsCommand::GetResultsInfo() {
  const auto request = New<GetCCEventResultsRequest>();
  request->eventId = ccEvent.countryClubEventId;
  const SendOptions options{.message = GetString("webrequest.gettingResults"),
                            .shouldShowFailure = Except(ServerError::NoClashExistsForEventId)};
  if (!co_await ClubLoading::SendAsMember(Ref<BaseCommand>(this), request, options)) {
    // Having no battle yet is a valid result and becomes an empty list. Other errors become null.
    const bool hasNone = request->errorCode == ServerError::NoClashExistsForEventId;
    co_return hasNone ? std::optional(std::vector<BattleResult>()) : std::nullopt;
  }
  const std::vector<BattleResult> battles = request->response->battles;
  for (const BattleResult& battle : battles) {
    const auto details = New<GetCCBattleResultsRequest>();
    details->countryClubBattleId = battle.battleId;
    // After a failure the battle stays in the returned list but has no entry in battleData.
    if (co_await Send(this, details, GetString("webrequest.gettingBattleInfo"))) {
      battleData[battle.battleId] = *details->response;
    }
  }
  co_return battles;
}

Routine BattleResultsCommand::DisplayBattleDetail(BattleResult battle) {
  const Covered below{panel};
  const auto details = OwnPanel(this, CreateClashResultsDetailsPanel());
  // at() throws for an unknown id, so the list panel may only hand out battles that have an entry
  // in battleData.
  details->Init(battleData.at(battle.battleId), battle);
  const auto clicks = details->CreateClickListener();
  co_await clicks->NextOrBack();
  details->Destroy();
}

/*
 * Loads the current battle of the club's first event, shows it in a panel and handles the clicks
 * there until the player chooses to play. The data is loaded in a chain before the panel exists:
 * GetBattleInfo fills battleInfoResponse and then has GetCurrentBattleResults fill
 * currectBattleData. Both may still be null when they reach the panel, which copes with that. The
 * club data is shared, so a pending search noted here is seen by its other holders too.
 */
#include "events/clash/BattleHomeCommand.h"

#include "clubs/ClubLoading.h"
#include "clubs/CountryClubData.h"
#include "core/strings/StringTable.h"
#include "events/clash/ClashEventHomePanel.h"
#include "net/api/clubs/CreateOrGetBattleRequest.h"
#include "net/api/clubs/GetCCBattleResultsRequest.h"
#include "net/api/clubs/GetCCEventResultsRequest.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "net/transport/ServerError.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

using StringTable::GetString;

Ref<BattleHomeCommand> BattleHomeCommand::Create(BaseCommand* parent, const std::shared_ptr<CountryClubData>& club) {
  const auto command = TypedBaseCommand::Create(parent);
  command->club = club;
  return command;
}

// Stays false during loading and after a failed load, because the panel is created after both.
bool BattleHomeCommand::IsShown() const { return homePanel != nullptr; }

Routine BattleHomeCommand::RunInternal() {
  // There must be at least one event, as front() has no meaning on an empty list.
  const CountryClubEvent& event = club->clubEvents.front();
  // An event that is over skips the requests and opens the panel without battle data. A failed
  // load ends the command before there is a panel.
  if (event.endDate > DateTime::Now() && !co_await GetBattleInfo(event.countryClubEventId)) {
    result = Result::Fail;
    co_return;
  }
  homePanel = OwnPanel(this, CreateClashEventHomePanel());
  homePanel->Init(battleInfoResponse, *club, currectBattleData);

  using Mode = ClashEventHomePanel::LeaderboardMode;
  static const std::map<std::string_view, Mode> modes{
      {"Tab1", Mode::EventTotal}, {"Tab2", Mode::Current}, {"Tab3", Mode::Award}, {"Tab4", Mode::Top10}};
  const auto clicks = homePanel->CreateClickListener();
  for (;;) {
    co_await clicks;
    const std::string clicked = clicks->Pop()->name;
    if (clicked == "VelMoraMode1_Button") break;
    if (clicked == "Button_Sign_Up") co_await CreateClashBattle();
    if (const auto mode = modes.find(clicked); mode != modes.end()) homePanel->SetLeaderboardMode(mode->second);
    // Handles at most one click per frame.
    co_await NextFrame();
  }
  result = Result::PlayGame;
}

RoutineOf<bool> BattleHomeCommand::GetBattleInfo(std::string eventId) {
  const auto request = New<GetCCEventBattleInfoRequest>();
  request->eventId = eventId;
  SendOptions asking = Saying("webrequest.gettingBattleInfo");
  asking.shouldShowFailure = Except(ServerError::NoClashExists);
  const bool isThere = co_await ClubLoading::SendAsMember(Ref<BaseCommand>(this), request, asking);
  // NoClashExists is a normal answer: the tab opens with battleInfoResponse still null. Any other
  // error gives false and ends the tab.
  if (!isThere) co_return request->errorCode == ServerError::NoClashExists;
  battleInfoResponse = std::make_shared<GetCCEventBattleInfoResponse>(*request->response);
  club->isChallengePending = battleInfoResponse->isChallengePending;  // The search may have found an opponent since.
  // The outcome isn't checked, because without these results the panel merely shows the players
  // without awards.
  co_await GetCurrentBattleResults(eventId);
  co_return true;
}

// Loads the players' awards.
Routine BattleHomeCommand::GetCurrentBattleResults(std::string eventId) {
  // Takes two requests: the event's results give the id of the current battle, and that id gives
  // the details.
  const auto battles = New<GetCCEventResultsRequest>();
  battles->eventId = eventId;
  SendOptions asking = Saying("webrequest.gettingResults");
  asking.shouldShowFailure = Except(ServerError::NoClashExistsForEventId);
  if (!co_await Send(this, battles, asking)) co_return;
  const BattleResult* current = battles->response->GetCurrentBattle();
  if (!current) co_return;
  const auto details = New<GetCCBattleResultsRequest>();
  details->countryClubBattleId = current->battleId;
  if (co_await Send(this, details, Saying("webrequest.gettingBattleInfo"))) {
    currectBattleData = std::make_shared<GetCCBattleResultsResponse>(*details->response);
  }
}

SendOptions BattleHomeCommand::Saying(const char* key) const {
  return isUnasked ? inSilence : SendOptions{.message = GetString(key)};
}

Routine BattleHomeCommand::CreateClashBattle() {
  const SendOptions options{.message = GetString("webrequest.searchingClub")};
  if (!co_await ClubLoading::SendAsMember(Ref<BaseCommand>(this), New<CreateOrGetBattleRequest>(), options)) co_return;
  // Set after the request succeeded, so a failure leaves the sign-up button in place. The panel's
  // Init compares with 1, so a panel made later from the same data starts out searching as well.
  club->isChallengePending = 1;
  homePanel->SetToSearchingMode();
}

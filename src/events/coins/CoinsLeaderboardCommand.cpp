#include "events/coins/CoinsLeaderboardCommand.h"

#include "core/strings/StringTable.h"
#include "events/coins/CoinsLeaderboardPanel.h"
#include "menu/header/HeaderCommand.h"
#include "menu/header/NavbarPanel.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/PanelLogic.h"
#include "ui/dialogs/MessagePopupCommand.h"

using StringTable::GetExpandedString;

Routine CoinsLeaderboardCommand::RunInternal() {
  const auto thisWeek = co_await GetLeaderboard("");
  if (!thisWeek) co_return;
  if (thisWeek->division < 0) co_return co_await SayHowToJoin();
  CreateHandle();
  PlayerLogic::CurrentPlayer()->currentWeeklyDivision = thisWeek->division;

  const auto lastWeek = co_await GetLeaderboard("-1");
  if (!lastWeek) co_return;
  PlayerLogic::CurrentPlayer()->previousWeeklyDivision = std::max(lastWeek->division, 0);

  navbarPanel = Own(CreateNavbarPanel());
  coinsLeaderboardPanel = Own(CreateCoinsLeaderboardPanel());
  coinsLeaderboardPanel->Init(*thisWeek, *lastWeek);
  co_await ClickLoop();
}

RoutineOf<std::optional<GetCoinsLeaderboardResponse>> CoinsLeaderboardCommand::GetLeaderboard(std::string weekToCheck) {
  const auto request = New<GetCoinsLeaderboardRequest>();
  request->weekToCheck = std::move(weekToCheck);
  const auto runner =
      ExecuteRequestCommand::Create(this, request, StringTable::GetString("webrequest.gettingLeaderboards"));
  runner->allowCancel = ExecuteRequestCommand::AfterError;
  co_await Call(runner);
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return std::nullopt;
  co_return *request->response;
}

Routine CoinsLeaderboardCommand::SayHowToJoin() {
  navHandle = HeaderCommand::TemplateNoPlayerData();
  navHandle->mode = HeaderMode::Hide;
  HeaderCommand::Create(nullptr)->CreateHandle(navHandle);
  co_await Call(
      MessagePopupCommand::Create(this, OneButtonPopup(GetExpandedString("SoftCurrency.Leaderboard.NotAvailable"),
                                                       GetExpandedString("SoftCurrency.Leaderboard.PlayGamesToJoin"),
                                                       {GetExpandedString("ExitAppConfirm"), [] { return false; }})));
}

void CoinsLeaderboardCommand::CreateHandle() {
  navHandle = HeaderCommand::TemplateNoPlayerData();
  navHandle->Init("LeagueLeaderboardPanel.Title", HeaderMode::Sub, ColorLogic::JexGreen);
  navHandle->onBackButton.Add(this, &CoinsLeaderboardCommand::RemoveHandleAndNotify);
  HeaderCommand::Create(nullptr)->CreateHandle(navHandle);
}

void CoinsLeaderboardCommand::RemoveHandleAndNotify() {
  if (auto* header = HeaderCommand::Instance()) header->DestroyHandle(navHandle);
  Exit();
}

Routine CoinsLeaderboardCommand::ClickLoop() {
  const auto clicks = coinsLeaderboardPanel->CreateClickListener();
  for (;;) {
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    if (clicked->name == "AndroidBackButton" || clicked->name == "ButtonBack") co_return;
    if (clicked->name == "Tab01_Current") coinsLeaderboardPanel->SelectWeek(CoinsLeaderboardPanel::Week::This);
    if (clicked->name == "Tab02_Last_Week") coinsLeaderboardPanel->SelectWeek(CoinsLeaderboardPanel::Week::Last);
  }
}

void CoinsLeaderboardCommand::OnSuspend() {
  if (!coinsLeaderboardPanel) return;
  coinsLeaderboardPanel->Activate(false);
  navbarPanel->Activate(false);
}
void CoinsLeaderboardCommand::OnResume() {
  if (!coinsLeaderboardPanel) return;
  coinsLeaderboardPanel->Activate(true);
  navbarPanel->Activate(true);
}
void CoinsLeaderboardCommand::Destroyed() {
  if (auto* header = HeaderCommand::Instance()) header->DestroyHandle(navHandle);
}

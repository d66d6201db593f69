/*
 * Loads two weeks of the league one after the other, stores the player's divisions and runs the
 * panel until the player goes back. This week is asked for with an empty text and last week with
 * "-1". Both responses have to be there before the panel is created, since it gets them in a
 * single Init. If either request fails, the command ends without a panel.
 */
#include "events/coins/CoinsLeaderboardCommand.h"

#include "core/strings/StringTable.h"
#include "events/coins/CoinsLeaderboardPanel.h"
#include "menu/header/HeaderEntry.h"
#include "menu/header/NavbarPanel.h"
#include "net/transport/Send.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/MessagePopupCommand.h"

using StringTable::GetExpandedString;

Routine CoinsLeaderboardCommand::RunInternal() {
  const auto thisWeek = co_await GetLeaderboard("");
  if (!thisWeek) co_return;
  // A negative division means that the player isn't in the league this week, so a message takes
  // the place of the table and last week isn't requested.
  if (thisWeek->division < 0) co_return co_await ShowHowToJoin();
  ShowHeader();
  // Stored before the second request, so the new division is kept even if that one fails.
  PlayerLogic::CurrentPlayer()->currentWeeklyDivision = thisWeek->division;

  const auto lastWeek = co_await GetLeaderboard("-1");
  if (!lastWeek) co_return;
  // A player without a division last week counts as being in division 0 here. The response keeps
  // its negative value, by which the panel hides the tab.
  PlayerLogic::CurrentPlayer()->previousWeeklyDivision = std::max(lastWeek->division, 0);

  OwnPanel(this, CreateNavbarPanel());
  coinsLeaderboardPanel = OwnPanel(this, CreateCoinsLeaderboardPanel());
  coinsLeaderboardPanel->Init(*thisWeek, *lastWeek);
  co_await ClickLoop();
}

RoutineOf<std::optional<GetCoinsLeaderboardResponse>> CoinsLeaderboardCommand::GetLeaderboard(std::string weekToCheck) {
  const auto request = New<GetCoinsLeaderboardRequest>();
  request->weekToCheck = std::move(weekToCheck);
  const SendOptions options{.message = StringTable::GetString("webrequest.gettingLeaderboards"),
                            .allowCancel = CancelFlags::AfterError};
  if (!co_await Send(this, request, options)) co_return std::nullopt;
  co_return *request->response;
}

Routine CoinsLeaderboardCommand::ShowHowToJoin() {
  HeaderEntry::ShowNone(this);
  co_await Call(
      MessagePopupCommand::Create(this, OneButtonPopup(GetExpandedString("SoftCurrency.Leaderboard.NotAvailable"),
                                                       GetExpandedString("SoftCurrency.Leaderboard.PlayGamesToJoin"),
                                                       {GetExpandedString("Ok"), [] { return false; }})));
}

void CoinsLeaderboardCommand::ShowHeader() {
  HeaderEntry::Show(this, HeaderCommand::TemplateNoPlayerData(), "LeagueLeaderboardPanel.Title", ColorLogic::JexGreen);
}

Routine CoinsLeaderboardCommand::ClickLoop() {
  const auto clicks = coinsLeaderboardPanel->CreateClickListener();
  // Choosing a tab only changes the week shown, without a new request. Clicks with other names are
  // ignored.
  for (;;) {
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    if (clicked->name == "AndroidBackButton" || clicked->name == "ButtonBack") co_return;
    if (clicked->name == "Tab01_Current") coinsLeaderboardPanel->SelectWeek(CoinsLeaderboardPanel::Week::This);
    if (clicked->name == "Tab02_Last_Week") coinsLeaderboardPanel->SelectWeek(CoinsLeaderboardPanel::Week::Last);
  }
}

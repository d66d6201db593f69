/*
 * Runs the bracket screen from loading to its end. Show fetches the matches and then the
 * tournament's record, draws both in a panel and handles clicks until the player goes back, signs
 * up or tees off. Beside it, FollowRounds waits for the active round to end and fetches the next
 * matches. Both share one Bracket through a shared pointer, and the panel draws from its own copy,
 * so a change to the shared one has to be followed by a call of the panel's Show.
 */
#include "tournaments/brackets/BracketScreen.h"

#include "core/strings/StringTable.h"
#include "core/text/DateTimeHelper.h"
#include "menu/header/HeaderCommand.h"
#include "net/api/tournaments/GetBracketTournamentScoresRequest.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "player/profile/ShowProfileCommand.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/FetchTournament.h"
#include "tournaments/TournamentData.h"
#include "tournaments/brackets/BracketsPanel.h"
#include "tournaments/entry/TournamentEntryCommand.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

static RoutineOf<std::shared_ptr<BracketTournamentScoresResult>> FetchScores(
    Ref<BaseCommand> owner, std::string id,
    SendOptions options = {.message = StringTable::GetString("webrequest.tournamentdetails.bracket")}) {
  const Guid guid = FromText<Guid>(id).value_or(Guid());
  const auto request = New<GetBracketTournamentScoresRequest>(guid, PlayerLogic::CurrentPlayer()->csUserId);
  // Null stands for a failed request, and callers test for it before they replace what is shown.
  co_return co_await Send(owner, request, options) ? request->response : nullptr;
}

static DateTime EndOfRound(const Bracket& bracket) {
  const Round* round = bracket.FindRound(bracket.ActiveRound());
  // Latest means that there is no deadline: the round has no record or the tournament is over.
  // FindRound gives null without a tournament, so the status is read only when there is one.
  return round && bracket.tournament->status != PlayerTournamentStatus::Over ? round->endDate : DateTime::Latest();
}
// When a round's time is over, asks the servers for the next matches. The board doesn't change until they reply.
static Routine FollowRounds(Ref<BaseCommand> owner, Ref<BracketsPanel> panel, std::shared_ptr<Bracket> bracket) {
  while (panel) {
    // Holding this pointer keeps the old record alive, so a new record can't reuse its address and
    // comparing the pointers reliably shows a reload.
    const auto known = bracket->tournament;
    const DateTime end = EndOfRound(*bracket);
    const DateTime next = end < DateTime::Latest() ? DateTimeHelper::WhenToAsk(end) : end;
    // Without a deadline, this ends just when the panel is gone or another record has been put in
    // the bracket.
    co_await Until([=] { return !panel || bracket->tournament != known || next <= DateTime::UtcNow(); });
    if (!panel || bracket->tournament != known) continue;  // the player has reloaded the bracket
    const auto scores = co_await FetchScores(owner, known->id, inSilence);
    const auto tournament = scores ? co_await FetchTournament::DetailsInSilence(owner, known->id) : nullptr;
    // Checked again because the player may have closed or reloaded the bracket during the two
    // requests. A late reply is then dropped instead of replacing newer data.
    if (!panel || !tournament || bracket->tournament != known) continue;
    *bracket = {tournament, scores};
    panel->Show(*bracket);
  }
}

static void NamePage(const NavHandlePtr& header, bool isBracket) {
  if (!header) return;
  header->headerLine = StringTable::GetExpandedString(isBracket ? "Generic.brackets" : "Generic.Courses");
  if (HeaderCommand* bar = HeaderCommand::Instance()) bar->UpdateHandle(header);
}

static Ref<TournamentEntryCommand> CreateEntry(BaseCommand* owner, const std::shared_ptr<TournamentData>& tournament,
                                               const std::string& code) {
  return code.empty() ? TournamentEntryCommand::Create(owner, tournament)
                      : TournamentEntryCommand::CreateWithoutValidation(owner, tournament, code);
}

RoutineOf<BracketScreen::End> BracketScreen::Show(Ref<BaseCommand> owner, BracketScreen screen) {
  const std::string id = screen.tournament->id;
  const auto bracket = std::make_shared<Bracket>();
  bracket->scores = co_await FetchScores(owner, id);
  // Both replies are needed before the panel is created, so a failure here closes the screen
  // without showing anything.
  if (!bracket->scores) co_return End::Back;
  bracket->tournament = co_await FetchTournament::Details(owner, id);
  if (!bracket->tournament) co_return End::Back;

  const auto panel = OwnPanel(owner, CreateBracketsPanel());
  panel->Init(screen.isEndOfGame, screen.adminID);
  panel->Show(*bracket);
  owner->StartRoutine(FollowRounds(owner, panel, bracket));
  for (;;) {
    const Ref<GameObject> clicked = co_await panel->clicks->NextOrBack();
    const auto is = [&](const auto& control) { return control->gameObject == clicked; };
    if (clicked == ApplicationEventManager::AndroidBackKeyObject()) co_return End::Back;

    if (is(panel->zoomButton) || is(panel->unzoomButton)) {
      panel->PerformZoom();
    } else if (is(panel->coursesTab)) {
      NamePage(screen.headerOfTabs, panel->bracketsTab->Value());
      // Opening or leaving the courses page also reloads the record. A new pointer in the bracket
      // makes FollowRounds work out its deadline again.
      const auto news = co_await FetchTournament::Details(owner, id);
      if (!news && screen.endsWithoutNews) co_return End::Back;
      // If round 2 is shown as active and the new record says 3, the matches are out of date and
      // are fetched too. With the same round, the present ones are kept.
      const bool isNextRound = news && news->currentRound != bracket->ActiveRound();
      const auto scores = isNextRound ? co_await FetchScores(owner, id) : bracket->scores;
      // Record and matches are replaced together or not at all, so a failed request can't leave
      // the dates of one round beside the matches of another.
      if (news && scores) *bracket = {news, scores};
      panel->Show(*bracket);
    } else if (is(panel->signUpButton) || is(panel->teeOffButton)) {
      const Covered below{panel};
      const auto entry = co_await Call(CreateEntry(owner, bracket->tournament, screen.tournamentCode));
      // On failure the panel stays open. Otherwise PLAY ends as Play, and the remaining results
      // end as SignUp.
      if (entry->result != TournamentEntryCommand::Result::FAILED) {
        panel->Destroy();
        co_return entry->result == TournamentEntryCommand::Result::PLAY ? End::Play : End::SignUp;
      }
      // The player may have been entered despite the error, so reload the bracket.
      if (const auto scores = co_await FetchScores(owner, id)) bracket->scores = scores;
      if (const auto news = co_await FetchTournament::Details(owner, id)) bracket->tournament = news;
      panel->Show(*bracket);
    } else if (is(panel->editClubsButton)) {
      const Covered below{panel};
      co_await Call(TopEquipmentCommand::CreateWithoutZazUrazLink(owner));
    } else if (const std::int32_t userId = panel->LookupUserId(clicked->name); userId > 0) {
      const Covered below{panel};
      co_await Call(ShowProfileCommand::Create(owner, userId));
    }
  }
}

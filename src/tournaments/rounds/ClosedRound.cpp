#include "tournaments/rounds/ClosedRound.h"

#include "core/strings/StringTable.h"
#include "core/terms/TournamentEnums.h"
#include "play/hud/end/TournamentOfGame.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerWide.h"
#include "state/session/PushedEvents.h"
#include "tournaments/TournamentData.h"
#include "tournaments/TournamentRoundClosedEvent.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

using StringTable::GetString;

namespace {
PlayerWide<std::string> toldGame;  // game id; the server may repeat the event when a round is resumed

struct Words {
  std::string title, text;
};

const char* IdOfConsequence(const TournamentData* tournament) {
  if (tournament && tournament->payoutType == TournamentPrizeMethod::Bracket) return "Tournaments.Closed.Match";
  const bool isOnlyTry = GameLogic::Game().tournamentRoundType == TournamentRoundType::Single;
  return isOnlyTry ? "Tournaments.Closed.OnlyTry" : "Tournaments.Closed.EarlierRounds";
}

Words WordsFor(const TournamentData* tournament, bool isTournamentOver) {
  const std::string name = tournament ? tournament->name : GetString("CountryClubTournament");
  Words words{GetString(isTournamentOver ? "Tournaments.Closed.Title" : "Tournaments.Closed.RoundTitle")};
  words.text = StringTable::GetFormattedString(
      isTournamentOver ? "Tournaments.Closed.Text" : "Tournaments.Closed.RoundText", name);
  words.text += ' ' + GetString(IdOfConsequence(tournament));
  if (tournament && tournament->entryFee > 0) words.text += ' ' + GetString("Tournaments.Closed.Fee");
  return words;
}

RoutineOf<Words> TakeNews(Ref<BaseCommand> parent) {
  const auto news = std::exchange(*SessionLogic::untoldClosedRound, nullptr);
  *toldGame = news->gameId;
  const auto tournament = co_await FetchTournamentData(parent, FetchFailure::Silent);
  co_return WordsFor(tournament.get(), news->isTournamentOver);
}
}  // namespace

bool ClosedRound::HasClosed() { return IsUnannounced() || *toldGame == GameLogic::Game().gameId; }
bool ClosedRound::IsUnannounced() {
  const auto& news = *SessionLogic::untoldClosedRound;
  return news && news->gameId == GameLogic::Game().gameId && news->gameId != *toldGame;
}

RoutineOf<bool> ClosedRound::AskToContinue(Ref<BaseCommand> parent) {
  const Words words = co_await TakeNews(parent);
  const auto question = co_await Call(ConfirmDialogCommand::Create(&*parent, words.title, words.text,
                                                                   GetString("Tournaments.Closed.Ranking"),
                                                                   GetString("Tournaments.Closed.GoOn")));
  co_return question->result != ConfirmDialogAction::Confirm;
}

Routine ClosedRound::AnnounceAtEnd(Ref<BaseCommand> parent) {
  const Words words = co_await TakeNews(parent);
  co_await Call(
      ConfirmDialogCommand::CreateWithSingleButton(&*parent, words.title, words.text, GetString("continueTxt")));
}

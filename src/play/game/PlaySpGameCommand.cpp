/*
 * Plays rounds alone for as long as the player restarts, then leaves for the main menu or for a
 * multiplayer game. PlayOnce chooses between practice putting and a normal round and returns how
 * it ended; after a restart, SetUpAgain gets a new game from the server and puts it in place. Both
 * ways out mark the game complete and run the next command before this one is destroyed.
 */
#include "play/game/PlaySpGameCommand.h"

#include "core/strings/StringTable.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/title/BackDropCommand.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/tournaments/GetTournamentDetailsExtRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "play/game/flow/GameSetupSteps.h"
#include "play/game/putting/PracticePuttingCommand.h"
#include "play/game/saved/SavedGameSteps.h"
#include "services/adverts/AdLogic.h"
#include "services/adverts/ShowInterstitialAdVideoCommand.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "social/invitations/InvitationManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameSetup.h"
#include "tournaments/TournamentData.h"
#include "tournaments/TournamentDeepLinks.h"
#include "tournaments/TournamentLogic.h"

namespace {
// Returns whether the client's data says that the tournament is played in a bracket.
bool HasTournamentData(const GameSession& game) {
  const std::string& id = game.tournamentId;
  // The game type's number is reused as a tournament type, so the two enumerations have to agree
  // on their numbers.
  const auto type = TournamentType(int(game.gameType));
  if (!TournamentLogic::activeBracketTournaments->empty() &&
      TournamentLogic::GetTournamentData(id, type, EventCalendarType::Bracket))
    return true;
  // The sources are tried in turn, and one that says bracket is enough. A missing entry only leads
  // on to the next source.
  const auto& details = *TournamentLogic::tournamentDetailsDataMap;
  const auto found = details.find(id);
  if (found != details.end() && found->second && found->second->payoutType == TournamentPrizeMethod::Bracket)
    return true;
  const auto ofClub = TournamentLogic::GetCountryClubExtendedTournamentData(id);
  return ofClub && ofClub->tournamentType == GameType::Bracket;
}

template <class Link>
DeepLinkPtr LinkTo(const std::shared_ptr<GameSession>& game) {
  const auto link = std::make_shared<Link>();
  link->tournamentId = game->tournamentId;
  link->gameSession = game;
  return link;
}

// After a tournament's round the player sees the leaderboard.
DeepLinkPtr LinkAfterGame(const std::shared_ptr<GameSession>& game) {
  if (!game->IsTournament()) return nullptr;
  if (HasTournamentData(*game)) return LinkTo<TournamentBracketLeaderboardDeepLink>(game);
  // With a null link the main menu is created without a leaderboard to go to.
  return TournamentLogic::IsPagedLeaderboardAvailable(*game) ? LinkTo<TournamentQuickStartDeepLink>(game) : nullptr;
}
}  // namespace

Routine PlaySpGameCommand::Play() {
  using Result = PlayGameCommand::Result;
  Result result = co_await PlayOnce();
  while (result == Result::Restarted && co_await SetUpAgain()) result = co_await PlayOnce();

  // A restart that couldn't be set up arrives here still as Restarted. SetUpAgain has already
  // dealt with an unfinished game, so it isn't deleted a second time, and the player goes to the
  // main menu.
  if (result == Result::Aborted || result == Result::JoinGame) co_await DeleteGame();
  if (result == Result::JoinGame) {
    JoinMpGame();
  } else {
    co_await ReturnToMainMenu();
  }
}

RoutineOf<PlayGameCommand::Result> PlaySpGameCommand::PlayOnce() {
  auto& queue = RavorerRequestQueueCommand::Instance();
  // The handler is off for the whole round and is added again below, whichever kind of round was
  // played.
  queue.RemoveSavedGameHandler(this);
  PlayGameCommand::Result result{};
  if (GameLogic::IsInPracticePutting()) {
    result = (co_await Call(PracticePuttingCommand::Create(this)))->result;
  } else {
    result = (co_await Call(PlayGameCommand::Create(this)))->result;
  }
  queue.AddSavedGameHandler(this);  // Until the next game begins, a saved game on the server doesn't matter.
  // It gets no parent, so it isn't a child of this command, which is destroyed on the way out.
  BackDropCommand::CreateAndRun(nullptr, false);
  co_return result;
}

RoutineOf<bool> PlaySpGameCommand::SetUpAgain() {
  // A finished game needs no deletion. An unfinished one is deleted before the server is asked for
  // the next.
  if (!GameLogic::Game().isComplete) co_await DeleteGame();
  const Ref<GameSetupRequest> request = co_await AskToPlayAgain();
  // False ends the loop in Play.
  if (!request) co_return false;

  // Taken from the old game now, because the callback below runs only after the ad and puts the
  // new game in place.
  const auto green = GameLogic::Game().practiceGreen;
  if (!GameLogic::IsInPracticePutting()) co_await ShowPostGameAd();
  // The callback may hold references to request and green, since this routine waits for the set-up
  // and keeps its locals until then.
  co_return co_await TryToSetUpGame(Ref<BaseCommand>(this), [&] {
    if (green) {
      GameLogic::HandlePracticePuttingGameSetupRequest(*request, *green);
    } else {
      GameLogic::HandleGameSetupRequest(*request);
    }
  });
}

// A rental may have ended in the round. The player can then change clubs, and the server is asked again.
RoutineOf<Ref<GameSetupRequest>> PlaySpGameCommand::AskToPlayAgain() {
  for (;;) {
    // Built anew in each pass, so that it is made after any change of clubs on the equipment
    // screen.
    const Ref<GameSetupRequest> request = GameLogic::CreateRestartGameRequest();
    const GameCreation answer =
        co_await AskForGame(Ref<BaseCommand>(this), request, StringTable::GetString("webrequest.restartgame"));
    if (answer == GameCreation::Ready) co_return request;
    if (answer == GameCreation::Failed) co_return nullptr;
    // Reached for an answer that is neither Ready nor Failed. The loop then asks again, and it
    // ends only with one of those two.
    co_await Call(TopEquipmentCommand::CreateWithoutZazUrazLink(this));
  }
}

Routine PlaySpGameCommand::DeleteGame() {
  return DeleteSavedGame(Ref<BaseCommand>(this), ClientSession::Instance().activeGameSession,
                         StringTable::GetString("CC.gameending"));
}

Routine PlaySpGameCommand::ShowPostGameAd() {
  if (!AdLogic::ShowPostGameAdsOnPlatform()) co_return;
  co_await Call(ShowInterstitialAdVideoCommand::Create(this, InterstitialAdVideoPlacement::LoadGame));
}

Routine PlaySpGameCommand::ReturnToMainMenu() {
  GameLogic::Game().isComplete = true;
  // Chosen before the ad is awaited. A link made here shares ownership of the session, so the game
  // stays available to the screen that opens.
  const DeepLinkPtr link = LinkAfterGame(GameLogic::ActiveGameSession());
  co_await ShowPostGameAd();
  // The menu has no parent, so destroying this command doesn't take it along as a child.
  TopMainMenuCommand::Create(nullptr, link)->Run();
  Exit();
  Destroy();
}

void PlaySpGameCommand::JoinMpGame() {
  // This way out shows no ad and opens no main menu; the join command takes over directly.
  GameLogic::Game().isComplete = true;
  InvitationManager::GetJoinCommand()->Run();
  Destroy();
}

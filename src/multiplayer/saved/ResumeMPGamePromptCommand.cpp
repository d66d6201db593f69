/*
 * Looks up the saved game, cancels the player's open games, looks it up again and hands what is
 * left to ResumeMpGameCommand. Each request goes through SendStep, which repeats it until it gets
 * a reply or the player forfeits, so a false result stops the chain in RunInternal. savedGame
 * carries the game from step to step. result stays NoGame unless the game is played, and tells
 * OnExit whether the shared loader has to be created again.
 */
#include "multiplayer/saved/ResumeMPGamePromptCommand.h"

#include "core/strings/StringTable.h"
#include "data/MultiLoader.h"
#include "multiplayer/match/RiskPools.h"
#include "multiplayer/saved/DeleteSavedMpGameCommand.h"
#include "multiplayer/saved/ForfeitQuestion.h"
#include "multiplayer/saved/ResumeMPGamePanel.h"
#include "multiplayer/saved/ResumeMpGameCommand.h"
#include "net/api/multiplayer/GetSavedMpGameRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "play/game/saved/SavedGameSteps.h"
#include "state/game/GameLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/PanelLogic.h"

using ExecuteResult = ExecuteRequestCommand::Result;

static std::string ProgressText() { return StringTable::GetString("webrequest.gettingsavedgame"); }

// The game is looked up again, since it may have been among the open games that are cancelled.
Routine ResumeMPGamePromptCommand::RunInternal() {
  // Until a lookup has filled savedGame, the filter returns true for whatever comes, even null;
  // after that just for the game with the same id. The handler captures this, so it has to be
  // removed once the chain is through.
  RavorerRequestQueueCommand::Instance().AddSavedGameHandler(
      this, [this](const SavedGame* game) { return !savedGame || (game && savedGame->id == game->id); });
  // Each call runs only if the one before returned true, so Resume can rely on savedGame being
  // set.
  if (co_await FindGame() && co_await CancelOpenGames() && co_await FindGame()) co_await Resume();
  RavorerRequestQueueCommand::Instance().RemoveSavedGameHandler(this);
}

// Repeats the request until it succeeds, since a player who stays away loses. After each failure the player can forfeit
// instead.
RoutineOf<bool> ResumeMPGamePromptCommand::SendStep(Ref<RavorerRequest> request) {
  for (;;) {
    const auto runner = co_await Call(CreateSavedGameRunner(this, request, ProgressText()));
    if (runner->result == ExecuteResult::Success) co_return true;
    // Lasts until the end of the pass, so the loader is hidden just while the question is open and
    // is back for the next attempt.
    const MultiLoader::Hidden startingGame;
    if (co_await AskToForfeit(Ref<BaseCommand>(this), savedGame, "ResumePromptForfeit")) break;
  }
  MultiLoader::DestroySharedMultiLoader();  // the loader would cover the result
  co_await DeleteGame(DeleteSavedMpGameCommand::ShowResult);
  co_return false;
}

RoutineOf<bool> ResumeMPGamePromptCommand::FindGame() {
  const auto request = New<GetSavedMpGameRequest>();
  if (!co_await SendStep(request)) co_return false;
  const auto& game = request->response->game;
  // The null check has to come first, as the other two read the game. A game that fails here
  // leaves savedGame as it was.
  if (!game || GameLogic::IsEmptySavedGame(&*game) || !GameLogic::IsSavedMpGameVisibleOnMobile(*game)) co_return false;
  savedGame = game;
  co_return true;
}

RoutineOf<bool> ResumeMPGamePromptCommand::CancelOpenGames() {
  const auto request = New<GetProfileRequest>(PlayerLogic::CurrentPlayer()->userId);
  // The reply isn't read here; the request is sent for this flag.
  request->cancelOpenGames = true;
  co_return co_await SendStep(request);
}

Routine ResumeMPGamePromptCommand::Resume() {
  MultiLoader::DestroySharedMultiLoader();
  const auto resuming = ResumeMpGameCommand::Create(this, *savedGame);
  resuming->Run();
  PanelLogic::DestroyPanel(resumePanel);
  co_await resuming->Wait();
  resuming->Destroy();
  // In any other case result stays NoGame, and OnExit creates the loader again that was destroyed
  // above.
  if (resuming->result != ResumeMpGameCommand::Result::PlayGame) co_return;
  // ResumeMpGameCommand spares its panel on destruction if its result is PlayGame, so the panel is
  // still open here.
  versusPanel = resuming->versusPanel;
  result = Result::PlayGame;
}

void ResumeMPGamePromptCommand::OnExit() {
  if (result == Result::NoGame) MultiLoader::CreateSharedMultiLoader();
  const auto& player = PlayerLogic::CurrentPlayer();
  if (player) player->hasSavedGame = player->hasSavedMpGame = false;
}

// ---- Prompt
Routine ResumeMPGamePromptCommand::ShowSavedGame(SavedMultiplayerGame game) {
  savedGame = std::move(game);
  co_await LoadRiskPools(Ref<BaseCommand>(this));
  MultiLoader::DestroySharedMultiLoader();
  resumePanel = Own(CreateResumeMPGamePanel());
  resumePanel->Init(*savedGame);
  const auto clicks = resumePanel->CreateClickListener();
  while (resumePanel) {
    const std::string clicked = (co_await clicks->NextOrBack())->name;  // the back key only closes a game that is over
    if (!savedGame->isResumable) co_return co_await DeleteGame(DeleteSavedMpGameCommand::None);
    if (resumePanel->HasTimedOut()) co_return co_await DeleteGame(DeleteSavedMpGameCommand::ShowResult);
    if (clicked == "ButtonResume") co_return co_await Resume();
    if (clicked == "ButtonForfeit" && co_await AskToForfeit(Ref<BaseCommand>(this), savedGame, "ResumePromptForfeit")) {
      co_return co_await DeleteGame(DeleteSavedMpGameCommand::ShowResult);
    }
  }
}

// savedGame can be empty here, namely when the player forfeits after the first lookup has failed.
// The deletion is started before the panel goes and waited for afterwards.
Routine ResumeMPGamePromptCommand::DeleteGame(unsigned flags) {
  const auto deletion = DeleteSavedMpGameCommand::Create(this, flags, savedGame);
  deletion->Run();
  PanelLogic::DestroyPanel(resumePanel);
  co_await deletion->Wait();
  deletion->Destroy();
}

void ResumeMPGamePromptCommand::OnSuspend() {
  PanelLogic::SetPanelVisibility(resumePanel, false);
  SuspendChildCommands();
}
void ResumeMPGamePromptCommand::OnResume() {
  PanelLogic::SetPanelVisibility(resumePanel, true);
  ResumeChildCommands();
}

#include "multiplayer/saved/ResumeMpGameCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "data/MultiLoader.h"
#include "engine/data/Text.h"
#include "engine/object/Log.h"
#include "events/shootouts/model/ShootoutsSelectedGameModel.h"
#include "menu/header/HeaderEntry.h"
#include "multiplayer/RoomPlace.h"
#include "multiplayer/match/MpLobbyShootoutsNavSession.h"
#include "multiplayer/match/panels/GameModeReconnectionPanel.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "net/api/multiplayer/ResumeMpGameRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Request.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerLogic.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameSetup.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/state/FTELogic.h"
#include "ui/OwnPanel.h"
#include "ui/PanelLogic.h"

Ref<ResumeMpGameCommand> ResumeMpGameCommand::Create(BaseCommand* parent, const GameSession& interrupted) {
  const auto command = TypedBaseCommand::Create(parent);
  command->gameId = interrupted.gameId;
  for (const auto& session : interrupted.playerGameSessions) command->AddPlayer(session->player);
  return command;
}
Ref<ResumeMpGameCommand> ResumeMpGameCommand::Create(BaseCommand* parent, const SavedMultiplayerGame& savedGame) {
  const auto command = TypedBaseCommand::Create(parent);
  command->savedGame = savedGame;
  command->gameId = savedGame.gameName;
  command->AddPlayer(PlayerLogic::CurrentPlayer());
  return command;
}

void ResumeMpGameCommand::AddPlayer(const std::shared_ptr<Player>& player) {
  std::erase_if(players, [&](const auto& known) { return known->userId == player->userId; });
  players.push_back(player);
}

Routine ResumeMpGameCommand::RunInternal() {
  RoomPlace::HoldFor(this);
  ShowProgress();
  ShowHeader();
  StartListening();
  Step step = ChooseStep();
  for (; step < Step::PlayGame; step = ChooseStep()) {
    hasNews = false;
    co_await Do(step);
  }
  StopListening();
  CloseQuestion();
  if (step == Step::PlayGame && ResumeGame()) {
    result = Result::PlayGame;
  } else if (step == Step::TellThatNothingIsSaved) {
    progress->Destroy();
    co_await ShowFailure("dialog.header.resumegamefailed", "ResumeMpGameReasonSaveGameInvalid", "button.homemenu");
  } else {
    co_await DeleteGame();
  }
}

// What has to happen first comes first. Every round asks anew, since events change everything at any time.
ResumeMpGameCommand::Step ResumeMpGameCommand::ChooseStep() {
  if (receivedGameEndEvent || hasFailed || hasForfeited) return Step::DeleteGame;
  if (hasNothingSaved) return Step::TellThatNothingIsSaved;
  if (!savedGame) return Step::GetSavedGame;
  if (!savedGame->isResumable) return Step::DeleteGame;

  ShowGame();
  const auto& handler = RavorerRequestHandler::Instance();
  if (handler.IsActorSessionActive() && handler.actorSessionId != Invitation()) return Step::Quit;
  if (!UnknownUserId().empty()) return Step::GetProfile;
  ShowOpponents();

  if (Invitation().empty() && !requestedInvitations && !ravorerGame && !resumeGameData) return Step::GetInvitations;
  if (!isOpponentAwaited) return Step::WaitForOpponent;
  if (Invitation().empty()) return Step::Wait;
  if (!ravorerGame) return Step::Activate;
  if (!resumeGameData) {
    const bool isComplete = RavorerLogic::GetNumActorsInState(*ravorerGame, RavorerActorState::Inactive) == 0;
    return MustResumeByHand() && isComplete ? Step::ResumeGame : Step::Wait;
  }
  const auto& shootout = resumeGameData->shootout;
  const bool isInShootout = shootout && std::ranges::count(shootout->userIds, ClientSession::Instance().userId) > 0;
  return isInShootout && !receivedShootoutData ? Step::GetShootout : Step::PlayGame;
}

Routine ResumeMpGameCommand::Do(Step step) {
  switch (step) {
    case Step::GetSavedGame: co_return co_await GetSavedGame();
    case Step::Quit: co_return co_await QuitWrongRoom();
    case Step::GetProfile: co_return co_await GetProfile(UnknownUserId());
    case Step::GetInvitations: co_return co_await GetInvitations();
    case Step::WaitForOpponent: co_return co_await WaitForOpponent();
    case Step::Activate: co_return co_await Activate();
    case Step::ResumeGame: {
      const auto request = New<ResumeMpGameRequest>(savedGame->gameName);
      if (co_await Send(request)) resumeGameData = request->response->data;
      co_return;
    }
    case Step::GetShootout: co_return co_await GetShootout();
    default: co_await Until([this] { return hasNews; });
  }
}

// The game as it stands becomes the active one. What the server has sent may not fit together.
bool ResumeMpGameCommand::ResumeGame() {
  const auto next = RavorerLogic::FindActorByNum(*ravorerGame, resumeGameData->nextUserActorNum);
  if (!next) return false;
  GameLogic::Participants participants;
  for (const auto& player : players) participants.players[player->userId] = player;
  participants.activeUserId = next->userId;
  if (mpLobbyShootoutsNavSession) {
    participants.shootout =
        std::make_shared<InGameShootoutsNavSession>(InGameShootoutsNavSession{mpLobbyShootoutsNavSession->model});
  }
  try {
    GameLogic::HandleResumeGame(*savedGame, *resumeGameData, participants);
  } catch (const std::exception& error) {
    Log(LogLevel::Error, "The saved game can't be resumed: " + std::string(error.what()));
    return false;
  }

  ClientSession::Instance().activeRavorerGame = ravorerGame;
  RoomPlace::PassToGame();
  GameSession& game = GameLogic::Game();
  game.holeGroup = MpGameIdentifier::DecodeHoleGroup(savedGame->numOfHoles).value_or(MpGameIdentifier::HoleGroup::Any);
  game.shotTimeout = float(savedGame->shotTimeout);
  game.shotTimeoutCount = savedGame->shotTimeoutCount;
  game.apparelBonusActive = savedGame->applyApparelBonus;
  for (const auto& session : game.playerGameSessions) {
    const auto actor = RavorerLogic::FindActorByUserId(ravorerGame.get(), session->player->userId);
    session->isForfeited = !actor || actor->state != RavorerActorState::Active;
    if (session->isForfeited) versusPanel->MarkOpponentForfeited(*session);
  }
  return true;
}

// ---- Questions about the game
std::string ResumeMpGameCommand::UnknownUserId() const {
  for (const std::string& userId : savedGame->SelectAllUserIds()) {
    if (!userId.empty() && std::ranges::find(players, userId, &Player::userId) == players.end()) return userId;
  }
  return {};
}
std::string ResumeMpGameCommand::Invitation() const {
  const auto found = savedGame ? invitations.find(savedGame->gameName) : invitations.end();
  return found == invitations.end() ? "" : found->second;
}
// In these games the host says when all are back; in the others the server does.
bool ResumeMpGameCommand::MustResumeByHand() const {
  const GameType type = savedGame->ActualGameType();
  return (type == GameType::MatchPlay || type == GameType::AlternateShot) &&
         RavorerLogic::IsHost(*ravorerGame, ClientSession::Instance().userId);
}

// ---- What is seen
void ResumeMpGameCommand::ShowProgress() {
  progress = MultiLoader::Create(this);
  progress->SetMessage(StringTable::GetString("ResumeMpGameWaitingForPlayer"));
  progress->SetButtonLabel(ToUpper(StringTable::GetString("forfeitTxt")));
  if (FTELogic::IsMandatoryFteComplete()) {
    progress->SetOnClick(this, [this] {
      if (!IsAskingToForfeit()) forfeiting = StartRoutine(Forfeit());
    });
  }
  progress->Show();
}
void ResumeMpGameCommand::ShowHeader() {
  const auto handle = HeaderCommand::TemplateNoPlayerData();
  handle->mode = HeaderMode::Sub;
  handle->swooshColor = ColorLogic::JexGreen;
  handle->backButtonActive = false;
  HeaderEntry::Show(this, handle);
}

void ResumeMpGameCommand::ShowGame() {
  const bool isCoinGame = !savedGame->coinEntryFee.empty();
  if (!versusPanel) {
    versusPanel = isCoinGame ? Ref<IMPVersusPanel>(CreateMPVersusPanel()) : CreateGameModeReconnectionPanel();
    versusPanel->SetTeamGame(savedGame->ActualGameType() == GameType::AlternateShot, savedGame->teams);
    versusPanel->Init(true, true);
    SuspendedPanels::Add(this, versusPanel);
    if (IsAskingToForfeit()) versusPanel->Hide(true);
  }
  if (!versusPanel->CourseId().empty()) return;
  const auto holes = MpGameIdentifier::DecodeHoleGroup(savedGame->numOfHoles);
  versusPanel->SetCourse(savedGame->courseId, holes.value_or(MpGameIdentifier::HoleGroup::Any));
  auto* coinPanel = dynamic_cast<MPVersusPanel*>(static_cast<IMPVersusPanel*>(versusPanel));
  if (isCoinGame && coinPanel) StartRoutine(coinPanel->SetCoinData(Ref<BaseCommand>(this), savedGame->coinEntryFee));
}

void ResumeMpGameCommand::ShowOpponents() {
  if (versusPanel->HasOpponents()) return;
  const std::string& own = ClientSession::Instance().userId;
  IMPVersusPanel::Players opponents, partners;  // those come first
  for (const auto& player : players) {
    const auto& teams = savedGame->teams;
    const bool isPartner = teams && teams->IsOnGoldTeam(player->userId) == teams->IsOnGoldTeam(own);
    if (player->userId != own) (isPartner ? partners : opponents).push_back(player);
  }
  opponents.insert(opponents.begin(), partners.begin(), partners.end());
  versusPanel->SetOpponents(opponents);
}

void ResumeMpGameCommand::OnExit() {
  StopListening();
  if (progress) progress->Destroy();
}
void ResumeMpGameCommand::Destroyed() {
  StopListening();
  if (progress) progress->Destroy();
  if (result != Result::PlayGame) PanelLogic::DestroyPanel(versusPanel);
}

#include "app/start/ResumePendingGameCommand.h"

#include "core/strings/ZuzuStrings.h"
#include "devices/CheckSwingDeviceSessionCommand.h"
#include "devices/PhigolfConnectCommand.h"
#include "devices/SkyTrakConnectCommand.h"
#include "multiplayer/saved/ResumeMPGamePromptCommand.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ClientSession.h"
#include "play/game/saved/ResumeGameCommand.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "venue/entry/RejoinVelmoraGameCommand.h"

Routine ResumePendingGameCommand::RunInternal() {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player) co_return;
  hasAsked = ResumeGameCommand::ShouldRun() || player->hasSavedMpGame || player->hasActiveVelMoraGame;
  if (ResumeGameCommand::ShouldRun()) {
    while (!co_await AskToResumeGame()) continue;
  } else if (player->hasSavedMpGame) {
    while (!co_await AskToResumeMultiplayerGame()) continue;
  } else if (player->hasActiveVelMoraGame) {
    co_await AskToRejoinVenueGame();
  }
}

RoutineOf<bool> ResumePendingGameCommand::AskToResumeGame() {
  using Result = ResumeGameCommand::Result;
  bool isResolved = true;
  const auto question = ResumeGameCommand::Create(this);
  co_await question->RunAndWait();
  switch (question->result) {
    case Result::Resumed: play = true; break;
    case Result::SkyTrakNotSupported: co_await SayThatDeviceIsNotSupported("skytrak"); break;
    case Result::PhigolfNotSupported: co_await SayThatDeviceIsNotSupported("phigolf"); break;
    case Result::ResumedSkyTrak: play = isResolved = co_await ResumeWith(SwingDeviceType::SkyTrak); break;
    case Result::ResumedPhigolf: play = isResolved = co_await ResumeWith(SwingDeviceType::Phigolf); break;
    case Result::NoSavedGame:
    case Result::Forfeited: break;
  }
  question->Destroy();
  co_return isResolved;
}

RoutineOf<bool> ResumePendingGameCommand::AskToResumeMultiplayerGame() {
  const auto question = co_await Call(ResumeMPGamePromptCommand::Create(this));
  play = question->result == ResumeMPGamePromptCommand::Result::PlayGame;
  versusPanel = question->versusPanel;
  const auto& game = SessionLogic::ActiveGameSession();
  if (!play || !game || !game->IsMultiplayer() || game->swingDeviceType == SwingDeviceType::None) co_return true;
  play = co_await ResumeWith(game->swingDeviceType);
  if (!play && versusPanel) versusPanel->Destroy();
  co_return play;
}

Routine ResumePendingGameCommand::AskToRejoinVenueGame() {
  const auto question = co_await Call(RejoinVelmoraGameCommand::Create(this));
  play = rejoin = question->result == RejoinVelmoraGameCommand::Result::PlayGame;
}

RoutineOf<bool> ResumePendingGameCommand::ResumeWith(SwingDeviceType device) {
  co_await ConnectToSwingDevice(device);
  if (SwingDeviceManager::isDeviceReady()) co_return true;
  ClientSession::Instance().activeGameSession = nullptr;  // It isn't played, and the player is asked again.
  co_return false;
}
Routine ResumePendingGameCommand::ConnectToSwingDevice(SwingDeviceType device) {
  if (SwingDeviceManager::swingDeviceMode() == device && SwingDeviceManager::isDeviceReady()) co_return;
  if (device == SwingDeviceType::SkyTrak) {
    const auto connection = SkyTrakConnectCommand::Create(this);
    connection->restartApplication = false;
    co_await Call(connection);
  } else if (device == SwingDeviceType::Phigolf) {
    const auto connection = PhigolfConnectCommand::Create(this);
    connection->restartApplication = false;
    co_await Call(connection);
  } else {
    co_return;
  }
  co_await CheckSwingDeviceSession(Ref<BaseCommand>(this));
}
Routine ResumePendingGameCommand::CheckSwingDeviceSession(Ref<BaseCommand> parent) {
  if (CheckSwingDeviceSessionCommand::ShouldRun()) co_await Call(CheckSwingDeviceSessionCommand::Create(parent));
}

Routine ResumePendingGameCommand::SayThatDeviceIsNotSupported(std::string device) {
  co_await Call(ErrorDialogCommand::Create(this, StringTable::GetString(device + ".game"),
                                           StringTable::GetString(device + ".devicenotsupported"),
                                           ZuzuStrings::continueTxt()));
}

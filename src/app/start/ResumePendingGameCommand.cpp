#include "app/start/ResumePendingGameCommand.h"

#include "core/strings/ZuzuStrings.h"
#include "devices/CheckSwingDeviceSessionCommand.h"
#include "devices/PhigolfConnectCommand.h"
#include "devices/SkyTrakConnectCommand.h"
#include "multiplayer/saved/DeleteSavedMpGameCommand.h"
#include "multiplayer/saved/ForfeitQuestion.h"
#include "multiplayer/saved/ResumeMPGamePromptCommand.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ClientSession.h"
#include "play/game/saved/ResumeGameCommand.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "ui/Covered.h"
#include "ui/PanelLogic.h"
#include "venue/entry/RejoinVelmoraGameCommand.h"

Routine ResumePendingGameCommand::RunInternal() {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player) co_return;
  hasAsked = ResumeGameCommand::ShouldRun() || player->hasSavedMpGame || player->hasActiveVelMoraGame;
  if (ResumeGameCommand::ShouldRun()) {
    co_await AskToResumeGame();
  } else if (player->hasSavedMpGame) {
    co_await AskToResumeMultiplayerGame();
    if (!play) co_await AskToResumeGame();  // a saved round may have been put aside for the match
  } else if (player->hasActiveVelMoraGame) {
    co_await AskToRejoinVenueGame();
  }
}

// If the player has no swing device at hand, the server keeps the round until the next start.
Routine ResumePendingGameCommand::AskToResumeGame() {
  using Result = ResumeGameCommand::Result;
  const auto question = ResumeGameCommand::Create(this);
  co_await question->RunAndWait();
  switch (question->result) {
    case Result::Resumed: play = true; break;
    case Result::SkyTrakNotSupported: co_await ShowDeviceNotSupported("skytrak"); break;
    case Result::PhigolfNotSupported: co_await ShowDeviceNotSupported("phigolf"); break;
    case Result::ResumedSkyTrak: play = co_await ConnectTo(SwingDeviceType::SkyTrak); break;
    case Result::ResumedPhigolf: play = co_await ConnectTo(SwingDeviceType::Phigolf); break;
    case Result::NoSavedGame:
    case Result::Forfeited: break;
  }
  if (!play) ClientSession::Instance().activeGameSession = nullptr;
  question->Destroy();
}

Routine ResumePendingGameCommand::AskToResumeMultiplayerGame() {
  const auto question = co_await Call(ResumeMPGamePromptCommand::Create(this));
  play = question->result == ResumeMPGamePromptCommand::Result::PlayGame;
  versusPanel = question->versusPanel;
  const auto& game = SessionLogic::ActiveGameSession();
  if (!play || !game || game->swingDeviceType == SwingDeviceType::None) co_return;

  // The player is already back in the room where the others wait, so the game can't be postponed.
  const SwingDeviceType device = game->swingDeviceType;
  const Covered below{versusPanel};
  while (!co_await ConnectTo(device)) {
    if (!co_await AskToForfeit(Ref<BaseCommand>(this), question->savedGame, "ResumePromptForfeit")) continue;
    play = false;
    ClientSession::Instance().activeGameSession = nullptr;
    PanelLogic::DestroyPanel(versusPanel);
    using Deletion = DeleteSavedMpGameCommand;
    co_await Call(Deletion::Create(this, Deletion::ShowResult | Deletion::Quit, question->savedGame));
    break;
  }
}

Routine ResumePendingGameCommand::AskToRejoinVenueGame() {
  const auto question = co_await Call(RejoinVelmoraGameCommand::Create(this));
  play = rejoin = question->result == RejoinVelmoraGameCommand::Result::PlayGame;
}

// Tries again if the device is lost at once. Returns false if the player gives it up.
RoutineOf<bool> ResumePendingGameCommand::ConnectTo(SwingDeviceType device) {
  const auto isReady = [device] {
    return SwingDeviceManager::swingDeviceMode() == device && SwingDeviceManager::isDeviceReady();
  };
  while (!isReady()) {
    if (device == SwingDeviceType::SkyTrak) {
      const auto connection = SkyTrakConnectCommand::Create(this);
      connection->restartApplication = false;
      co_await Call(connection);
    } else {
      const auto connection = PhigolfConnectCommand::Create(this);
      connection->restartApplication = false;
      co_await Call(connection);
    }
    co_await CheckSwingDeviceSession(Ref<BaseCommand>(this));
    if (SwingDeviceManager::swingDeviceMode() != device) co_return false;
  }
  co_return true;
}
Routine ResumePendingGameCommand::CheckSwingDeviceSession(Ref<BaseCommand> parent) {
  if (CheckSwingDeviceSessionCommand::ShouldRun()) co_await Call(CheckSwingDeviceSessionCommand::Create(parent));
}

Routine ResumePendingGameCommand::ShowDeviceNotSupported(std::string device) {
  co_await Call(ErrorDialogCommand::Create(this, StringTable::GetString(device + ".game"),
                                           StringTable::GetString(device + ".devicenotsupported"),
                                           ZuzuStrings::continueTxt()));
}

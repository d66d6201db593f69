/*
 * Carries a venue game's events to the board and to the screens shown over it. Begin comes first,
 * since it stores the board and the HUD command and subscribes to the room's notifications. From
 * then on, notifications move the host's controls, hide the timer and close open screens, while
 * outside callers bring clicks, the remaining time, scores and finished shots. Chat messages are
 * dropped when no chat is running, but the timer's sounds play regardless.
 */
#include "play/hud/VenueHUD.h"

#include <numeric>

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "engine/draw/Marks.h"
#include "net/transport/ClientSession.h"
#include "play/hud/CourseCoverPanel.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/VenueBoard.h"
#include "play/shot/ShotResult.h"
#include "social/chat/MPChatCommand.h"
#include "state/player/Player.h"
#include "ui/sound/SoundLogic.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"
#include "venue/board/VelMoraScoreCardCommand.h"
#include "venue/room/RoomManagementCommand.h"
#include "venue/room/VenueRoom.h"

void VenueHUD::Begin(HUDCommand* command, VenueBoard* shownOn) {
  hud = command;
  board = shownOn;
  VenueRoom::onRoomNotify->Add(this, &VenueHUD::VelmoraRoomNotification);
  // Sets the controls for the present state at once, without waiting for the first notification.
  UpdateVelmoraHost();
}

bool VenueHUD::HandleClick(const std::string& name) {
  if (name == "ButtonVelmoraScorecard") {
    ShowVelMoraScorecard();
  } else if (name == "ButtonRoomManagement") {
    ShowRoomManagement();
  } else if (name == "ViewButton") {
    board->ToggleVelmoraLeaderboardDisplay();
  } else {
    return false;
  }
  return true;
}

void VenueHUD::ShowPanels() {
  board->RefreshLeaderboardDisplay();
  UpdateVelmoraHost();
}

void VenueHUD::ShowVelMoraScorecard() {
  const auto card = VelMoraScoreCardCommand::CreateInGame(hud);
  // Kept so that CloseScreens can exit the card when a game starts or ends. The reference is weak,
  // so it doesn't keep the card alive.
  scoreCard = card;
  hud->StartRoutine(hud->RunInFront(card));
}

void VenueHUD::HideGameTimer() { board->HideTimerLabel(); }

void VenueHUD::VelMoraClearLeaderboard() { board->ClearVelMoraLeaderboardDisplay(); }

void VenueHUD::OnGameOver() { board->OnGameOver(); }

// Other players' balls may land while the player's own ball is in the air. The display then waits until the own ball
// has landed.
void VenueHUD::VelmoraUpdateScores() {
  if (VelMoraLogic::Session()->isOwnBallInTheAir) return;
  // Positions are updated only during a game, the streak after it too.
  if (VelMoraLogic::IsGameActive()) board->UpdatePositions();
  board->UpdatePlayerStreak(true);
}

void VenueHUD::UpdateGameTimer(TimeSpan remaining) {
  // The fraction is cut off: 3.9 seconds left counts as 3, and 0.9 counts as 0 and plays nothing.
  // Nothing records what was already played, so every call within a matching second triggers its
  // sound again.
  const int seconds = int(remaining.TotalSeconds());
  if (seconds >= 1 && seconds <= 3) SoundLogic::PlayVelmoraAudioEvent("GameEnd3");
  if (seconds == 30) {
    if (MPChatCommand* chat = MPChatCommand::Running()) {
      chat->AddVelMoraSystemMessage(
          StringTable::GetFormattedString("velmoradr.30seconds", VelMoraLogic::SystemMessagePrefix()));
    }
    SoundLogic::PlayVelmoraAudioEvent("GameEnd30");
  }
  board->SetRoomTime(remaining);
}

// ---- The room and its host

void VenueHUD::VelmoraRoomNotification(VenueRoomNotification notice) {
  switch (notice) {
    case VenueRoomNotification::Pending:
    // Both notices can change who the host is or whether the controls belong on screen, so
    // everything is worked out afresh.
    case VenueRoomNotification::NewHost: UpdateVelmoraHost(); break;
    case VenueRoomNotification::Active:
      // Play begins: the controls make way, and a screen still open would cover the course.
      board->MoveVelmoraManagementOut();
      CloseScreens();
      break;
    case VenueRoomNotification::Waiting: HideGameTimer(); break;
    case VenueRoomNotification::LastShotTaken: board->Refresh(); break;
    case VenueRoomNotification::GameComplete:
      board->HideBonusTarget();
      HideGameTimer();
      SoundLogic::PlayVelmoraAudioEvent("GameEnd3End");
      CloseScreens();
      break;
    default: break;
  }
}

void VenueHUD::UpdateVelmoraHost() {
  // Only the host sees the manager, but the controls move in or out for everyone, depending on
  // whether a game is active.
  board->ShowRoomManager(VelMoraLogic::IsLocalPlayerHost());
  if (VelMoraLogic::IsGameActive()) {
    board->MoveVelmoraManagementOut();
  } else {
    board->MoveVelmoraManagementIn();
  }
}

void VenueHUD::ShowRoomManagement() {
  // Needs an active venue session, whose opponents fill the screen. The member lets CloseScreens
  // find the command later and is what IsManagingRoom tests.
  roomManagementCommand =
      RoomManagementCommand::Create(hud, ClientSession::Instance().ActiveVelmoraGameSession()->opponents);
  CourseCoverPanel::ShowBehind(*roomManagementCommand);
  hud->StartRoutine(hud->RunInFront(roomManagementCommand));
}

// Exits the screens as if the player had closed them, so that play resumes.
void VenueHUD::CloseScreens() {
  // The references can outlast their screens, so only a command that is still running is exited.
  if (roomManagementCommand && roomManagementCommand->IsRunning()) roomManagementCommand->Exit();
  if (scoreCard && scoreCard->IsRunning()) scoreCard->Exit();
}

// ---- Good shots

void VenueHUD::CheckForSystemMessages(const std::string& userId) {
  const auto shots = ClientSession::Instance().ActiveVelmoraGameSession()->GetShotSession(userId);
  MPChatCommand* chat = MPChatCommand::Running();
  if (!shots || !chat) return;
  // The trailing space separates the name from the text that follows it.
  const std::string name = VelMoraLogic::SystemMessagePrefix() + WithoutMarks(shots->player->username) + " ";
  const auto tell = [&](const std::string& what, const auto&... more) {
    chat->AddVelMoraSystemMessage(StringTable::GetFormattedString("quon.gamemessage." + what, name, more...));
  };

  const VelMoraShot* last = shots->GetLastShotResult();
  // There may be no last shot yet, or one without a result.
  if (last && last->shotResult && last->shotResult->isInCup) tell("holeinone");
  // Equality announces the streak at 15 only, not again at 16.
  if (VelMoraLogic::GetNumberOfStreakBonus(userId) == 15) tell("streak");
  // Shots of 30, 25 and 20 points make 75, which is just enough. The sequence is then cleared, so
  // the same three shots can't be announced twice. An empty sequence adds up to 0.
  const int sum = std::reduce(shots->currentSequence.begin(), shots->currentSequence.end());
  if (shots->currentSequence.size() == 3 && sum >= 75) {
    tell("hotstreak", ToText(sum));
    shots->currentSequence.clear();
  }
  for (const int points : VelMoraLogic::Milestones) {
    // A milestone of 100 would use the key "quon.gamemessage.100points". One call can announce
    // several things.
    if (VelMoraLogic::PlayerMadeMilestone(*shots, points)) tell(Format("{0}points", {points}));
  }
}

/*
 * Carries the events of a venue's game to the HUD: timer ticks, room notices and shot results come
 * in as calls and go on to hudPanel, the sounds and the chat. Room management runs as a
 * sub-command that ends when the room becomes active or the game completes. Chat messages are sent
 * only while chatCommand exists; the timer's sounds and display don't depend on it.
 */
#include <numeric>

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "engine/draw/Marks.h"
#include "net/transport/ClientSession.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/HUDPanel.h"
#include "play/shot/ShotResult.h"
#include "play/sound/SoundLogicPlay.h"
#include "social/chat/MPChatCommand.h"
#include "ui/sound/SoundLogic.h"
#include "venue/RoomManagementCommand.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelMoraRoomCommand.h"
#include "venue/VelMoraScoreCardCommand.h"
#include "venue/VelmoraGameSession.h"
#include "venue/VelmoraLeaderboardDisplay.h"

// The HUD's part in a venue's game: the room's timer, the host's controls, and what the chat is told of good shots.

void HUDCommand::ShowVelMoraScorecard() {
  StartRoutine(RunInPlaceOfPanels(VelMoraScoreCardCommand::CreateInGame(this)));
}

void HUDCommand::HideGameTimer() { hudPanel->HideTimerLabel(); }

void HUDCommand::DisablePanels(bool showsLeft, bool showsRight) {
  hudPanel->ToggleSpecificPanelSection(showsLeft, showsRight);
}

void HUDCommand::VelMoraClearLeaderboard() { hudPanel->ClearVelMoraLeaderboardDisplay(); }

void HUDCommand::OnGameOver() { hudPanel->OnGameOver(); }

void HUDCommand::VelmoraUpdateScores() {
  if (VelMoraLogic::IsGameActive()) hudPanel->velMoraDisplay->UpdatePositions(false);
  hudPanel->UpdatePlayerStreak(true);
}

void HUDCommand::UpdateGameTimer(TimeSpan remaining) {
  // The fraction is cut off, so 30.9 seconds count as 30 and 0.9 as 0. Every call within the same
  // whole second plays its sound again, so this relies on about one call per second.
  const int seconds = int(remaining.TotalSeconds());
  if (seconds >= 1 && seconds <= 3) SoundLogic::PlayVelmoraAudioEvent("GameEnd3");
  if (seconds == 30) {
    if (chatCommand) {
      chatCommand->AddVelMoraSystemMessage(
          StringTable::GetFormattedString("velmoradr.30seconds", VelMoraLogic::SystemMessagePrefix()));
    }
    SoundLogic::PlayVelmoraAudioEvent("GameEnd30");
  }
  hudPanel->SetRoomTime(remaining);
}

// ---- The room and its host

void HUDCommand::VelmoraRoomNotification(VenueRoomNotification notice) {
  switch (notice) {
    case VenueRoomNotification::Pending:
    case VenueRoomNotification::NewHost: UpdateVelmoraHost(); break;
    case VenueRoomNotification::Active:
      hudPanel->MoveVelmoraManagementOut();
      CloseRoomManagement();
      break;
    case VenueRoomNotification::Waiting: HideGameTimer(); break;
    case VenueRoomNotification::GameComplete:
      hudPanel->bonusTargetParent->SetActive(false);
      HideGameTimer();
      SoundLogic::PlayVelmoraAudioEvent("GameEnd3End");
      CloseRoomManagement();
      break;
    default: break;
  }
}

void HUDCommand::UpdateVelmoraHost() {
  hudPanel->velMoraRoomManager->SetActive(VelMoraLogic::IsLocalPlayerHost());
  // Only the host sees the controls, but they are moved for everyone: out during a game, in
  // otherwise.
  VelMoraLogic::IsGameActive() ? hudPanel->MoveVelmoraManagementOut() : hudPanel->MoveVelmoraManagementIn();
}

void HUDCommand::ShowRoomManagement() {
  HidePanels();
  // The panels are hidden on each call, but a second management screen is not opened on top of the
  // first.
  if (roomManagementCommand) return;
  if (chatCommand) chatCommand->KeepChatHidden(true);
  roomManagementCommand =
      RoomManagementCommand::Create(this, ClientSession::Instance().ActiveVelmoraGameSession()->opponents);
  RunSubCommand(roomManagementCommand);
}

// It ends as if the host had closed it, so that play goes on.
void HUDCommand::CloseRoomManagement() {
  if (roomManagementCommand && roomManagementCommand->IsRunning()) roomManagementCommand->Exit();
}

// ---- Good shots

void HUDCommand::CheckForSystemMessages(const std::string& userId) {
  const auto shots = ClientSession::Instance().ActiveVelmoraGameSession()->GetShotSession(userId);
  if (!shots || !chatCommand) return;
  // Marks are removed from the username, so that only its plain text enters the chat line.
  const std::string name = VelMoraLogic::SystemMessagePrefix() + WithoutMarks(shots->player->username) + " ";
  const auto tell = [&](const std::string& what, const auto&... more) {
    chatCommand->AddVelMoraSystemMessage(StringTable::GetFormattedString("quon.gamemessage." + what, name, more...));
  };

  // Null is allowed for, as when there is no last shot. The checks below are independent, so one
  // shot can cause several messages.
  const VelMoraShot* last = shots->GetLastShotResult();
  if (last && last->shotResult->isInCup) tell("holeinone");
  // Tested for equality, so a streak is announced at 15 and not again at 16.
  if (VelMoraLogic::GetNumberOfStreakBonus(userId) == 15) tell("streak");
  const int sum = std::reduce(shots->currentSequence.begin(), shots->currentSequence.end());
  // Three shots of 25, 30 and 20 points make 75 and qualify; one point less doesn't. Clearing the
  // sequence keeps the same three shots from being announced again on the next call.
  if (shots->currentSequence.size() == 3 && sum >= 75) {
    tell("hotstreak", ToText(sum));
    shots->currentSequence.clear();
  }
  // The number becomes part of the string key: 200 gives "quon.gamemessage.200points", so a new
  // milestone also needs its own text.
  for (const int points : {100, 200, 300, 400}) {
    if (VelMoraLogic::PlayerMadeMilestone(*shots, points)) tell(Format("{0}points", {points}));
  }
}

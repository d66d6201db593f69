/*
 * Drives two tweened displays of a room: a banner whose parts are switched by state, and a
 * one-line message. Show picks the parts, DisplayMessage moves them in and ExitCurrentState moves
 * them out. While a movement runs, tweenIsActive is set, and MessageTweenComplete is raised once
 * the banner has gone.
 */
#include "venue/room/VelMoraMessagePanel.h"

#include "core/strings/StringTable.h"
#include "engine/ui/templates/Template.h"
#include "state/player/Player.h"
#include "ui/tweens/PlayTweenHelper.h"
#include "venue/VelMoraLogic.h"

PANEL(CreateVelmoraMessagePanel, VelMoraMessagePanel, "VelMoraWaitingPanel", FixedSize)
PANEL(CreateVelmoraGameMessagePanel, VelMoraGameMessagePanel, "VelMoraGameMessagePanel", FixedSize)

void VelMoraMessagePanel::Show(MessageState state) {
  using enum MessageState;
  waitingForPlayersParent->SetActive(state == WaitingForPlayers);
  inviteHint->SetActive(VelMoraLogic::IsLocalPlayerHost());
  gameStartParent->SetActive(state == GameStart);
  waitForNextGameLabel->SetActive(state == WaitForNextGame);
  lastShotParent->SetActive(state == LastShotTaken);
  waitingForGameStartParent->SetActive(state == WaitingOnGameStart);
}

void VelMoraMessagePanel::DisplayMessage() {
  tweenIsActive = true;
  // If ExitCurrentState begins before this tween has finished, isLeaving is already true, so the
  // flag stays set until the banner has left.
  playTween->OnceFinished(this, [this] { tweenIsActive = isLeaving; });
  PlayTweenHelper::PlayTweenGroup(playTween, messageIn, true);
  if (bannerTween->group != bannerIn) PlayTweenHelper::PlayTweenGroup(bannerTween, bannerIn, false);
}

void VelMoraMessagePanel::ExitCurrentState() {
  tweenIsActive = true;
  PlayTweenHelper::PlayTweenGroup(playTween, messageOut, true);
  // A repeated exit finds isLeaving set and adds no second handler, so the event is raised once
  // for both.
  if (!std::exchange(isLeaving, true)) {
    bannerTween->OnceFinished(this, [this] {
      isLeaving = tweenIsActive = false;
      MessageTweenComplete.Raise();
    });
  }
  PlayTweenHelper::PlayTweenGroup(bannerTween, bannerOut, false);
}

void VelMoraMessagePanel::UpdateTimeLabel(int seconds) {
  // A countdown that has run past its end, such as -3, is shown as 0.
  timeLabel->SetText(VelMoraLogic::GetRoomTimerFormat(std::max(seconds, 0)));
}

// ---- News about players

void VelMoraMessagePanel::ShowPlayerNews(const std::string& username, const std::string& news) {
  auto entry = std::ranges::find(nameEntries, username, [](const auto& each) { return each->playerName; });
  if (entry == nameEntries.end()) {
    // insert returns the position of the new element, so the text below is set in the same way for
    // a new and a known name.
    entry = nameEntries.insert(entry, Instantiate(playerHasJoinedEntry, playerJoinedGrid));
    (*entry)->playerName = username;
  }
  (*entry)->message->SetText(StringTable::GetFormattedString(news, username));
}
void VelMoraMessagePanel::PlayerJoinedRoom(const Player& player) {
  ShowPlayerNews(player.username, "quon.playerjoined");
}
void VelMoraMessagePanel::PlayerDidNotJoin(const std::string& username) {
  ShowPlayerNews(username, "quon.playerstaysaway");
}
void VelMoraMessagePanel::ClearNameEntries() {
  // The member is emptied before the objects go, so ShowPlayerNews can't find an entry that is
  // being destroyed.
  for (const auto& entry : std::exchange(nameEntries, {})) entry->gameObject->Destroy();
}

// ---- The short message

void VelMoraGameMessagePanel::DisplayMessage(const std::string& message) {
  label->SetText(message);
  label->gameObject->SetActive(true);
  playTween->OnceFinished(this, [this] { label->gameObject->SetActive(false); });
  PlayTweenHelper::PlayTweenGroup(playTween, playTween->group, true);
}

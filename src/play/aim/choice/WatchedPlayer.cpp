/*
 * Shows the active player's picture with a message for a teammate or an opponent, and runs one
 * tween forwards to bring in the profile tip and backwards to remove it.
 */
#include "play/aim/choice/WatchedPlayer.h"

#include "core/strings/StringTable.h"
#include "data/images/ImageLoader.h"
#include "state/game/GameSession.h"
#include "state/player/Player.h"

void WatchedPlayer::Show(const GameSession& game, bool isTeammate) {
  ImageLoader::Load(this, game.ActivePlayer()->DisplayImageUrl(), opponentProfileTexture);
  viewProfileButton->gameObject->SetActive(true);
  multiplayerViewMessageLabel->SetText(
      StringTable::GetString(isTeammate ? "SetupShotPanel.WatchingTeammate" : "SetupShotPanel.WatchingOpponent"));
}

void WatchedPlayer::DisplayProfileTip() {
  playerProfileMessage->SetActive(true);
  opponentProfileTween->Play();
}
void WatchedPlayer::OnShowProfile() {
  if (!playerProfileMessage->IsActive()) return;
  // The tip stays active until the tween has run back; hiding it at once would cut the motion off.
  opponentProfileTween->OnceFinished(this, [this] { playerProfileMessage->SetActive(false); });
  opponentProfileTween->Play(false);
}

/*
 * Keeps the notebook button, the turn signal and the notice about an awaited player. Update looks
 * for that player on each call and shows the notice once the wait is long enough. Between
 * BeginShotSetup and EndShotSetup, the panel also listens to the active player's swing meter and
 * hides or disables parts during putt views.
 */
#include "multiplayer/hud/MPHUDPanel.h"

#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "engine/object/Clock.h"
#include "engine/sound/SoundSource.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/hud/HUDCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "ui/ClickListener.h"
#include "ui/tweens/PlayTweenHelper.h"

Ref<ClickListener> MPHUDPanel::CreateClickListener() const { return ListenTo(notebookButton); }

void MPHUDPanel::SetupNotebook() {
  notebookButton->gameObject->SetActive(PlayerLogic::CurrentPlayer()->ownsCourseNotebook && GameLogic::Round().hasPin);
}

bool MPHUDPanel::IsOut(const PlayerGameSession& session) { return session.isDQ || session.isForfeited; }

// Returns a player who isn't ready for the next shot although the signed-in player is. Otherwise the active player, if
// their time has expired without a shot.
std::string MPHUDPanel::FindAwaited() const {
  std::string found;
  for (const auto& session : GameLogic::Game().playerGameSessions) {
    if (IsOut(*session) || !session->isLoadingNextShot) continue;
    // The others may be waiting for the signed-in player, so no name is shown, not even one found
    // earlier in the loop or an overdue one.
    if (PlayerLogic::PlayerIsYou(session->player->userId)) return {};
    found = session->player->username;
  }
  const bool isOverdue = ScreensInFront::HasShotTimerExpired() && !GameLogic::IsLocalPlayerActive();
  return found.empty() && isOverdue ? GameLogic::Game().ActivePlayer()->username : found;
}
void MPHUDPanel::Update() {
  constexpr double usualWait = 4;  // seconds
  const std::string name = GameLogic::HasGameSession() ? FindAwaited() : "";
  // A new name restarts the wait. If a player is first awaited at second 10, the notice appears at
  // second 14; if another takes their place at 12, it appears at 16.
  if (name != awaited) {
    awaited = name;
    awaitedSince = Clock::Time();
    awaitedLabel->SetText(StringTable::GetFormattedString("multiplayer.waitingFor", name));
  }
  awaitedParent->SetActive(!awaited.empty() && Clock::Time() >= awaitedSince + usualWait);
}

void MPHUDPanel::SignalTurn() {
  if (!GameLogic::IsLocalPlayerActive()) return;
  JexUtilities::Vibrate();
  audioClip->Play();
}

void MPHUDPanel::BeginShotSetup() {
  // Drops an earlier listener first, so that two setups in a row don't leave one behind on the
  // former session.
  EndShotSetup();
  // Held until the setup ends, so the listener is removed from the same session even if the active
  // player has changed by then.
  followed = GameLogic::Game().activePlayerGameSession;
  followed->swingMeterParameters->onUpdate.Add(this, &MPHUDPanel::OnSwingMeterUpdate);
}

void MPHUDPanel::EndShotSetup() {
  if (followed) followed->swingMeterParameters->onUpdate.RemoveAll(this);
  followed = nullptr;
}

void MPHUDPanel::OnSwingMeterUpdate(SwingMeterParameters&, int flags) {
  using enum SwingMeterParameters::EventFlags;
  static constexpr int puttPreview = 215;  // tween group that hides the button
  // The flags are bits and several can arrive at once, hence no else. If a start and an end come
  // together, the button ends up enabled.
  if (flags & (PuttViewStart | PuttViewTerminate)) notebookButton->SetEnabled(false);
  if (flags & PuttViewEnd) notebookButton->SetEnabled(true);
  if (flags & PreviewStart) PlayTweenHelper::PlayTweenGroup(panelTween, puttPreview, true);
  if (flags & PreviewComplete) PlayTweenHelper::PlayTweenGroup(panelTween, -puttPreview, true);
}

/*
 * Shows the passing parts of the HUD: messages, the banner and two countdowns. ShowBanner sets the
 * badges and slides the banner away when nothing calls for it, and starting either countdown plays
 * the same tween group in reverse to bring it back. Both countdowns write to one label, so Update
 * gives the event precedence over the shot clock. The shot clock reads its expiry from the game at
 * each update, while the event's end is copied once at its start.
 */
#include "play/hud/HUDNotices.h"

#include <algorithm>

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "core/text/SteadyTime.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "events/shootouts/model/ShootoutsSelectedGameModel.h"
#include "play/texts/PanelLogicPlay.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

void HUDNotices::Play(int group, bool fromItsStart) { PlayTweenHelper::PlayTweenGroup(Tweens(), group, fromItsStart); }

// Each call restarts the fade-out, so a repeated message stays visible.
void HUDNotices::Message(const std::string& text) {
  message->SetText(text);
  messageTween->PlayForward();
  messageTween->ResetToBeginning();
}

// ---- The banner

void HUDNotices::ShowCourseLogo() {
  const auto urls = PanelLogic::GetInGameLogoImageUrls();
  // In a battle the background stays even without course images, since the logo then comes from
  // the clash configuration.
  logoBkg->gameObject->SetActive(GameLogic::IsBattle() || !urls.empty());  // a club's own course has no logo
  if (GameLogic::IsBattle()) {
    ImageLoader::Load(courseLogo, MediaProvider::GetClashUrl(MobileConfigRepository::Vars().clashSmallLogoUrl),
                      courseLogo);
  } else {
    ImageLoader::Load(courseLogo, urls, courseLogo);
  }
}

void HUDNotices::ShowBanner(bool hasRoomTimer) {
  const PlayerGameSession& session = GameLogic::ActiveSession();
  // The flag is set before the decision further down, because ShouldHideBanner reads its active
  // state.
  jexNationFlag->SetActive(PlayerLogic::CurrentPlayer()->isVipClubMember);
  sotwParent->SetActive(GameLogic::IsInSetOfTheWeekGame());
  if (session.usedCountryClubPass || session.usedSuperPass) {
    // The pass slides in when the round begins, and after that is simply there.
    jexNationCCCardTween->gameObject->SetActive(true);
    // A total score of zero stands for the beginning of the round. In a round with a score the
    // tween is put straight at its end position.
    if (session.totalScore == 0) {
      jexNationCCCardTween->PlayForward();
    } else {
      jexNationCCCardTween->Sample(1, true);
    }
  }
  if (ShouldHideBanner(hasRoomTimer)) Play(HUDNoticeTweens::hideBanner, false);

  const bool isShootout = GameLogic::Game().IsShootouts();
  shootoutsRoundHole->gameObject->SetActive(isShootout);
  // Only a shootout needs the narrower logo and the text with its round and hole.
  if (!isShootout) return;
  logoBkg->SetWidth(logoBkgOverride);
  const GameSession& game = GameLogic::Game();
  shootoutsRoundHole->SetText(game.inGameShootoutsNavSession->model.HoleInRound(game));
  Play(HUDNoticeTweens::shootoutBanner, false);
}

bool HUDNotices::ShouldHideBanner(bool hasRoomTimer) const {
  if (GameLogic::IsPlayedWithOthers() || GameLogic::IsInSetOfTheWeekGame()) return false;
  const PlayerGameSession& session = GameLogic::ActiveSession();
  if (session.usedCountryClubPass || session.usedSuperPass) return false;
  // The banner goes only when nothing needs it: a solo round outside the set of the week, with no
  // used pass, no club flag, no room timer and no shot timer.
  return !jexNationFlag->IsActive() && !hasRoomTimer && !shotTimerParent->IsActive();
}

// ---- Countdowns

void HUDNotices::BeginShotTimer() {
  // While this is active, a later ShowBanner does not hide the banner again.
  shotTimerParent->SetActive(true);
  PlayTweenHelper::PlayTweenGroup(Tweens(), HUDNoticeTweens::hideBanner, PlayTween::Direction::Reverse, false);
  // Clearing this flag in EndShotTimer only stops the updates. The timer stays on screen with its
  // last number.
  isShotClockRunning = true;
}

void HUDNotices::BeginCCEventTimer() {
  ccEventTimerParent->SetActive(true);
  // The event's time is written into the shot timer's label, so that parent has to be visible as
  // well.
  shotTimerParent->SetActive(true);
  PlayTweenHelper::PlayTweenGroup(Tweens(), HUDNoticeTweens::hideBanner, PlayTween::Direction::Reverse, false);
  Play(HUDNoticeTweens::eventCountdownIn, false);
  ccEventEndDate = GameLogic::Game().ccBattleEventEndDate;
}

void HUDNotices::Update() {
  // Returning here keeps the shot clock from overwriting the shared label.
  if (ccEventEndDate) return UpdateEventCountdown();
  if (!isShotClockRunning) return;
  if (const auto& expiration = GameLogic::Game().activeShotTimeoutExpirationUtc) {
    // After the expiry the difference is negative, so it is held at zero and the label stays at
    // ":00". Seven seconds read ":07".
    const double seconds = std::max((*expiration - SteadyNow()).TotalSeconds(), 0.0);
    shotTimerSeconds->SetText(":" + ToText(seconds, "00"));
  }
}

void HUDNotices::UpdateEventCountdown() {
  const TimeSpan left = *ccEventEndDate - SteadyNow();
  if (left > TimeSpan()) {
    // One hour, five minutes and nine seconds are passed as "1", "05" and "09".
    shotTimerSeconds->SetText(StringTable::GetFormattedString(
        "timer", ToText(left.Hours()), ToText(left.Minutes(), "D2"), ToText(left.Seconds(), "D2")));
    return;
  }
  // Emptying the date makes this ending run once and hands Update back to the shot clock. A
  // remainder of exactly zero already counts as over.
  ccEventEndDate.reset();
  ccEventOverParent->SetActive(true);
  ccEventTimerParent->SetActive(false);
  shotTimerParent->SetActive(false);
}

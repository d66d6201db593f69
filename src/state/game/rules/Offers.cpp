/*
 * Decides from the state of the game and the player which offers and prompts to show, without
 * changing either. The ball offers depend on each other: ShouldShowPurchaseBall looks for a reason
 * to warn about the current ball, and the premium offer is made only if there is none. Both
 * compare the ball the player started with and the one now in play.
 */
#include "core/settings/PlayerPrefsKey.h"
#include "engine/data/Text.h"
#include "engine/files/Settings.h"
#include "play/shot/ShotResult.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/balls/BallPurchaseNotification.h"
#include "shop/gear/SponsorLogic.h"
#include "state/devices/SwingTraits.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/rules/GameSetup.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/PlayerHoleSession.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "state/session/SessionLogic.h"

namespace {
bool IsDefaultBall(const std::string& id) { return EqualsIgnoringCase(id, "JEX_Ball_Default"); }

bool MayOfferBalls() {
  return CurrentSwing().usesGear && GameLogic::Round().hasExtras && GameLogic::IsLocalPlayerActive();
}

// Whether the player's last ball lasts exactly that many shots more. Putts don't wear it, and a ball with a replacement
// needs no new sleeve.
bool LastBallWearsOutIn(int shots) {
  const BallSetItem& balls = GameLogic::ActiveSession().equippedBallSet;
  if (balls.ballCount != 1 || GameLogic::LocalPlayerHasBallWithReplacement() || PlayerLogic::IsPlayerPutting()) {
    return false;
  }
  const auto def = EquipmentDefRepository::Find<BallSetDef>(balls.id);
  // With a durability of 10 and a degradation of 9, one shot is left. A ball with a durability of
  // -1 is never reported as wearing out.
  return def && def->ballParams.durability != -1 && def->ballParams.durability - balls.degradation == shots;
}
}  // namespace

namespace GameLogic {
// The first reason found wins, so a ball that wears out with the next shot hides the others.
BallPurchaseNotification ShouldShowPurchaseBall() {
  if (!MayOfferBalls() || Game().gameType == GameType::FteDrivingRange) return BallPurchaseNotification::None;
  if (LastBallWearsOutIn(1)) return BallPurchaseNotification::LastHit;

  const PlayerGameSession& session = ActiveSession();
  const BallSetItem& balls = session.equippedBallSet;
  const auto last = session.GetLastShotResult();
  const bool wasLost = last && last->isBallLost;
  // Venue games skip the reasons that concern lost balls, but still get the warnings about wear.
  if (!IsVelMoraGame()) {
    if (balls.ballCount == 1 && (!last || wasLost)) return BallPurchaseNotification::LastOfType;
    if (wasLost && IsDefaultBall(balls.id) && !IsDefaultBall(session.startingBallSetId)) {
      return BallPurchaseNotification::BallTakenOut;
    }
  }
  // After a mulligan the warning already comes with two shots left.
  return last && last->isMulligan && LastBallWearsOutIn(2) ? BallPurchaseNotification::LastHit
                                                           : BallPurchaseNotification::None;
}

bool CheckForPremiumPurchaseOption() {
  if (!MayOfferBalls() || ShouldShowPurchaseBall() != BallPurchaseNotification::None) return false;
  const std::string& starting = ActiveSession().startingBallSetId;
  const std::string& inPlay = ActiveSession().equippedBallSet.id;
  // Offered when the player started with a ball other than the default and now plays neither that
  // one nor its replacement.
  return !IsDefaultBall(starting) && starting != inPlay && ActivePlayerReplacementBallId() != inPlay;
}

std::string ActivePlayerReplacementBallId() {
  // Looks up the ball the player started with, not the one in play. It reads the active session,
  // so for the local player the answer holds only on their turn, which MayOfferBalls checks first.
  const auto def = EquipmentDefRepository::Find(ActiveSession().startingBallSetId);
  return def ? def->zazUrazData.replacementId : "";
}

bool LocalPlayerHasBallWithReplacement() { return !ActivePlayerReplacementBallId().empty(); }

bool ShowCountryClubPass() { return !IsInPracticePutting() && *showCountryClubPass; }

bool ShowActiveSponsorDisplay() {
  // Whether a game is running is checked before the lines below read from it.
  if (!SponsorLogic::IsSponsorshipActive() || !SessionLogic::InGame() || !IsCoinGame()) return false;
  if (IsInPracticePutting() || Game().gameType == GameType::FteDrivingRange) return false;
  return PlayerLogic::CurrentPlayer()->level > 1 && Game().ActivePlayerHoleSession().IsUnplayed();
}

bool ShouldDisplaySaveAccountPrompt() {
  return PlayerLogic::UnBindedPlayer() && Settings::Int(PlayerPrefsKey::SaveAccountPrompt, 1) == 1 &&
         !SessionLogic::InGame();
}
}  // namespace GameLogic

/*
 * Decides whether the local player may use a pass in the current game, from the session, the round
 * and the swing device.
 */
#include "clubs/CountryClubUsePassCommand.h"

#include "state/devices/SwingTraits.h"
#include "state/game/GameLogic.h"
#include "state/game/RoundTraits.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"

bool CountryClubUsePassCommand::CanUsePass() {
  const auto session = GameLogic::LocalMultiplayerSession();
  if (!session || !GameLogic::Round().hasExtras || !CurrentSwing().usesGear) return false;
  const bool isUsed = session->usedCountryClubPass || session->usedSuperPass;
  // One sign is enough: on the first hole with a score of 0, a shot result still counts.
  const bool hasBegun = GameLogic::CurrentHoleIndex() > 0 || session->totalScore != 0 || session->GetLastShotResult();
  return !isUsed && !hasBegun && session->player->csCountryClubId != 0;
}

/*
 * Answers which aids and displays the current shot may use and whether a gimme applies. The
 * answers combine the swing device, the kind of round, the mobile configuration, the player's
 * options and the surface the ball lies on. They are worked out anew on each call and change
 * nothing, except that the slow meter check may add a definition to the equipment repository.
 * Apart from IsOnGreen, functions that read the active shot don't check for a game, so one must be
 * running.
 */
#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "engine/data/FindFirst.h"
#include "play/shot/GamePlayVars.h"
#include "play/shot/ShotResult.h"
#include "play/world/HoleSession.h"
#include "play/world/SurfaceDef.h"
#include "play/world/course/CourseLogic.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/gear/PowerUpDef.h"
#include "state/devices/SwingTraits.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/HIOChallengeData.h"
#include "state/game/RoundTraits.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/PlayerHoleSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerEnums.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "state/session/SessionLogic.h"
#include "tutorial/state/FTEMode.h"
#include "ui/device/DeviceLogic.h"

namespace {
// The fringe doesn't count here, unlike in IsOnGreen(true).
bool LiesOnGreenProper() { return SurfaceClassOf(GameLogic::ActiveShot().startSurfaceId) == "Green"; }
bool IsInTournament() { return !GameLogic::Game().tournamentId.empty(); }
bool IsPracticeGame() { return GameLogic::Game().GetGameMode() == GameMode::Practice; }

// Aids that preview a putt are only for practice games, and in coin games only for beginners.
bool AllowsPuttingAids() {
  if (!GameLogic::Round().hasPutter || !IsPracticeGame() || IsInTournament()) return false;
  if (GameLogic::IsCoinGame() && !PlayerLogic::IsHack()) return false;
  return CurrentSwing().hasMeter && PlayerLogic::IsPlayerPutting();
}

bool IsGimmeOfTier(float feet) {
  if (IsInTournament() || !LiesOnGreenProper() || !GameLogic::IsStrokePlay()) return false;
  // A tier without an entry gets no gimme, and ranked games need an entry marked as ranked. The
  // limit itself is included: 3 feet passes a distance of 3.
  const auto* gimme = GamePlayVars::Instance().GimmeTier(PlayerLogic::CurrentPlayer()->tier);
  if (!gimme || (GameLogic::Game().GetGameMode() == GameMode::Ranked && !gimme->ranked)) return false;
  return feet <= gimme->distance;
}
}  // namespace

namespace GameLogic {
bool IsOnGreen(bool countsFringe) {
  // The putting tutorial counts as on the green even without a game session, so it is tested
  // before anything that reads the game.
  if (FTEStatusManager::CurrentMode() == FTEStatusManager::FTEMode::Putting) return true;
  if (!HasGameSession() || !Game().activePlayerGameSession) return false;
  const std::string surface = SurfaceClassOf(ActiveShot().startSurfaceId);
  return surface == "Green" || (countsFringe && surface == "Fringe");
}

bool AllowSpin() {
  const auto club = EquipmentDefRepository::Find<ClubDef>(ActiveShot().clubId);
  // A club that isn't found doesn't forbid spin; only a lie on the green or a club of class "P"
  // does.
  return !LiesOnGreenProper() && !(club && club->clubClass == "P");
}

bool ShowAimerLock() { return DeviceLogic::IsDesktopBuild(); }

bool IsShotResultOnGreen(const ShotResult& shot) {
  // Goes by where the shot started, not where it ended, so a shot from the fairway onto the green
  // gives false.
  const std::string surface = SurfaceClassOf(shot.shotParameters->startSurfaceId);
  return surface == "Green" || surface == "Fringe";
}

bool LastShotOnGreen() {
  const auto last = Game().ActivePlayerHoleSession().GetLastShotResult();
  return last && IsShotResultOnGreen(*last);
}

bool ShotDisplayEnabled() {
  return !CurrentSwing().hasOwnFigures && Round().hasFigures &&
         MobileConfigRepository::Vars().settings.shotDisplayEnabled;
}

bool ShouldDisplayShotPanel() {
  // On the green the panel is hidden only if the last shot started there too. After an approach
  // from the fairway it can still show before the first putt.
  if (FTEStatusManager::IsFTE() || !ShotDisplayEnabled() || (IsOnGreen(true) && LastShotOnGreen())) return false;
  return OptionsLogic::Options().shotDisplayEnabled.Get() && !CurrentSwing().hasOwnFigures && IsLocalPlayerActive();
}

bool PuttPreviewEnabled() { return MobileConfigRepository::Vars().settings.puttPreviewEnabled && AllowsPuttingAids(); }
bool PuttVisualizationEnabled() { return SessionLogic::IsPuttVisualizationEnabled() && AllowsPuttingAids(); }
bool IsInPuttPreviewMode() { return ActiveShot().isPreviewShot; }
bool IsInAdvancedPuttingView() { return ActiveSession().advancedPuttingView; }
bool AdvancedPuttingAvailable() { return MobileConfigRepository::Vars().settings.advancedPuttingEnabled; }

bool IsMulliganAllowed() {
  if (IsInTournament() || IsMultiplayer() || !IsPracticeGame()) return false;
  if (!IsStrokePlay() && !IsInPracticePutting()) return false;
  const auto last = Game().ActivePlayerHoleSession().GetLastShotResult();
  // A shot that is itself a mulligan can't be taken again, so another shot must come in between.
  return last && !last->isMulligan;
}

GimmeCode GetGimmeCode() {
  // Pools are matched by their entry fee, and a fee without a pool gives no gimme.
  const auto* pool = FindFirst(MobileConfigRepository::Vars().softCurrency.poolDetails,
                               &MobileConfig::PoolDetail::entryFee, Game().coinsEntryFee);
  return pool ? pool->gimmeCode : GimmeCode::Gimme_None;
}

bool CheckForGimme() {
  const float feet = ActiveShot().distanceToPin;
  // Games without coins go by the player's tier, coin games by their pool, which can also name the
  // tier. The fixed limits look at the distance alone: 3.5 feet passes Gimme_4ft on any surface,
  // but not Gimme_2ft.
  switch (IsCoinGame() ? GetGimmeCode() : GimmeCode::Gimme_Tier) {
    case GimmeCode::Gimme_Tier: return IsGimmeOfTier(feet);
    case GimmeCode::Gimme_4ft: return feet <= 4;
    case GimmeCode::Gimme_2ft: return feet <= 2;
    case GimmeCode::Gimme_1ft: return feet <= 1;
    default: return false;
  }
}

const HIOHole* GetActiveHioChallenge() {
  return Game().FindHioChallenge(Game().ActiveHoleSession()->id, CourseLogic::FindActiveTeeCode());
}

bool IsHioChallengeAvailable() {
  const GameSession& game = Game();
  const auto player = game.ActivePlayer();
  if (player->isHioChallengeRestricted || player->ageStatus != AgeStatus::Adult) return false;
  if (!OptionsLogic::Options().holeInOneChallengesEnabled.Get()) return false;
  const PlayerHoleSession* teamHole = game.IsTeamGame() ? game.ActiveTeamHoleSession() : nullptr;
  // The hole must be unplayed. In a team game the team's hole must be too, so a shot recorded for
  // the team also ends the chance.
  if (!game.ActivePlayerHoleSession().IsUnplayed() || (teamHole && !teamHole->IsUnplayed())) return false;
  const auto* challenge = GetActiveHioChallenge();
  return challenge && challenge->isEnabled;
}

void AddSlowMeterPowerUpDef() {
  const auto& configured = MobileConfigRepository::Vars().slowMeterBoost.slowMeterBoostDef;
  // Adds the configured definition only if the repository has none, so further calls change
  // nothing.
  if (EquipmentDefRepository::Find(slowMeterId) || !configured) return;
  DebugUtils::LogWarning("Manually adding slow meter definition to EquipmentDefRepository");
  EquipmentDefRepository::Add(configured);
}

bool IsSlowBoostEnabled() {
  // Has to come first, because the last check needs the definition in the repository.
  AddSlowMeterPowerUpDef();
  if (!OptionsLogic::Options().slowMeterEnabled.Get() || !IsLocalPlayerActive()) return false;
  if (!CurrentSwing().hasMeter || !Round().hasBoosts) return false;
  const auto& boost = MobileConfigRepository::Vars().slowMeterBoost;
  // The two rules add up: a practice game that belongs to a tournament passes the first but still
  // needs tournamentEnabled.
  if ((boost.practiceGamesOnly && !IsPracticeGame()) || (IsInTournament() && !boost.tournamentEnabled)) return false;
  return EquipmentDefRepository::Find(slowMeterId) && !Game().restrictSlowMeter;
}
}  // namespace GameLogic

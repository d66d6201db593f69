#include <algorithm>

#include "core/util/MathHelper.h"
#include "engine/data/Format.h"
#include "net/api/game/EncryptedHitBallRequest.h"
#include "play/RoundTest.h"
#include "play/aim/meter/SwingMeterRules.h"
#include "play/shot/HitBallRequest.h"
#include "play/shot/PlayShotCommand.h"
#include "play/shot/ShotResult.h"
#include "play/shot/setup/ShotDefaults.h"
#include "play/texts/UnitHelper.h"
#include "play/world/HoleDef.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/HitBallOutcome.h"
#include "state/game/session/PlayerGameSession.h"

namespace {
struct Setting {
  const char *name, *teeId, *pinId;
  WindSpeed wind;
  int leeway;  // in strokes; ignoring the wind costs a few
};
void PrintTo(const Setting& setting, std::ostream* out) { *out << setting.name; }

// Plays with the club and aim that the client proposes, always hits the centre, and ignores wind, lie, height and
// break. The strokes go to the server without the scenes between them.
struct SuggestedAim : RoundTest, testing::WithParamInterface<Setting> {
  // A putt is pulled to the middle of the meter's band, any other shot to the aim's share of the club's reach.
  static float Power() {
    const ShotParameters& shot = Shot();
    if (shot.swingType == SwingType::Putt) {
      constexpr float feetForEachPoint = 2;
      const HoleSession& hole = *Game().ActiveHoleSession();
      const Vector3 pin = hole.holeDef->GetRenderObjectPosition(hole.pinId).position;
      return SwingMeterRules::EstimatePuttFeet(shot.startPos, pin, Game().GetGreenSpeed(), 1) / feetForEachPoint;
    }
    const auto club = EquipmentDefRepository::Find<ClubDef>(shot.clubId);
    const float reach = UnitHelper::YardsToFeet(club->clubDistances.GetMaxDistance(NameOf(shot.swingType)).value());
    return 100 * std::min(MathHelper::GetDistanceXY(shot.startPos, shot.aimPos) / reach, 1.0F);
  }

  void PlayHole() {
    GameLogic::MovePlayersToTee();
    while (!HasFailure() && !Game().ActiveHoleSession()->isComplete) {
      GameLogic::SetShotDefaults(FTEStatusManager::FTEMode::NonFTE);
      Shot().power = Power();
      Shot().accuracyRegion = AccuracyRegion::Center;
      const auto request = CreateHitBallRequest(Game(), Shot(), false);
      Send(request);
      ASSERT_EQ(request->state, Request::State::Ok) << request->debugMessage;
      const auto shot = GameLogic::HandleLocalHitBall(request->response->data);
      story += Format("{0} {1} {2:F0}% to {3}, {4:F1} ft; ", {Shot().clubId, NameOf(Shot().swingType), Shot().power,
                                                              shot->finalSurfaceId, shot->distanceToPin});
    }
  }

  std::string story;
};
}  // namespace

TEST_P(SuggestedAim, PlaysAboutPar) {
  StartRound({.teeId = GetParam().teeId, .pinId = GetParam().pinId, .windSpeed = GetParam().wind});
  ASSERT_FALSE(HasFailure());
  Find<PlayShotCommand>()->Parent()->StopRoutines();
  Find<PlayShotCommand>()->Destroy();

  int par = 0;
  for (int hole = 0; hole < 9; ++hole) {
    Game().currentHoleIndex = hole;
    par += Game().ActiveHoleSession()->holeDef->holeData.par;
    story += Format("\nhole {0} par {1}: ", {hole + 1, Game().ActiveHoleSession()->holeDef->holeData.par});
    PlayHole();
  }
  EXPECT_NEAR(GameLogic::ActiveSession().totalScore, par, GetParam().leeway) << story;
}

INSTANTIATE_TEST_SUITE_P(OnLarkwater, SuggestedAim,
                         testing::Values(Setting{"InCalmAir", "Tee_1", "Easy", WindSpeed::DeadCalm, 4},
                                         Setting{"InTheUsualWind", "Tee_2", "Medium", WindSpeed::Default, 6}),
                         testing::PrintToStringParamName());

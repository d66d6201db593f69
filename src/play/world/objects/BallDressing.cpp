/*
 * Applies materials, colours and trail effects to a ball. ApplyEquippedEffects derives the look
 * from the active player's equipment, while WearEffect puts on an effect that the caller names.
 * Both clear the earlier trail before they load the new one, and both check the ball again after
 * waiting, since it can be gone by then.
 */
#include "play/world/objects/BallDressing.h"

#include "data/FilesAwaited.h"
#include "data/LoadAssetsCommand.h"
#include "play/shot/ball/BallController.h"
#include "play/shot/ball/BallTrail.h"
#include "play/world/objects/TrailEffects.h"
#include "shop/equipment/BallSetLogic.h"
#include "shop/equipment/OwnedEquipmentData.h"
#include "state/game/GameLogic.h"
#include "state/game/rules/BallEffects.h"
#include "state/game/session/PlayerGameSession.h"

void BallDressing::ShowBallSet(BallController& ball, const std::string& ballSetId) {
  const std::string texture = BallSetLogic::GetBallTextureId(ballSetId);
  // A ball set has either a texture or, if its texture id is empty, a plain colour.
  if (texture.empty()) {
    ball.SetColor(BallSetLogic::GetBallColor(ballSetId));
  } else {
    ball.SetMaterial(texture);
  }
}

Routine BallDressing::ApplyEquippedEffects(Ref<BallController> dressed, Ref<Component> loadsFor) {
  if (!dressed) co_return;
  dressed->ResetTrailMaterial();
  dressed->RemoveTrailEffects();

  const std::string ballSetId = GameLogic::ActiveSession().equippedBallSet.id;
  const BallEffect* bought = GameLogic::GetInGameEquippedEffect();
  // A bought effect takes precedence over the one that belongs to the ball set.
  const std::string trailId = bought ? bought->code : TrailEffects::IdOfBallSet(ballSetId);
  // The event colour is looked up by the bought effect's id or by the ball set's id, matching the
  // source of the trail.
  const auto eventColor = trailId.empty() ? std::nullopt : TrailEffects::EventColor(bought ? trailId : ballSetId);
  if (const auto* effect = TrailEffects::Find(trailId)) {
    TrailEffects::Dressing dressing{dressed, effect->effects};
    if (eventColor) {
      dressing.startColor = eventColor;
    } else if (effect->matchTrailStartColor) {
      dressing.startColor = TrailEffects::ColorOfBallSet(ballSetId);
      dressing.tintsChildren = effect->matchTrailStartColorForChildren;
    }
    co_await TrailEffects::Attach(loadsFor->Own(LoadAssetsCommand::Create(nullptr)), {dressing});
  }
  if (!dressed) co_return;

  // The ball itself is painted last: the trail's event colour comes first, then the ball set's
  // event colour, then the set's normal look.
  const auto color = eventColor ? eventColor : TrailEffects::EventBallColor(ballSetId);
  if (color) {
    dressed->SetColor(*color);
  } else {
    ShowBallSet(*dressed, ballSetId);
  }
}

Routine BallDressing::WearEffect(Ref<BallController> dressed, Ref<Component> loadsFor, std::string effectId,
                                 std::string code, std::string subCode) {
  const auto* found = TrailEffects::Find(effectId);
  // Leaving before the reset keeps the present trail when the effect is unknown.
  if (!dressed || !found) co_return;
  // A copy, because its custom trail is read again after the wait below.
  const auto effect = *found;
  dressed->ResetTrailMaterial();
  dressed->RemoveTrailEffects();

  const auto eventColor = TrailEffects::EventColor(code);
  if (!effect.effects.empty()) {
    TrailEffects::Dressing dressing{dressed, effect.effects, eventColor};
    if (!eventColor && effect.matchTrailStartColorForChildren) {
      dressing.startColor = TrailEffects::ColorOfBallSet(GameLogic::ActiveSession().equippedBallSet.id);
    }
    const FilesAwaited awaited;  // the shot waits for these files
    co_await TrailEffects::Attach(loadsFor->Own(LoadAssetsCommand::Create(nullptr)), {dressing});
    if (!dressed) co_return;
    // Attach tints the added effects; the ball's basic trail needs the event colour separately.
    if (eventColor) dressed->trail->SetTrailColor(*eventColor);
  }
  if (!subCode.empty()) dressed->SetFlagTrail(subCode);
  if (effect.customTrail) dressed->SetCustomTrail(effect.customTrail->trailMaterial);
}

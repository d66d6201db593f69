// The world root's figures and balls, one of each for every player.
#include "avatar/model/AvatarGameController.h"
#include "core/text/Extensions.h"
#include "data/LoadAssetsCommand.h"
#include "engine/draw/Texture.h"
#include "play/shot/ShotResult.h"
#include "play/shot/ball/BallController.h"
#include "play/shot/ball/BallShadow.h"
#include "play/shot/ball/BallTrail.h"
#include "play/world/objects/ArrowGUI.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/objects/TrailEffects.h"
#include "shop/equipment/BallSetLogic.h"
#include "shop/equipment/OwnedEquipmentData.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/rules/BallEffects.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"

template <class T>
static T* FindUnder(const std::map<std::string, Ref<T>>& all, const std::string& id) {
  const auto found = all.find(id);
  return found == all.end() ? nullptr : static_cast<T*>(found->second);
}

AvatarGameController* RenderObjectController::FindAvatarGameController(const std::string& userId) const {
  return FindUnder(avatarGameControllers, userId);
}
BallController* RenderObjectController::FindBallController(const std::string& userId) const {
  return FindUnder(ballControllers, userId);
}
Texture* RenderObjectController::GetTexture(const std::string& id) const { return FindUnder(textureReferences, id); }
void RenderObjectController::SaveTexture(const std::string& id, const Ref<Texture>& texture) {
  textureReferences[id] = texture;
}

void RenderObjectController::AddAvatar(const std::shared_ptr<PlayerGameSession>& player,
                                       AvatarSkeletonAsset* skeleton) {
  const auto figure = Load<AvatarGameController>("Avatar");
  figure->SetAvatarSkeleton(skeleton);
  figure->SetPlayerGameSession(*player);
  avatarGameControllers[player->player->userId] = figure;
  figure->SetToIdle();
  figure->gameObject->transform.SetPosition(Vector3(10000));  // out of every view until its turn
}

void RenderObjectController::AddBall(const std::string& userId) {
  if (FindBallController(userId)) return;
  const auto added = Load<BallController>("Ball");
  added->trail = Load<BallTrail>("BallTrail");
  added->shadow = Load<BallShadow>("BallShadow");
  added->shadow->ball = added->gameObject;
  added->InstantiatePrefabs();
  ballControllers[userId] = added;
}

void RenderObjectController::RemoveBall(const std::string& userId) {
  const auto entry = ballControllers.extract(userId);
  if (!entry || !entry.mapped()) return;
  const BallController& removed = *entry.mapped();
  for (GameObject* object : {removed.gameObject, removed.trail->gameObject, removed.shadow->gameObject}) {
    object->Destroy();
  }
}

void RenderObjectController::RemoveAllBalls() {
  while (!ballControllers.empty()) RemoveBall(ballControllers.begin()->first);
}

void RenderObjectController::HideAllAvatars(bool hide) {
  for (const auto& [userId, figure] : avatarGameControllers) figure->SetVisible(!hide);
}

// Seen from afar it would hide the flag.
static bool IsInCup(const GameSession& game, PlayerGameSession& session) {
  const auto last = game.CurrentHoleOf(session).GetLastShotResult();
  return last && last->isInCup;
}

void RenderObjectController::UpdateActiveAvatar() {
  const GameSession& game = GameLogic::Game();
  const std::string activeId = game.ActivePlayer()->userId;
  if (GameLogic::Round().hasTurns) {
    for (const auto& [userId, one] : ballControllers) {
      const auto session = game.FindPlayerGameSessionByPlayerId(userId);
      one->SetBallVisibility(session && session->shotParameters->isBallVisible && !IsInCup(game, *session));
    }
  }

  // Who joins a venue's room later has a ball, but no figure.
  avatarController = Ref<AvatarGameController>(FindAvatarGameController(activeId));
  avatar = Ref<GameObject>(avatarController ? avatarController->gameObject : nullptr);
  ballController = ballControllers.at(activeId);
  ball = Ref<GameObject>(ballController->gameObject);
  ballTrail = ballController->trail;
  ballShadow = ballController->shadow;
  arrowGui->trackedObject = ball;
  for (const auto& [userId, figure] : avatarGameControllers) {
    figure->SetVisible(userId == activeId && SwingDeviceLogic::ShouldDisplayAvatar());
  }
  ballController->SetBallVisibility(true);
}

static void ShowBallSet(BallController& ball, const std::string& ballSetId) {
  const std::string texture = BallSetLogic::GetBallTextureId(ballSetId);
  texture.empty() ? ball.SetColor(BallSetLogic::GetBallColor(ballSetId)) : ball.SetMaterial(texture);
}
void RenderObjectController::ApplyBallSet(const std::string& ballSetId) { ShowBallSet(*ballController, ballSetId); }

// Both routines keep to the ball that was active when they began: the turn may pass while an effect loads.
Routine RenderObjectController::UpdateActiveBall() {
  const Ref<BallController> dressed = ballController;
  if (!dressed) co_return;
  dressed->ResetTrailMaterial();
  dressed->RemoveTrailEffects();

  const std::string ballSetId = GameLogic::ActiveSession().equippedBallSet.id;
  const BallEffect* bought = GameLogic::GetInGameEquippedEffect();
  const std::string trailId = bought ? bought->code : TrailEffects::IdOfBallSet(ballSetId);
  const auto eventColor = trailId.empty() ? std::nullopt : TrailEffects::EventColor(bought ? trailId : ballSetId);
  if (const auto* effect = TrailEffects::Find(trailId)) {
    TrailEffects::Dressing dressing{dressed, effect->effects};
    if (eventColor) {
      dressing.startColor = eventColor;
    } else if (effect->matchTrailStartColor) {
      dressing.startColor = TrailEffects::ColorOfBallSet(ballSetId);
      dressing.tintsChildren = effect->matchTrailStartColorForChildren;
    }
    co_await TrailEffects::Attach(Own(LoadAssetsCommand::Create(nullptr)), {dressing});
  }
  if (!dressed) co_return;

  const auto color = eventColor ? eventColor : TrailEffects::EventBallColor(ballSetId);
  color ? dressed->SetColor(*color) : ShowBallSet(*dressed, ballSetId);
}

Routine RenderObjectController::OverrideActiveBallTrail(std::string effectId, std::string code, std::string subCode) {
  const Ref<BallController> dressed = ballController;
  const auto* found = TrailEffects::Find(effectId);
  if (!dressed || !found) co_return;
  const auto effect = *found;
  dressed->ResetTrailMaterial();
  dressed->RemoveTrailEffects();

  const auto eventColor = TrailEffects::EventColor(code);
  if (!effect.effects.empty()) {
    TrailEffects::Dressing dressing{dressed, effect.effects, eventColor};
    if (!eventColor && effect.matchTrailStartColorForChildren) {
      dressing.startColor = TrailEffects::ColorOfBallSet(GameLogic::ActiveSession().equippedBallSet.id);
    }
    co_await TrailEffects::Attach(Own(LoadAssetsCommand::Create(nullptr)), {dressing});
    if (!dressed) co_return;
    if (eventColor) dressed->trail->SetTrailColor(*eventColor);
  }
  if (!subCode.empty()) dressed->SetFlagTrail(subCode);
  if (effect.customTrail) dressed->SetCustomTrail(effect.customTrail->trailMaterial);
}

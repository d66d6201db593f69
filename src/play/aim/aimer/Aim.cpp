/*
 * Ties the object's position to the shot's aim in both directions. `Update` notices a moved object
 * by its transform's version and writes the ground point below it to the shot; `OnShotChange`
 * moves the object to a changed aim.
 */
#include "play/aim/aimer/Aim.h"

#include "core/util/MathHelper.h"
#include "engine/object/GameObject.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ShotScene.h"
#include "play/world/terrain/Terrain.h"
#include "state/game/GameLogic.h"
#include "state/game/session/PlayerGameSession.h"

void Aim::Created() {
  shot = GameLogic::ActiveSession().shotParameters;
  shot->onUpdate.Add(this, &Aim::OnShotChange);
  // The object's starting position does not count as a move, so it leaves the shot's aim alone.
  seenVersion = gameObject->transform.Version();
}

void Aim::Destroyed() {
  if (shot) shot->onUpdate.Remove(this, &Aim::OnShotChange);
}

void Aim::Update() {
  const Terrain* terrain = ShotScene::FindTerrain();
  if (!shot || !terrain || gameObject->transform.Version() == seenVersion) return;
  shot->aimPos = MathHelper::EngineToJexPosition(terrain->GetGroundPoint(gameObject->transform.Position()));
  shot->NotifyChanges(ShotParameters::EventFlags::AimPos);  // This puts the object on the ground, too.
}

void Aim::OnShotChange(const ShotParameters& changed, int flags) {
  if (!(flags & ShotParameters::EventFlags::AimPos)) return;
  gameObject->transform.SetPosition(MathHelper::JexToEnginePosition(changed.aimPos));
  // Remembers the version after its own move. Otherwise `Update` would take that for a new move
  // and notify again on every frame.
  seenVersion = gameObject->transform.Version();
}

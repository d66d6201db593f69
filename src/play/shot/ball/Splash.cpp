/*
 * Copies one of a holder's child objects into the world, starts its particles and its sound, and
 * leaves a routine running that destroys the copy once its lifetime is over.
 */
#include "play/shot/ball/Splash.h"

#include "engine/draw/ParticleSystem.h"
#include "engine/object/Waits.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/templates/Template.h"
#include "play/shot/ShotScene.h"
#include "play/world/objects/RenderObjectController.h"

Ref<Splash> Splash::Play(const GameObject* holder, Size size, const Vector3& place, const Quaternion& rotation) {
  GameObject* pattern = holder ? holder->FindChild(size == Size::Large ? "LargeSplash" : "SmallSplash") : nullptr;
  // A null holder also ends here, so callers may pass on a failed lookup without checking it
  // first.
  if (!pattern) return nullptr;
  const Ref<GameObject> object = Instantiate(pattern, ShotScene::Objects().worldRoot);
  object->transform.SetPosition(place);
  object->transform.SetRotation(rotation);
  const Ref<Splash> splash(PartOf<Splash>(object));

  for (ParticleSystem* particles : object->FindAllInChildren<ParticleSystem>()) particles->Play();
  if (SoundSource* sound = object->Find<SoundSource>()) sound->Play();
  splash->StartRoutine(splash->Live());
  return splash;
}

Routine Splash::Live() {
  co_await Seconds(lifetime);
  gameObject->Destroy();
}

/*
 * Builds the scene when it is opened: the world template comes first, because the camera is looked
 * up among its children.
 */
#include "play/world/objects/GameScene.h"

#include "engine/draw/MeshRenderer.h"
#include "engine/object/Scenes.h"
#include "engine/scene/WorldTemplate.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/objects/WorldRenderTexture.h"

void RegisterGameScene() {
  Scenes::Register("InGame", [](GameObject& scene) {
    const auto root = WorldTemplate::Open("Scenes/InGame", &scene);
    PartOf<GameCamera>(root->FindChild("Main Camera"));
    root->Add<WorldRenderTexture>();
  });
}

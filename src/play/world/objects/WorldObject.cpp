/*
 * Opens a world template, names the new object and warns of shaders that the engine doesn't have.
 * A missing template gives a breadcrumb and null, while an unknown shader is only logged.
 */
#include "play/world/objects/WorldObject.h"

#include "core/logging/DebugUtils.h"
#include "engine/draw/Material.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/scene/WorldTemplate.h"
#include "services/ErrorTrackingManager.h"

static void WarnOfUnknownShaders(const GameObject& object) {
  for (const MeshRenderer* renderer : object.FindAllInChildren<MeshRenderer>()) {
    for (const Material* material : renderer->materials) {
      if (!material || Material::HasShader(material->Shader())) continue;
      DebugUtils::LogWarning("Unsuported shader: " + material->Shader() + " for " + object.name);
    }
  }
}

Ref<GameObject> LoadResourceRenderObject(const std::string& name, const std::string& path, GameObject* worldRoot) {
  auto object = WorldTemplate::Open(path, worldRoot);
  if (!object) {
    ErrorTrackingManager::LeaveBreadcrumb("No prefab found for : " + path);
    return nullptr;
  }
  // The name is set before the shader check, whose warnings contain it.
  object->name = name;
  WarnOfUnknownShaders(*object);
  return object;
}

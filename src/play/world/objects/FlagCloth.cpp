#include "play/world/objects/FlagCloth.h"

#include "avatar/model/InteractiveClothCurve.h"
#include "engine/draw/Light.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/object/Clock.h"
#include "play/world/objects/RenderObjectController.h"

void FlagCloth::Created() {
  cloth = gameObject->Add<Cloth>();
  const auto curve = gameObject->Add<InteractiveClothCurve>();
  curve->maxValue = fullWind;
  curve->externalAccelerationZ = {.keys = {{0, calmPull}, {1, fullPull}}, .smooth = false};
}

void FlagCloth::SetFlag(const GameObject& flag) {
  sheets.clear();
  for (MeshRenderer* renderer : flag.FindAllInChildren<MeshRenderer>(GameObject::Search::All)) {
    if (!renderer->mesh) continue;
    renderer->mesh = New<Mesh>(renderer->mesh->Data());  // a copy, because the model's mesh is shared
    sheets.push_back({renderer->mesh, renderer->mesh->Data().positions});
  }
}

// Waves run from the pole to the free end and grow on their way. More wind lifts the flag and quickens them.
void FlagCloth::LateUpdate() {
  constexpr float weight = 32;
  const Vector3 pull = cloth->externalAcceleration;
  const float heading = std::atan2(pull.x, pull.z);
  const float droop = std::atan2(weight - pull.y, std::hypot(pull.x, pull.z)), lift = std::cos(droop);
  const Vector3 outward(std::sin(heading) * lift, -std::sin(droop), std::cos(heading) * lift);
  const Vector3 across(-std::cos(heading), 0, std::sin(heading));
  const RenderObjectController* root = RenderObjectController::Instance();
  const Vector3 towardsSun = root && root->sunLight ? -root->sunLight->gameObject->transform.Forward() : Vector3(0);
  phase = std::fmod(phase + float(Clock::DeltaTime()) * (1.5f + 7 * lift * lift), 4 * glm::pi<float>());

  for (const Sheet& sheet : sheets) {
    if (!sheet.mesh) continue;
    MeshData& mesh = sheet.mesh->Change();
    for (std::size_t i = 0; i < sheet.atRest.size(); ++i) {
      const Vector3& rest = sheet.atRest[i];
      const float wave = std::sin(rest.x * 4.2f + rest.y * 1.6f - phase) + 0.6f * std::sin(rest.x * 1.7f - phase / 2);
      mesh.positions[i] =
          Vector3(0, rest.y, 0) + outward * rest.x + across * (wave * 0.11f * std::sqrt(std::abs(rest.x)));
    }
    mesh.ComputeNormals();
    // The sun shines through thin cloth, so neither side is as dark as it would be on a wall.
    for (Vector3& normal : mesh.normals) normal = glm::normalize(normal + towardsSun * 1.3f);
  }
}

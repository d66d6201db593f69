/*
 * Builds the targets of the active hole once, when the component starts. Each target names a
 * definition by id, and the ring shapes of that definition become thin coloured discs below the
 * target's own object. Without an active hole nothing is built, and a target with an unknown
 * definition is skipped with a warning.
 */
#include "play/world/objects/TargetDataViewer.h"

#include "core/logging/DebugUtils.h"
#include "engine/data/FindFirst.h"
#include "engine/draw/Material.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/object/GameObject.h"
#include "engine/scene/Shapes.h"
#include "net/transport/ClientSession.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/TargetDefConfig.h"
#include "venue/VelmoraGameSession.h"

// Each ring lies slightly below the previous, smaller one, so that both are visible.
static void AddTargetRing(GameObject* parent, const TargetDef::Shape& shape, std::size_t index) {
  static constexpr Color ringColors[] = {{1, 0, 0},          {0, 1, 1}, {1, 0.92156863f, 0.015686275f},
                                         {0.5f, 0.5f, 0.5f}, {0, 0, 1}, {0, 1, 0}};
  const auto ring = GameObject::Create("Circle" + std::to_string(index), parent);
  ring->transform.SetLocalScale({2 * shape.radius, 0.01f, 2 * shape.radius});
  // Index 0 lies at 0 and index 3 at -0.03. Shapes must therefore be listed from the smallest to
  // the largest, or a large disc would cover the smaller ones after it.
  ring->transform.SetLocalPosition({0, -0.01f * float(index), 0});
  const auto renderer = ring->Add<MeshRenderer>();
  renderer->mesh = New<Mesh>(Shapes::Cylinder());
  renderer->materials = {New<Material>("Lit")};
  // The colours repeat after six rings, so index 6 is red like index 0.
  renderer->materials.front()->SetColor("_Color", ringColors[index % std::size(ringColors)]);
  renderer->castsShadows = false;
}

void TargetDataViewer::Started() {
  const auto game = ClientSession::Instance().ActiveVelmoraGameSession();
  const auto hole = game ? game->ActiveHoleSession() : nullptr;
  if (!hole || !hole->holeDef) return;
  for (const HoleDef::Target& target : hole->holeDef->targets) {
    const TargetDef* def = FindFirst(TargetDefConfig::Instance().targetDefs, &TargetDef::id, target.def);
    if (!def) {
      DebugUtils::LogWarning("TargetDef with id '" + target.def + "' not found.");
      continue;
    }
    const auto object = GameObject::Create(target.id, gameObject);
    const auto shapes = GameObject::Create("RotationOffset", object);
    for (std::size_t i = 0; i < def->shapes.size(); ++i) {
      // `i` counts all shapes, so one that isn't a ring still uses up a colour and a depth.
      if (def->shapes[i].id == "ring") AddTargetRing(shapes, def->shapes[i], i);
      if (def->shapes[i].id == "rectangle") DebugUtils::LogWarning("Rectangle not yet supported.");
    }
    // The rings hang below this object, so they move and turn with it.
    object->transform.SetPosition(target.GetEnginePosition());
    object->transform.SetLocalEulerAngles(target.GetEngineRotation());
  }
}

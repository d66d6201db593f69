#include "engine/scene/TrailRenderer.h"

#include "engine/draw/Material.h"
#include "engine/object/Clock.h"
#include "engine/object/GameObject.h"
#include "engine/scene/Shapes.h"

void TrailRenderer::Created() {
  if (!material) material = New<Material>("Trail");
  const auto object = GameObject::Create("Trail", gameObject);
  object->layer = gameObject->layer;
  ribbon = object->Add<MeshRenderer>();
  ribbon->mesh = New<Mesh>();
  ribbon->castsShadows = ribbon->receivesShadows = false;
}

void TrailRenderer::Enabled() { Clear(); }
void TrailRenderer::Disabled() { Clear(); }

void TrailRenderer::Clear() {
  marks.clear();
  if (ribbon) ribbon->mesh->Change() = {};
}

void TrailRenderer::LateUpdate() {
  const Vector3 place = gameObject->transform.Position();
  const std::size_t before = marks.size();
  while (!marks.empty() && marks.front().time < Clock::Time() - time) marks.pop_front();
  const bool hasShrunk = marks.size() < before;
  if (marks.empty() || glm::distance(marks.back().place, place) >= step) {
    marks.push_back({place, Clock::Time()});
  } else if (!hasShrunk && marks.size() < 2) {
    return;
  }
  Shape();
}

// Both corners of a mark lie on the path, with normals along it. The shader moves them apart.
void TrailRenderer::Shape() {
  MeshData& mesh = ribbon->mesh->Change() = {};
  if (marks.size() < 2) return;
  const Matrix4 toLocal = gameObject->transform.ToLocal();
  const std::size_t last = marks.size() - 1;
  for (std::size_t i = 0; i <= last; ++i) {
    const Vector3 along = marks[std::min(i + 1, last)].place - marks[i == 0 ? 0 : i - 1].place;
    const Vector3 place = i == last ? Vector3(0) : Vector3(toLocal * Vector4(marks[i].place, 1));
    const float share = 1 - float(i) / float(last);
    for (const float side : {0.0f, 1.0f}) {
      mesh.positions.push_back(place);
      mesh.normals.emplace_back(toLocal * Vector4(along, 0));
      mesh.coordinates.emplace_back(share, side);
      mesh.colors.push_back(Mix(startColor, endColor, share));
    }
  }
  mesh.parts = {Shapes::GridTriangles(1, int(last))};
  material->SetFloat("_Width", width);
  ribbon->materials = {material};
}

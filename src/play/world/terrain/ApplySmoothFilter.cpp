#include "play/world/terrain/ApplySmoothFilter.h"

#include <map>
#include <set>

#include "engine/animation/SkinnedMesh.h"
#include "engine/draw/MeshRenderer.h"

namespace {
// Knows which vertices share a triangle. Vertices at the same position count as one.
class Neighbourhood {
 public:
  explicit Neighbourhood(const MeshData& mesh) : neighbours(mesh.positions.size()) {
    std::map<std::array<float, 3>, std::size_t> firstAt;
    for (const Vector3& place : mesh.positions) {
      first.push_back(firstAt.try_emplace({place.x, place.y, place.z}, first.size()).first->second);
    }
    for (const MeshData::Part& part : mesh.parts) {
      for (std::size_t i = 0; i < part.indices.size() / 3 * 3; ++i) {
        const std::size_t one = first.at(part.indices[i]), next = first.at(part.indices[i % 3 == 2 ? i - 2 : i + 1]);
        if (one == next) continue;
        neighbours[one].insert(next);
        neighbours[next].insert(one);
      }
    }
  }

  // Returns the mean of the neighbours' values for each vertex, or its own value if it has no neighbours.
  std::vector<Vector3> Means(const std::vector<Vector3>& values) const {
    std::vector<Vector3> means = values;
    for (std::size_t i = 0; i < means.size(); ++i) {
      const auto& around = neighbours[first[i]];
      Vector3 sum(0);
      for (const std::size_t other : around) sum += values[other];
      if (!around.empty()) means[i] = sum / float(around.size());
    }
    return means;
  }

 private:
  std::vector<std::size_t> first;
  std::vector<std::set<std::size_t>> neighbours;
};
}  // namespace

std::vector<Vector3> ApplySmoothFilter::Smoothed(const MeshData& mesh, SmoothFilterType type) {
  const Neighbourhood neighbourhood(mesh);
  std::vector<Vector3> places = neighbourhood.Means(mesh.positions);
  if (type == SmoothFilterType::Laplacian) return places;

  // Move each vertex back by half of its own move and half of its neighbours' mean move.
  std::vector<Vector3> moves(places.size());
  std::ranges::transform(places, mesh.positions, moves.begin(), std::minus());
  const std::vector<Vector3> movesAround = neighbourhood.Means(moves);
  for (std::size_t i = 0; i < places.size(); ++i) places[i] -= (moves[i] + movesAround[i]) / 2.0f;
  return places;
}

void ApplySmoothFilter::Created() {
  const auto* skinned = gameObject->FindInChildren<SkinnedMesh>();
  MeshRenderer* renderer = skinned ? skinned->gameObject->Find<MeshRenderer>() : nullptr;
  if (!renderer || !renderer->mesh) return;
  MeshData copy = renderer->mesh->Data();
  copy.positions =
      Smoothed(copy, *smoothFilterType == "Laplacian" ? SmoothFilterType::Laplacian : SmoothFilterType::HCFilter);
  renderer->mesh = New<Mesh>(std::move(copy));
}

#include "engine/animation/SkinnedMesh.h"

#include "engine/draw/MeshRenderer.h"
#include "engine/object/GameObject.h"
#include "engine/object/ProcessWide.h"

static ProcessWide<std::vector<SkinnedMesh*>> shownSkins;

SkinnedMesh::SkinnedMesh(Ref<Mesh> atRest, std::shared_ptr<const Skin> skin)
    : atRest(std::move(atRest)), skin(std::move(skin)) {
  const MeshData& data = this->atRest->Data();
  if (this->skin->holds.size() != data.positions.size() || data.normals.size() != data.positions.size()) {
    throw std::invalid_argument("a skinned mesh needs a hold and a normal for each corner");
  }
}

void SkinnedMesh::Enabled() { shownSkins->push_back(this); }
void SkinnedMesh::Disabled() { std::erase(*shownSkins, this); }
void SkinnedMesh::PoseAll() {
  for (SkinnedMesh* mesh : *shownSkins) mesh->Pose();
}

void SkinnedMesh::SetBones(std::vector<Weak<GameObject>> to) {
  bones = std::move(to);
  posedVersion.reset();
}

// Versions only grow, so their sum changes whenever one of them does.
bool SkinnedMesh::HasMoved() {
  std::uint64_t version = gameObject->transform.Version();
  for (const GameObject* bone : bones) version += bone ? bone->transform.Version() : 0;
  return std::exchange(posedVersion, version) != version;
}

std::vector<Matrix4> SkinnedMesh::BoneMatrices() const {
  std::vector<Matrix4> matrices(skin->bones.size(), Matrix4(1));
  const Matrix4 toLocal = gameObject->transform.ToLocal();
  for (std::size_t i = 0; i < std::min(bones.size(), matrices.size()); ++i) {
    if (const GameObject* bone = bones[i]) matrices[i] = toLocal * bone->transform.ToWorld() * skin->bones[i].bindPose;
  }
  return matrices;
}

// Creates a coarser mesh for shadows. Vertices that are close together and follow the same bone are merged, and
// triangles that collapse are dropped.
Ref<Mesh> SkinnedMesh::MakeCaster() {
  constexpr float closeness = 0.15f;  // feet
  const MeshData& fine = atRest->Data();
  MeshData coarse;
  std::map<std::array<int, 4>, std::uint32_t> numbers;  // vertex indices by position and bone
  std::vector<std::uint32_t> numberOf;                  // by vertex of the fine mesh
  castingCorners.clear();
  for (std::size_t i = 0; i < fine.positions.size(); ++i) {
    const glm::ivec3 place(glm::floor(fine.positions[i] / closeness));
    const Skin::Hold& hold = skin->holds[i];
    const auto strongest = std::ranges::max_element(hold.shares) - hold.shares.begin();
    const std::array key{place.x, place.y, place.z, int(hold.bones[std::size_t(strongest)])};
    const auto [number, isNew] = numbers.try_emplace(key, std::uint32_t(castingCorners.size()));
    if (isNew) castingCorners.push_back(std::uint32_t(i));
    numberOf.push_back(number->second);
  }
  std::vector<std::uint32_t>& indices = coarse.parts.emplace_back().indices;
  for (const MeshData::Part& part : fine.parts) {
    if (part.kind != MeshData::Kind::Triangles) continue;
    for (std::size_t i = 0; i + 2 < part.indices.size(); i += 3) {
      const std::uint32_t a = numberOf.at(part.indices[i]), b = numberOf.at(part.indices[i + 1]),
                          c = numberOf.at(part.indices[i + 2]);
      if (a != b && b != c && c != a) indices.insert(indices.end(), {a, b, c});
    }
  }
  coarse.positions.resize(castingCorners.size());
  return New<Mesh>(std::move(coarse));
}

void SkinnedMesh::Pose() {
  auto* renderer = gameObject->Find<MeshRenderer>();
  if (!renderer || !HasMoved()) return;
  const MeshData& rest = atRest->Data();
  if (!posed) {
    renderer->mesh = posed = New<Mesh>(rest);
    renderer->caster = caster = MakeCaster();
  }

  const std::vector<Matrix4> matrices = BoneMatrices();
  MeshData& data = posed->Change();
  for (std::size_t i = 0; i < rest.positions.size(); ++i) {
    const Skin::Hold& hold = skin->holds[i];
    const Vector3 &from = rest.positions[i], &facing = rest.normals[i];
    Vector4 position(0), normal(0);
    for (std::size_t k = 0; k < hold.bones.size(); ++k) {
      if (hold.shares[k] == 0) continue;
      const Matrix4& bone = matrices[hold.bones[k]];
      position += (bone[0] * from.x + bone[1] * from.y + bone[2] * from.z + bone[3]) * hold.shares[k];
      normal += (bone[0] * facing.x + bone[1] * facing.y + bone[2] * facing.z) * hold.shares[k];
    }
    data.positions[i] = position;
    data.normals[i] = normal;  // the shaders bring it back to length 1
  }
  constexpr float inset = 0.04f;  // feet; a caster that sticks out of the mesh would cause dark specks
  std::ranges::transform(castingCorners, caster->Change().positions.begin(),
                         [&](std::uint32_t corner) { return data.positions[corner] - data.normals[corner] * inset; });
}

/*
 * Gathers the vertices of several skinned meshes in the space of one object and gives them one
 * skin and one material. Add must be called for each mesh before Finish, which can be used once,
 * since it moves the gathered data out. Each vertex remembers the number of its look, so that
 * MakeMaterial can shift its texture coordinates to that look's place once all looks are known.
 */
#include "avatar/CombinedMesh.h"

#include "avatar/PictureAtlas.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/Texture.h"

// A plain square is 8 pixels wide, so its centre lies 4 pixels from the edges.
static constexpr int atlasSide = 1024, plainSide = 8;

CombinedMesh::CombinedMesh(GameObject* object, std::vector<Weak<GameObject>> bones,
                           const std::vector<Matrix4>& bindPoses)
    : object(object), bones(std::move(bones)) {
  // The size of `skin.bones` serves as the running index. A lost bone still gets an entry, with an
  // empty name, to keep the numbering, and fewer poses than bones throws.
  for (GameObject* bone : this->bones) skin.bones.push_back({bone ? bone->name : "", bindPoses.at(skin.bones.size())});
  data.parts.emplace_back();
}

// A mesh without a renderer, mesh or material is left out. Only the first material counts, also
// for a mesh with several parts.
void CombinedMesh::Add(const SkinnedMesh& added) {
  const auto* renderer = added.gameObject->Find<MeshRenderer>();
  if (!renderer || !renderer->mesh || renderer->materials.empty()) return;
  const Material& material = *renderer->materials.front();
  const std::size_t look = IndexOf({.picture = Ref<Texture>(material.TextureOf("_MainTex")),
                                    .bumps = Ref<Texture>(material.TextureOf("_BumpMap")),
                                    .color = material.Has("_Color") ? material.ColorOf("_Color") : colors::White});

  const MeshData& mesh = added.atRest->Data();
  const Matrix4 place = object->transform.ToLocal() * added.gameObject->transform.ToWorld();
  const Texture* picture = looks[look].picture;
  // A single pixel is sampled at its centre, since its edges would mix with its neighbours in the atlas.
  const bool isPlain = !picture || picture->Width() * picture->Height() == 1;
  // Indices are shifted past the vertices already there: after 100 vertices, index 5 becomes 105.
  const auto first = std::uint32_t(data.positions.size());
  for (std::size_t i = 0; i < mesh.positions.size(); ++i) {
    // The last component is 1 for positions and 0 for normals, so that normals turn with the
    // matrix but don't move. Missing attributes get defaults, which keeps all the lists equally
    // long.
    data.positions.push_back(place * Vector4(mesh.positions[i], 1));
    data.normals.push_back(i < mesh.normals.size() ? Vector3(place * Vector4(mesh.normals[i], 0)) : Vector3(0, 1, 0));
    data.coordinates.push_back(!isPlain && i < mesh.coordinates.size() ? mesh.coordinates[i] : Vector2(0.5f));
    data.colors.push_back(i < mesh.colors.size() ? mesh.colors[i] : colors::White);
    lookOfCorner.push_back(look);
  }
  for (const MeshData::Part& part : mesh.parts) {
    for (const std::uint32_t index : part.indices) data.parts.front().indices.push_back(first + index);
  }
  // Maps the mesh's bones to those of the rig, by name. Bones that the rig lacks become its root.
  std::vector<std::uint16_t> numbers;
  for (const Skin::Bone& bone : added.skin->bones) {
    const auto found = std::ranges::find(skin.bones, bone.name, &Skin::Bone::name);
    numbers.push_back(found == skin.bones.end() ? 0 : std::uint16_t(found - skin.bones.begin()));
  }
  // Changes a copy, since the source skin must keep its own numbers.
  for (Skin::Hold hold : added.skin->holds) {
    for (std::uint16_t& bone : hold.bones) bone = numbers[bone];
    skin.holds.push_back(hold);
  }
}

// An unknown look is appended and gets the old size as its number: with two looks stored, a new
// one becomes number 2.
std::size_t CombinedMesh::IndexOf(const Look& look) {
  const auto index = std::size_t(std::ranges::find(looks, look) - looks.begin());
  if (index == looks.size()) looks.push_back(look);
  return index;
}

// The texture multiplied by the colour, or a plain square if there is no texture.
static Picture Tinted(const Texture* texture, const Color& color) {
  const Picture* pixels = texture ? texture->Pixels() : nullptr;
  if (!pixels) return Picture(plainSide, plainSide, color);
  if (pixels->Width() * pixels->Height() == 1) return Picture(plainSide, plainSide, pixels->At(0, 0) * color);
  Picture tinted = *pixels;
  for (int y = 0; y < tinted.Height(); ++y) {
    for (int x = 0; x < tinted.Width(); ++x) tinted.Set(x, y, tinted.At(x, y) * color);
  }
  return tinted;
}

void CombinedMesh::Finish() {
  if (looks.empty()) return;
  // Must come before `data` is moved, because it rewrites the coordinates.
  const Ref<Material> material = MakeMaterial();
  const auto mesh = New<Mesh>(std::move(data));
  object->AddPrepared<MeshRenderer>([&](MeshRenderer& renderer) {
    renderer.mesh = mesh;
    renderer.materials = {material};
  });
  object->Add<SkinnedMesh>(mesh, std::make_shared<const Skin>(std::move(skin)))->SetBones(bones);
}

Ref<Material> CombinedMesh::MakeMaterial() {
  const auto material = New<Material>("Jex/Avatar");
  // A single look needs no atlas: its textures are used as they are and the coordinates stay
  // untouched, so they may still repeat beyond 0 to 1.
  if (looks.size() == 1) {
    const auto& [picture, bumps, color] = looks.front();
    material->SetColor("_Color", color);
    if (picture) material->SetTexture("_MainTex", picture);
    if (bumps) material->SetTexture("_BumpMap", bumps);
    return material;
  }
  // As a normal map this is the direction (0, 0, 1), a flat surface.
  static constexpr Color even{0.5f, 0.5f, 1, 1};
  std::vector<Picture> pictures, bumps;
  for (const Look& look : looks) {
    // The colour is painted into the pixels here, since one material can't hold a different colour
    // for each look.
    pictures.push_back(Tinted(look.picture, look.color));
    bumps.push_back(look.bumps ? Tinted(look.bumps, colors::White) : Picture(1, 1, even));
  }
  const PictureAtlas atlas(pictures, atlasSide);
  for (std::size_t i = 0; i < lookOfCorner.size(); ++i) {
    const Rect place = atlas.PlaceOf(lookOfCorner[i]);
    // Clamped because a coordinate outside 0 to 1 would reach into a neighbour's place. With a
    // place from 0.5 that is 0.25 wide, 0.5 becomes 0.5 + 0.25 * 0.5 = 0.625.
    data.coordinates[i] = place.min + place.Size() * glm::clamp(data.coordinates[i], 0.0f, 1.0f);
  }
  material->SetTexture("_MainTex", New<Texture>(atlas.Paint(pictures)));
  // Uses the same layout as the pictures, so one set of coordinates serves both. `bumps` therefore
  // needs an entry for each look, in the same order.
  material->SetTexture("_BumpMap", New<Texture>(atlas.Paint(bumps)));
  return material;
}

#include "engine/models/LoadedModel.h"

#include "engine/animation/Animator.h"
#include "engine/animation/SkinnedMesh.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Texture.h"

static Ref<Texture> TextureOfImage(const Model::Image& image, const LoadedModel::Neighbours& neighbours) {
  if (image.file.empty()) return image.name.empty() ? nullptr : neighbours.findTexture(image.name);
  Picture picture = Picture::Decode(image.file);
  if (picture.IsEmpty()) return nullptr;
  const auto texture = New<Texture>(std::move(picture), Texture::Access::Readable);
  texture->name = image.name;
  return texture;
}

static std::vector<Ref<Material>> MaterialsOfModel(const Model& model, const LoadedModel::Neighbours& neighbours) {
  std::map<int, Ref<Texture>> textures;
  std::vector<Ref<Material>> materials;
  for (const Model::Look& look : model.looks) {
    Ref<Material>& material = materials.emplace_back(look.name.empty() ? nullptr : neighbours.findMaterial(look.name));
    if (material) continue;
    material = New<Material>("Lit");
    material->name = look.name;
    material->SetColor("_Color", look.color);
    if (look.image == Model::none) continue;
    const auto [texture, isNew] = textures.try_emplace(look.image);
    if (isNew) texture->second = TextureOfImage(model.images[std::size_t(look.image)], neighbours);
    if (texture->second) material->SetTexture("_MainTex", texture->second);
  }
  return materials;
}

LoadedModel::LoadedModel(Model model, const Neighbours& neighbours)
    : nodes(std::move(model.nodes)), clips(std::make_shared<std::vector<AnimationClip>>(std::move(model.clips))) {
  const std::vector<Ref<Material>> materials = MaterialsOfModel(model, neighbours);
  const auto plain = New<Material>("Lit");
  for (Model::Shape& from : model.shapes) {
    Shape& shape = shapes.emplace_back();
    shape.mesh = New<Mesh>(std::move(from.mesh));
    for (const int look : from.looks) shape.materials.push_back(look < 0 ? plain : materials[std::size_t(look)]);
    if (!from.skin.holds.empty()) shape.skin = std::make_shared<Skin>(std::move(from.skin));
  }
}

bool LoadedModel::HasPlainRoot() const {
  if (std::ranges::count(nodes, Model::none, &Model::Node::parent) != 1) return false;
  const Model::Node &root = nodes.front(), unmoved;
  return root.position == unmoved.position && root.rotation == unmoved.rotation && root.scale == unmoved.scale;
}

Ref<GameObject> LoadedModel::Instantiate(const std::string& name, GameObject* parent) const {
  const auto root = GameObject::Create(name, parent);
  std::vector<GameObject*> objects;
  for (const Model::Node& node : nodes) {
    GameObject* above = node.parent == Model::none ? root : objects[std::size_t(node.parent)];
    GameObject* object = objects.empty() && HasPlainRoot() ? root : GameObject::Create(node.name, above);
    object->transform.SetLocalPosition(node.position);
    object->transform.SetLocalRotation(node.rotation);
    object->transform.SetLocalScale(node.scale);
    if (!node.values.all.empty()) object->Add<ModelNotes>()->values = node.values;
    objects.push_back(object);
  }
  for (std::size_t i = 0; i < nodes.size(); ++i) {
    if (nodes[i].shape != Model::none) AddShape(shapes[std::size_t(nodes[i].shape)], objects[i], root);
  }
  if (!clips->empty()) root->Add<Animator>(clips);
  return root;
}

void LoadedModel::AddShape(const Shape& shape, GameObject* object, GameObject* root) {
  object->AddPrepared<MeshRenderer>([&](MeshRenderer& renderer) {
    renderer.mesh = shape.mesh;
    renderer.materials = shape.materials;
  });
  if (!shape.skin) return;
  std::vector<Weak<GameObject>> bones;
  for (const Skin::Bone& bone : shape.skin->bones) bones.push_back(root->FindByName(bone.name));
  object->Add<SkinnedMesh>(shape.mesh, shape.skin)->SetBones(std::move(bones));
}

#include "data/BundleLoader.h"

#include "data/MaterialRewriter.h"
#include "engine/data/XmlFields.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/SkinnedMesh.h"
#include "engine/object/Log.h"

const std::string* BundleLoader::Find(const std::string& name, Resources::Kind kind) const {
  const Bundle::Object* object = name.empty() ? bundle.Main() : bundle.Find(name, kind);
  return object && Resources::IsOfKind(object->ending, kind) ? &object->content : nullptr;
}

Ref<Texture> BundleLoader::LoadTexture(const std::string& name) {
  const auto [entry, isNew] = textures.try_emplace(name);
  if (const std::string* file = isNew ? Find(name, Resources::Kind::Picture) : nullptr) {
    Picture picture = Picture::Decode(*file);  // readable, so that several can be joined to one
    if (!picture.IsEmpty()) entry->second = New<Texture>(std::move(picture), Texture::Access::Readable);
  }
  return entry->second;
}
Ref<SoundClip> BundleLoader::LoadSound(const std::string& name) {
  const auto [entry, isNew] = sounds.try_emplace(name);
  if (const std::string* file = isNew ? Find(name, Resources::Kind::Sound) : nullptr) {
    entry->second = SoundClip::Decode(std::as_bytes(std::span(*file)));
  }
  return entry->second;
}

const std::string* BundleLoader::FindNameWith(std::string_view part, Resources::Kind kind) const {
  for (const Bundle::Object& object : bundle.Objects()) {
    if (Resources::IsOfKind(object.ending, kind) && object.name.find(part) != std::string::npos) return &object.name;
  }
  return nullptr;
}
Ref<Texture> BundleLoader::FindTexture(std::string_view part) {
  const std::string* name = FindNameWith(part, Resources::Kind::Picture);
  return name ? LoadTexture(*name) : nullptr;
}
Ref<SoundClip> BundleLoader::FindSound(std::string_view part) {
  const std::string* name = FindNameWith(part, Resources::Kind::Sound);
  return name ? LoadSound(*name) : nullptr;
}

// A material's file is written like a definition that changes one; its textures lie in the same bundle.
Ref<Material> BundleLoader::LoadMaterial(const std::string& name) {
  const auto [entry, isNew] = materials.try_emplace(name);
  const std::string* file = isNew ? Find(name, Resources::Kind::Material) : nullptr;
  if (!file) return entry->second;
  try {
    const auto def = ParseXml<MaterialDef>(*file);
    const MaterialRewriter rewriter([this](const AssetRef& asset) { return LoadTexture(asset.name); });
    entry->second = rewriter.Rewrite(Material(), def, nullptr);
    entry->second->name = def.name.empty() ? name : def.name;
  } catch (const XmlParseException& error) {
    Log(LogLevel::Error, "Can't read the material " + name + ": " + error.what());
  }
  return entry->second;
}

const std::vector<BundleLoader::SharedModel>& BundleLoader::LoadModels(const std::string& name) {
  const auto [entry, isNew] = models.try_emplace(name);
  const std::string* file = isNew ? Find(name, Resources::Kind::Model) : nullptr;
  if (!file) return entry->second;
  for (Model& model : Model::Read(*file)) {
    SharedModel& shared = entry->second.emplace_back();
    shared.name = model.name;
    shared.mesh = New<Mesh>(std::move(model.mesh));
    shared.skin = std::make_shared<const Skin>(std::move(model.skin));
    for (const std::string& material : model.materials) {
      Ref<Material> found = material.empty() ? nullptr : LoadMaterial(material);
      if (!found) {
        found = New<Material>("Lit");
        found->name = material;
      }
      shared.materials.push_back(found);
    }
  }
  return entry->second;
}

static void AddBones(GameObject* skeleton, const Skin& skin) {
  std::map<std::string, std::pair<GameObject*, Vector3>> known;
  for (const Skin::Bone& bone : skin.bones) {
    const auto [parent, at] = known.contains(bone.parent) ? known[bone.parent] : std::pair(skeleton, Vector3(0));
    GameObject* object = GameObject::Create(bone.name, parent);
    object->transform.SetLocalPosition(bone.position - at);
    known[bone.name] = {object, bone.position};
  }
}

Ref<GameObject> BundleLoader::Instantiate(const std::string& name, GameObject* parent) {
  const auto& shared = LoadModels(name);
  if (shared.empty()) return nullptr;
  const auto root = GameObject::Create(name.empty() ? bundle.Main()->name : name, parent);
  for (const SharedModel& model : shared) {
    if (model.materials.empty()) {
      AddBones(root, *model.skin);
      continue;
    }
    const auto object = shared.size() == 1 ? root : GameObject::Create(model.name, root);
    object->AddPrepared<MeshRenderer>([&](MeshRenderer& renderer) {
      renderer.mesh = model.mesh;
      renderer.materials = model.materials;
    });
    if (!model.skin->holds.empty()) object->Add<SkinnedMesh>()->skin = model.skin;
  }
  return root;
}

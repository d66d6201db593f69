/*
 * Finds objects in a bundle by name and kind, decodes them and keeps the results in one map per
 * type. Textures and sounds are decoded directly, materials fetch their textures through
 * LoadTexture, and models fetch materials and textures through the same loader, so what they have
 * in common is created once. A failed load leaves a null entry in the map; later calls return that
 * null without trying or logging again.
 */
#include "data/BundleLoader.h"

#include "data/MaterialRewriter.h"
#include "engine/data/XmlFields.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Texture.h"
#include "engine/models/LoadedModel.h"
#include "engine/object/Log.h"

// The main object is taken whatever its kind, so the ending is checked here before a decoder gets
// the content. The result points into the bundle.
const std::string* BundleLoader::Find(const std::string& name, Resources::Kind kind) const {
  const Bundle::Object* object = name.empty() ? bundle->Main() : bundle->Find(name, kind);
  return object && Resources::IsOfKind(object->ending, kind) ? &object->content : nullptr;
}

Ref<Texture> BundleLoader::LoadTexture(const std::string& name) {
  // try_emplace adds a null entry if the name is new. Only then is the file looked up, and the
  // entry is filled in place.
  const auto [entry, isNew] = textures.try_emplace(name);
  if (const std::string* file = isNew ? Find(name, Resources::Kind::Picture) : nullptr) {
    Picture picture = Picture::Decode(*file);  // readable, so that textures can be combined
    if (!picture.IsEmpty()) entry->second = New<Texture>(std::move(picture), Texture::Access::Readable);
    // A picture that can't be decoded leaves the entry null, so there may be nothing to name. Find
    // has succeeded here, so an empty name implies that there is a main object.
    if (entry->second) entry->second->name = name.empty() ? bundle->Main()->name : name;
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

// The bundle's order decides between several matches. An empty text matches the first object of
// the kind.
const std::string* BundleLoader::FindNameWith(std::string_view part, Resources::Kind kind) const {
  for (const Bundle::Object& object : bundle->Objects()) {
    if (Resources::IsOfKind(object.ending, kind) && object.name.find(part) != std::string::npos) return &object.name;
  }
  return nullptr;
}
// Loads by the full name, so the texture is shared with callers of LoadTexture who use that name.
Ref<Texture> BundleLoader::FindTexture(std::string_view part) {
  const std::string* name = FindNameWith(part, Resources::Kind::Picture);
  return name ? LoadTexture(*name) : nullptr;
}
Ref<SoundClip> BundleLoader::FindSound(std::string_view part) {
  const std::string* name = FindNameWith(part, Resources::Kind::Sound);
  return name ? LoadSound(*name) : nullptr;
}

// A material file has the format of a MaterialDef; its textures are in the same bundle.
Ref<Material> BundleLoader::LoadMaterial(const std::string& name) {
  const auto [entry, isNew] = materials.try_emplace(name);
  const std::string* file = isNew ? Find(name, Resources::Kind::Material) : nullptr;
  if (!file) return entry->second;
  // A faulty material is logged and stays null, so that the rest of the bundle can still be used.
  try {
    const auto def = ParseXml<MaterialDef>(*file);
    // Only the name of the reference counts; its path and kind are ignored, as the texture is
    // taken from this bundle.
    const MaterialRewriter rewriter([this](const AssetRef& asset) { return LoadTexture(asset.name); });
    entry->second = rewriter.Rewrite(Material(), def, nullptr);
    entry->second->name = def.name.empty() ? name : def.name;
  } catch (const XmlParseException& error) {
    Log(LogLevel::Error, "Can't read the material " + name + ": " + error.what());
  }
  return entry->second;
}

const LoadedModel* BundleLoader::LoadModel(const std::string& name) {
  const auto [entry, isNew] = models.try_emplace(name);
  const std::string* file = isNew ? Find(name, Resources::Kind::Model) : nullptr;
  if (!file) return entry->second.get();
  std::string fault;
  if (auto model = Model::Read(*file, &fault)) {
    // The model asks for its materials and textures by name. These calls fill other maps, and
    // entries of a std::map stay in place anyway, so `entry` remains valid.
    const LoadedModel::Neighbours neighbours{[this](const std::string& material) { return LoadMaterial(material); },
                                             [this](const std::string& texture) { return LoadTexture(texture); }};
    entry->second = std::make_shared<LoadedModel>(std::move(*model), neighbours);
  } else {
    Log(LogLevel::Error, "Can't read the model " + name + ": " + fault);
  }
  return entry->second.get();
}

// The loaded model serves as the template for each instance; without one, nothing is created and
// the result is null.
Ref<GameObject> BundleLoader::Instantiate(const std::string& name, GameObject* parent) {
  const LoadedModel* model = LoadModel(name);
  return model ? model->Instantiate(name.empty() ? bundle->Main()->name : name, parent) : nullptr;
}

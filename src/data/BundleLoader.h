#pragma once
#include <map>
#include <memory>
#include <string>

#include "engine/draw/Material.h"
#include "engine/files/Bundle.h"
#include "engine/object/GameObject.h"
#include "engine/sound/SoundClip.h"

class LoadedModel;

// Loads the objects of one bundle. Each object is created on first use and then shared; it may outlive the loader. An
// empty name means the bundle's main object.
class BundleLoader {
 public:
  explicit BundleLoader(std::shared_ptr<const Bundle> bundle) : bundle(std::move(bundle)) {}

  Ref<Texture> LoadTexture(const std::string& name);
  Ref<SoundClip> LoadSound(const std::string& name);
  Ref<Material> LoadMaterial(const std::string& name);
  // Creates an object named after the file. All instances share their meshes and materials.
  Ref<GameObject> Instantiate(const std::string& name, GameObject* parent);

  // Return the first object whose name contains the text, such as the images and sounds of a pack's box.
  Ref<Texture> FindTexture(std::string_view part);
  Ref<SoundClip> FindSound(std::string_view part);

 private:
  const LoadedModel* LoadModel(const std::string& name);
  const std::string* Find(const std::string& name, Resources::Kind kind) const;
  const std::string* FindNameWith(std::string_view part, Resources::Kind kind) const;

  const std::shared_ptr<const Bundle> bundle;
  std::map<std::string, Ref<Texture>> textures;
  std::map<std::string, Ref<SoundClip>> sounds;
  std::map<std::string, Ref<Material>> materials;
  std::map<std::string, std::shared_ptr<const LoadedModel>> models;
};

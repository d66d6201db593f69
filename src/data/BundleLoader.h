#pragma once
#include <map>
#include <memory>
#include <string>

#include "engine/draw/Material.h"
#include "engine/files/Bundle.h"
#include "engine/object/GameObject.h"
#include "engine/sound/SoundClip.h"

class LoadedModel;

// What the files of one bundle hold. Each thing is made when it is first asked for and then shared; it lives on when
// the bundle is gone. Without a name it is the bundle's main object.
class BundleLoader {
 public:
  explicit BundleLoader(std::shared_ptr<const Bundle> bundle) : bundle(std::move(bundle)) {}

  Ref<Texture> LoadTexture(const std::string& name);
  Ref<SoundClip> LoadSound(const std::string& name);
  Ref<Material> LoadMaterial(const std::string& name);
  // A new object with the model; all of them share its meshes and materials. It is named after the file.
  Ref<GameObject> Instantiate(const std::string& name, GameObject* parent);

  // The first whose name contains the text: packs name the pictures and sounds of their boxes so.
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

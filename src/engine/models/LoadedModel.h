#pragma once
#include <functional>
#include <memory>

#include "engine/draw/Material.h"
#include "engine/models/Model.h"
#include "engine/object/GameObject.h"

// A model from which objects can be made. They all share its meshes, materials and clips, and outlive it.
class LoadedModel {
 public:
  // What lies beside the model, by name. A material from there takes the place of the model's own.
  struct Neighbours {
    std::function<Ref<Material>(const std::string&)> findMaterial = [](const auto&) { return nullptr; };
    std::function<Ref<Texture>(const std::string&)> findTexture = [](const auto&) { return nullptr; };
  };
  LoadedModel(Model model, const Neighbours& neighbours);

  // The nodes hang below a new object of this name; a single topmost one that is neither moved nor turned is that
  // object. With clips it has an `Animator`.
  Ref<GameObject> Instantiate(const std::string& name, GameObject* parent) const;

 private:
  struct Shape {
    Ref<Mesh> mesh;
    std::vector<Ref<Material>> materials;
    std::shared_ptr<const Skin> skin;  // absent on one that is rigid
  };
  bool HasPlainRoot() const;
  static void AddShape(const Shape& shape, GameObject* object, GameObject* root);

  std::vector<Model::Node> nodes;
  std::vector<Shape> shapes;
  std::shared_ptr<const std::vector<AnimationClip>> clips;
};

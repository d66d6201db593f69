#pragma once
#include <functional>
#include <memory>

#include "engine/draw/Material.h"
#include "engine/models/Model.h"
#include "engine/object/GameObject.h"

// A model from which objects can be made. They all share its meshes, materials and clips, and outlive it.
class LoadedModel {
 public:
  // Finds files beside the model by name. A material found there replaces the model's own.
  struct Neighbours {
    std::function<Ref<Material>(const std::string&)> findMaterial = [](const auto&) { return nullptr; };
    std::function<Ref<Texture>(const std::string&)> findTexture = [](const auto&) { return nullptr; };
  };
  LoadedModel(Model model, const Neighbours& neighbours);

  // Creates the nodes below a new object of this name, which takes the place of a single root node without a transform.
  // A model with clips gets an `Animator`.
  Ref<GameObject> Instantiate(const std::string& name, GameObject* parent) const;

 private:
  struct Shape {
    Ref<Mesh> mesh;
    std::vector<Ref<Material>> materials;
    std::shared_ptr<const Skin> skin;  // null: rigid
  };
  bool HasPlainRoot() const;
  static void AddShape(const Shape& shape, GameObject* object, GameObject* root);

  std::vector<Model::Node> nodes;
  std::vector<Shape> shapes;
  std::shared_ptr<const std::vector<AnimationClip>> clips;
};

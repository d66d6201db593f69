/*
 * Makes the objects for one tree of template nodes. Both static functions create a builder for a
 * single use, because `root` and `rows` belong to the objects of that one build.
 */
#pragma once
#include <memory>

#include "engine/ui/templates/TemplateFile.h"
#include "engine/ui/templates/TemplateLayout.h"

class TemplateBuilder {
 public:
  using Tree = std::shared_ptr<const TemplateNode>;
  static Ref<GameObject> Build(const Tree& tree, GameObject* parent);
  static Ref<GameObject> BuildRow(const Tree& tree, GameObject* parent);  // laid out as a child written inside `parent`

 private:
  using Around = TemplateLayout::Around;

  explicit TemplateBuilder(Tree tree) : tree(std::move(tree)) {}
  Ref<GameObject> Make(const TemplateNode& node, GameObject* parent, const Around& around);
  void MakeChildren(const TemplateNode& node, GameObject* object, const Around& inside);

  const Tree tree;
  // Null until the first object is made; only nodes after it can become row templates.
  GameObject* root = nullptr;
  Ref<GameObject> rows;  // inactive parent of the row templates
};

/*
 * Chooses the unit for a new panel: that of the nearest object above, the parent included, that
 * has a template node, or else one from the root's width.
 */
#include "engine/ui/Template.h"

#include <stdexcept>

#include "engine/ui/TemplateNode.h"
#include "engine/ui/UiRoot.h"

Ref<GameObject> Template::Open(const std::string& name, GameObject* parent) {
  // A row counts as the panel does that it comes into.
  for (const GameObject* above = parent; above; above = above->Parent()) {
    if (above->templateNode) return Open(name, parent, above->templateNode->unit);
  }
  const UiRoot* root = UiRoot::Above(parent);
  // With a design width of 800, a root 1000 wide would give 1.25. Without a root the unit is 1.
  return Open(name, parent, root ? float(root->Width()) / designWidth : 1);
}
Ref<GameObject> Template::Open(const std::string& name, GameObject* /*parent*/, float /*unit*/) {
  throw std::logic_error("templates can't be read yet: " + name);
}
Ref<GameObject> Template::Copy(const GameObject* original, GameObject* /*parent*/) {
  throw std::logic_error("templates can't be copied yet: " + original->name);
}

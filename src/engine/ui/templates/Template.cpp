#include "engine/ui/templates/Template.h"

#include "engine/object/ProcessWide.h"
#include "engine/scene/WorldTemplate.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/templates/TemplateBuilder.h"

static ProcessWide<bool> showsSampleRows;
void Template::ShowSampleRows(bool on) { *showsSampleRows = on; }
bool Template::ShowsSampleRows() { return *showsSampleRows; }

Ref<GameObject> Template::Open(const std::string& name, GameObject* parent) {
  // A row uses the units of the panel that it is added to.
  for (const GameObject* above = parent; above; above = above->Parent()) {
    if (above->templateNode) return Open(name, parent, above->templateNode->unit);
  }
  const UiRoot* root = UiRoot::Above(parent);
  return Open(name, parent, root ? float(root->Width()) / designWidth : 1);
}

Ref<GameObject> Template::Open(const std::string& name, GameObject* parent, float unit) {
  const bool chalk = parent && parent->templateNode && parent->templateNode->chalkInside;
  const auto tree = TemplateFile::Open(name, {unit, chalk});
  if (!tree) throw std::runtime_error("there is no panel template " + name);
  return TemplateBuilder::Build(tree, parent);
}

Ref<GameObject> Template::Copy(const GameObject* original, GameObject* parent) {
  if (!original->templateNode) throw std::logic_error(original->name + " wasn't made from a template");
  if (WorldTemplate::Describes(*original->templateNode)) return WorldTemplate::Build(original->templateNode, parent);
  return TemplateBuilder::BuildRow(original->templateNode, parent);
}

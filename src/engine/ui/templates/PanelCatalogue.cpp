#include "engine/ui/templates/PanelCatalogue.h"

#include "engine/object/ProcessWide.h"
#include "engine/object/World.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/templates/TemplateFile.h"

static ProcessWide<PanelPlacer> placer;

static std::vector<PanelRow>& Rows() {  // filled before main, and never changed
  static std::vector<PanelRow> rows;
  return rows;
}
const std::vector<PanelRow>& PanelCatalogue() { return Rows(); }
PanelEntry::PanelEntry(const PanelRow& row) { Rows().push_back(row); }

void SetPanelPlacer(PanelPlacer newPlacer) { *placer = std::move(newPlacer); }
bool HasPanelPlacer() { return bool(*placer); }

GameObject* PanelParent(PanelRoot root) {
  if (*placer) return (*placer)(root);
  const auto* first = World::Now().Root()->FindInChildren<UiRoot>();
  return first ? first->gameObject : nullptr;
}

// Returns the root's units per template unit: templates are written for one width, but roots differ in theirs.
static float UnitOf(const GameObject* parent) {
  const UiRoot* above = UiRoot::Above(parent);
  return above ? float(above->Width()) / Template::designWidth : 1;
}

Ref<GameObject> OpenPanel(const std::string& name, PanelRoot root) {
  GameObject* parent = PanelParent(root);
  if (!parent) throw std::logic_error("no root for the panel " + name);
  auto panel = Template::Open(name, parent, UnitOf(parent));
  const TemplateNode* file = TemplateFile::Find("Panels/" + name);
  if (!file->Find("name")) panel->name = name.substr(name.rfind('/') + 1);
  return panel;
}

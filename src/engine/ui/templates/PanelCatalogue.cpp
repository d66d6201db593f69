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

// Units are those of the root that was asked for, also where the game puts the panel under another one.
static float UnitOf(PanelRoot root, const GameObject* parent) {
  switch (root) {
    case PanelRoot::FixedSize: return 1024 / Template::designWidth;
    case PanelRoot::BaseWidth: return 1;
    case PanelRoot::PixelPerfect: break;
  }
  const UiRoot* above = UiRoot::Above(parent);
  return above ? float(above->Width()) / Template::designWidth : 1;
}

Ref<GameObject> OpenPanel(const std::string& name, PanelRoot root) {
  GameObject* parent = PanelParent(root);
  if (!parent) throw std::logic_error("no root for the panel " + name);
  auto panel = Template::Open(name, parent, UnitOf(root, parent));
  const TemplateNode* file = TemplateFile::Find("Panels/" + name);
  if (!file->Find("name")) panel->name = name.substr(name.rfind('/') + 1);
  return panel;
}

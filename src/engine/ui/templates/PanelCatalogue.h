#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/templates/Template.h"

// The UI root that a panel is placed in.
enum class PanelRoot { FixedSize, BaseWidth, PixelPerfect };

// Returns the parent object for the panels of a root. Set by the game; by default panels go to the first root found.
using PanelPlacer = std::function<GameObject*(PanelRoot)>;
void SetPanelPlacer(PanelPlacer placer);
bool HasPanelPlacer();
GameObject* PanelParent(PanelRoot root);

Ref<GameObject> OpenPanel(const std::string& name, PanelRoot root);

template <class T>
Ref<T> CreatePanel(const std::string& name, PanelRoot root) {
  return Ref<T>(PartOf<T>(OpenPanel(name, root)));
}

struct PanelRow {
  std::string creator, name;  // names of the creator function and of the template
  PanelRoot root;
  Ref<Component> (*create)();
};
const std::vector<PanelRow>& PanelCatalogue();

class PanelEntry {
 public:
  explicit PanelEntry(const PanelRow& row);
};

// Defines a panel's creator function and its catalogue row. Belongs in the .cpp file; the header declares `Ref<XPanel>
// CreateXPanel();`.
#define PANEL(Creator, Class, Name, Root)                                    \
  Ref<Class> Creator() { return CreatePanel<Class>(Name, PanelRoot::Root); } \
  static const PanelEntry Creator##Entry({#Creator, Name, PanelRoot::Root, [] { return Ref<Component>(Creator()); }});

#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/templates/Template.h"

// Where a panel goes on the screen.
enum class PanelRoot { FixedSize, BaseWidth, PixelPerfect };

// Which object takes the panels of a root. The game sets it; without it, they go to the first root there is.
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
  std::string creator, name;  // of the function, and of the template
  PanelRoot root;
  Ref<Component> (*create)();
};
const std::vector<PanelRow>& PanelCatalogue();

class PanelEntry {
 public:
  explicit PanelEntry(const PanelRow& row);
};

// One line beside each panel: its creator, and its row of the catalogue. In the .cpp file; the header declares
// `Ref<XPanel> CreateXPanel();`.
#define PANEL(Creator, Class, Name, Root)                                    \
  Ref<Class> Creator() { return CreatePanel<Class>(Name, PanelRoot::Root); } \
  static const PanelEntry Creator##Entry({#Creator, Name, PanelRoot::Root, [] { return Ref<Component>(Creator()); }});

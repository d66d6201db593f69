#pragma once
#include <string>
#include <vector>

class GameObject;
class UiPanel;
class Widget;

// What is on the screen now, for people and for scripts.
namespace ScreenTree {
struct Shown {
  bool labels = false, sprites = false, textures = false;  // beside panels and what takes touches
};
std::string UITree(const Shown& shown);  // what lies in something that is named is indented by two hyphens
std::string CommandTree();               // the flows that run, in the same way
std::vector<std::string> PanelNames();   // of the open panels that don't scroll

bool HidesAll(const UiPanel& panel);  // so transparent that nothing in it counts as shown
bool IsSeen(const Widget& widget);    // switched on, not transparent, and within what its panel shows
}  // namespace ScreenTree

#pragma once
#include <string>
#include <vector>

class GameObject;
class UiPanel;
class Widget;

// Lists what is on the screen, for developers and scripts.
namespace ScreenTree {
struct Shown {
  bool labels = false, sprites = false, textures = false;  // in addition to panels and colliders
};
std::string UITree(const Shown& shown);  // two hyphens of indentation per level
std::string CommandTree();               // the running flows, in the same format
std::vector<std::string> PanelNames();   // open panels, without scrolling ones

bool HidesAll(const UiPanel& panel);  // disabled or fully transparent
bool IsSeen(const Widget& widget);    // enabled, not transparent, and inside its panel's clip region
}  // namespace ScreenTree

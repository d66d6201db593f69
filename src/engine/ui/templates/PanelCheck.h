#pragma once
#include <string>
#include <vector>

class GameObject;

// Lists a panel's faults on the current screen, with file and line: texts that don't fit, texts and controls outside
// the screen, and controls that can't be pressed.
std::vector<std::string> CheckPanel(GameObject* panel);

// Lists visible texts that are cut off although their template doesn't allow it, with their path.
std::vector<std::string> FindCutTexts(const GameObject* in);

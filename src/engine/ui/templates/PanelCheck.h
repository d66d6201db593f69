#pragma once
#include <string>
#include <vector>

class GameObject;

// What a player would stumble over in a panel as it stands on this screen: texts that don't fit, texts and controls
// outside the screen, and controls that a finger can't hit. Each with file and line.
std::vector<std::string> CheckPanel(GameObject* panel);

// In play: texts in sight that have lost their end without their file's leave, with their path.
std::vector<std::string> FindCutTexts(const GameObject* in);

#pragma once
#include <functional>
#include <string>

class GameObject;

// What a label with key="…", or a text field with hintKey="…", gets its text from. The game sets it; until then the
// label shows the text of the template.
using TextLocaliser = std::function<void(GameObject* object, const std::string& key)>;
void SetTextLocaliser(TextLocaliser localiser);
void GiveLocalisedText(GameObject* object, const std::string& key);

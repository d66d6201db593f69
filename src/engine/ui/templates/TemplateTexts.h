#pragma once
#include <functional>
#include <string>

class GameObject;

// Sets the localised text of a label with key="…", or of a text field with hintKey="…". The game provides this
// function; without it, labels keep the text of the template.
using TextLocaliser = std::function<void(GameObject* object, const std::string& key)>;
void SetTextLocaliser(TextLocaliser localiser);
void GiveLocalisedText(GameObject* object, const std::string& key);

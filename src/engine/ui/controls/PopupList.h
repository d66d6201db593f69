#pragma once
#include <string>
#include <vector>

#include "engine/object/Event.h"
#include "engine/ui/Widget.h"

class Toggle;

// A button that opens a list of texts to choose from. Its child "Text" shows the choice. "List" is shown while the list
// is open; the template of its items is a toggle with a label.
class PopupList final : public Component {
 public:
  static constexpr bool fromTemplate = true;

  Event<void(PopupList*)> onChange;

  const std::vector<std::string>& Items() const { return items; }
  void SetItems(std::vector<std::string> to);
  const std::string& Value() const { return value; }
  void SetValue(std::string to);

  void Open();
  void Close();
  bool IsOpen() const;

  void Created() override;
  void Update() override;

 private:
  void OnClick(GameObject* object);
  void OnChosen(GameObject* row);
  void ShowChosen();
  const GameObject* FindItemTemplate() const;
  GameObject* List() const { return gameObject->FindChild("List"); }

  std::vector<std::string> items;
  std::string value;
  std::vector<Ref<GameObject>> rows;
};

#pragma once
#include <string>
#include <vector>

#include "engine/object/Event.h"
#include "engine/ui/Widget.h"

// A button that opens a list of texts, of which one is chosen.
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

 private:
  std::vector<std::string> items;
  std::string value;
  Ref<GameObject> list;
};

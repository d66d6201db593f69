#pragma once
#include "engine/ui/controls/PopupList.h"
#include "engine/ui/templates/TemplateParts.h"

// A choice among texts. Sits on a `<popup>`.
class DropdownSelector final : public TemplateParts {
 public:
  Event<void(const std::string&)> onSelection;

  void Init(const std::vector<std::string>& texts);  // and selects the first
  void SetSelection(const std::string& text) { List()->SetValue(text); }
  std::string Selection() const { return List() ? List()->Value() : std::string(); }

 private:
  void Created() override;
  PopupList* List() const { return gameObject->Find<PopupList>(); }
};

#pragma once
#include "engine/ui/controls/PopupList.h"
#include "engine/ui/templates/TemplateParts.h"

// A choice between several texts. Belongs on a `<popup>`.
class DropdownSelector final : public TemplateParts {
 public:
  enum class Rows { AsTheyAre, Translated };  // Translated: the texts are string keys

  Event<void(const std::string&)> onSelection;

  void Init(const std::vector<std::string>& texts, Rows kind = Rows::AsTheyAre);  // and selects the first
  void SetSelection(const std::string& text);
  std::string Selection() const;

 private:
  void Created() override;
  PopupList* List() const { return gameObject->Find<PopupList>(); }

  std::vector<std::string> texts;  // of the list's rows, in their order
};

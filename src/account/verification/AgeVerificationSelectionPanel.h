#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/scrolling/CenterOnChild.h"
#include "engine/ui/templates/TemplateParts.h"

// A wheel of texts. The text that it turns to is selected, even before the wheel stops.
class AgeVerificationSelectionPanel final : public TemplateParts {
 public:
  Event<void(const std::string&)> onSelection;  // another text was selected

  enum class Rows { AsTheyAre, Translated };  // Translated: the texts are string table keys
  // Selects the first text. Does nothing if the wheel has rows already.
  void Init(const std::vector<std::string>& texts, Rows kind = Rows::AsTheyAre);
  void ClearList();
  void Select(const std::string& text);  // selects the last row if none has this text
  std::string GetSelectedString() const { return selected; }

 private:
  void Created() override;
  void Enabled() override;
  void OnCenter(GameObject* row);
  GameObject* RowOf(const std::string& text) const;
  Routine CenterSelected();

  std::vector<Ref<GameObject>> rows;
  std::string selected;
  bool isSettled = false;
  Part<GameObject> entry{this, "entry"};
  Part<Grid> scrollGridView{this, "scrollGridView"};
  Part<CenterOnChild> centerOnChild{this, "scrollGridView"};
};

#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/scrolling/CenterOnChild.h"
#include "engine/ui/templates/TemplateParts.h"

// A wheel of texts. The one that it turns to is the choice, also before it has come to rest.
class AgeVerificationSelectionPanel final : public TemplateParts {
 public:
  Event<void(const std::string&)> onSelection;  // it turns to another text

  enum class Rows { AsTheyAre, Translated };  // by the keys that the texts are
  // Begins with the first text. Rows that are there stay.
  void Init(const std::vector<std::string>& texts, Rows kind = Rows::AsTheyAre);
  void ClearList();
  void Select(const std::string& text);  // without such a row the last one counts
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

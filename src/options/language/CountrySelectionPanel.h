#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

class ScrollGridView;

// A row of the list.
class CountrySelectionEntry final : public TemplateParts {
 public:
  void Init(const std::string& text, bool isSelected);
  void SetHighlight(bool on) { selectedHighlight->SetActive(on); }

 private:
  Part<Label> textLabel{this, "textLabel"};
  Part<GameObject> selectedHighlight{this, "selectedHighlight"};
};

// A long list from which one text is chosen, such as a country. Opens over another screen, and closes after a choice or
// a click outside the list.
class CountrySelectionPanel final : public BasePanel {
 public:
  CountrySelectionPanel();

  // Raised when the list has closed: the object's name, and the chosen text or an empty one.
  Event<void(const std::string& name, const std::string& text, bool hasChanged)> onSelection;

  void Init(std::vector<std::string> items, const std::string& current);  // opens it; later calls keep the first list
  void Close();

 private:
  void Created() override;
  void FillRow(GameObject* row, int index);
  void Highlight(bool on);
  void Pick(int index);
  Routine CloseWith(std::string text);
  void OnLeave(GameObject* /*clicked*/) { StartRoutine(CloseWith("")); }
  void Finish(const std::string& text);

  Part<PlayTween> tweenObject{this, "tweenObject"};
  Part<GameObject> darkenedOverlay{this, "darkenedOverlay"};
  Part<Button> closeButton{this, "closeButton"};
  Part<ScrollGridView> scrollGridView{this, "scrollGridView"};
  Part<CountrySelectionEntry> itemPrefab{this, "itemPrefab"};
  static constexpr int openTweenGroup = 10, closeTweenGroup = -10;

  std::vector<std::string> list;
  int selectedEntryIndex = 0, previousSelectedEntryIndex = -1;
  bool isClosing = false;
};

Ref<CountrySelectionPanel> CreateCountrySelectionPanel();

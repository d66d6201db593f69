#pragma once
#include "engine/object/Waits.h"
#include "engine/ui/templates/PanelCatalogue.h"

class Grid;
class ScrollView;
class Table;
class UiPanel;
class WrapContent;

// Base of all screens, dialogs and views. The creator of a panel must destroy it.
class BasePanel : public TemplateParts {
 public:
  virtual void Destroy();  // also hides the panel for the rest of this frame
  // Sets the alpha, so the panel's routines and waits continue. To hide a panel only while something else is in front,
  // use `Covered`.
  virtual void Hide(bool hide);
  virtual void SetDirty();
  void Activate(bool active);
  void OffsetDepth(int offset);  // lifts a dialog above panels made before it

 protected:
  virtual void OnHide() {}
  virtual void OnShow() {}
  bool IsVisible() const { return isVisible; }
  bool IsPanelTransparent() const;

  // For content that has just changed: each waits a frame, so that sizes are known.
  Routine RepositionGrid(Ref<Grid> grid);
  Routine RepositionTable(Ref<Table> table);
  Routine RepositionScrollView(Ref<ScrollView> scrollView, Vector2 amount);
  Routine RepositionScrollViewAndScrollBars(Ref<ScrollView> scrollView, Vector2 amount, bool scrollBars);
  Routine RepositionScrollViewAndShowBottomOfView(Ref<Table> table, Ref<ScrollView> scrollView, Vector2 amount,
                                                  bool scrollBars);
  Routine RepositionScrollViewAndShowTopOfView(Ref<Grid> grid, Ref<ScrollView> scrollView, bool scrollBars);
  Routine RepositionScrollViewAndShowTopOfView(Ref<Table> table, Ref<ScrollView> scrollView, bool scrollBars);
  Routine SortWrapContentAlphabetically(Ref<WrapContent> content);

 private:
  std::vector<UiPanel*> ToolkitPanels() const;

  bool isVisible = true;
};

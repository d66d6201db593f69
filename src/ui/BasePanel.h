#pragma once
#include "engine/object/Waits.h"
#include "engine/ui/templates/PanelCatalogue.h"

class Grid;
class ScrollView;
class Table;
class UiPanel;
class WrapContent;

// A screen, a dialog or a view: the class at the top of a panel template. Whoever made it destroys it.
class BasePanel : public TemplateParts {
 public:
  virtual void Destroy();  // nothing of it is drawn in the frame before it ends
  // By alpha: its routines and the waits on it go on. `Hide(true)` is for good; who hides it only while something else
  // is in front holds a `Covered`.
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

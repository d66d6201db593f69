/*
 * Shows, hides, lifts and lays out a panel by working on the toolkit panels in its object tree.
 * Visibility follows from a set of reasons kept in the object's PanelVeil: the panel is visible
 * while the set is empty. When that result changes, Hide adjusts the alphas and then calls OnShow
 * or OnHide. The Reposition routines put new content in place, some of them through PanelLogic.
 */
#include "ui/BasePanel.h"

#include "engine/ui/UiPanel.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/layout/Table.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/scrolling/WrapContent.h"
#include "ui/PanelLogic.h"
#include "ui/PanelVeil.h"

// Returns an empty list once the object is gone, so that callers can loop over it without a test
// of their own.
std::vector<UiPanel*> BasePanel::ToolkitPanels() const {
  return gameObject ? gameObject->FindAllInChildren<UiPanel>(GameObject::Search::All) : std::vector<UiPanel*>();
}

void BasePanel::Destroy() {
  // Done while the panels can still be found through the object.
  for (UiPanel* panel : ToolkitPanels()) panel->SetEnabled(false);
  if (gameObject) gameObject->Destroy();
}

// A running fade would make a hidden panel visible again.
static void CompleteFades(const std::vector<UiPanel*>& panels) {
  for (const UiPanel* panel : panels) {
    // Loops over a copy, so that a fade that adds or removes components as it completes can't
    // upset the loop.
    for (const auto& component : std::vector(panel->gameObject->Components())) {
      auto* fade = dynamic_cast<TweenAlpha*>(static_cast<Component*>(component));
      // A looping fade has no end to jump to and is left alone.
      if (fade && fade->IsEnabled() && fade->style == Tween::Style::Once) fade->Complete();
    }
  }
}
static void SetAlphas(const std::vector<UiPanel*>& panels, bool isVisible) {
  for (UiPanel* panel : panels) {
    panel->SetAlpha(isVisible ? 1 : 0);
    if (isVisible) panel->Refresh();
  }
}
void BasePanel::Hide(bool hide) {
  if (!gameObject) return;
  unsigned& reasons = PanelVeil::Of(*gameObject).reasons;
  // Changes the Flow bit alone. If another reason is set as well, Hide(false) clears Flow, the set
  // still isn't empty, and the panel stays hidden.
  reasons = hide ? reasons | PanelVeil::Flow : reasons & ~PanelVeil::Flow;
  // Stops if the state already fits: a second Hide(true) ends here, so OnHide isn't called twice.
  if (isVisible == (reasons == 0)) return;
  isVisible = reasons == 0;
  // Must come before SetAlphas, because a completed fade leaves its final alpha behind, which then
  // has to be overwritten with 0.
  if (!isVisible) CompleteFades(ToolkitPanels());
  // Also reaches the toolkit panels of inner BasePanels, which is why the loop below sets some of
  // them back to 0.
  SetAlphas(ToolkitPanels(), isVisible);
  if (isVisible) {  // a panel within this one may be hidden for a reason of its own
    for (const BasePanel* inner : gameObject->FindAllInChildren<BasePanel>(GameObject::Search::All)) {
      if (!inner->isVisible) SetAlphas(inner->ToolkitPanels(), false);
    }
  }
  if (isVisible) {
    OnShow();
  } else {
    OnHide();
  }
}

void BasePanel::SetDirty() {
  for (UiPanel* panel : ToolkitPanels()) panel->MarkChanged();
}
void BasePanel::Activate(bool active) { gameObject->SetActive(active); }
void BasePanel::OffsetDepth(int offset) {
  for (UiPanel* panel : ToolkitPanels()) {
    // The same shift for all keeps their order: with an offset of 10, depths 3 and 5 become 13 and
    // 15.
    panel->SetDepth(panel->Depth() + offset);
    panel->Refresh();
  }
}
bool BasePanel::IsPanelTransparent() const {
  const UiPanel* panel = gameObject->Find<UiPanel>();
  return panel && panel->Alpha() < 1;
}

Routine BasePanel::RepositionGrid(Ref<Grid> grid) { return PanelLogic::RepositionGrid(grid); }
Routine BasePanel::RepositionTable(Ref<Table> table) { return PanelLogic::RepositionTable(table); }
Routine BasePanel::RepositionScrollView(Ref<ScrollView> scrollView, Vector2 amount) {
  return RepositionScrollViewAndScrollBars(scrollView, amount, false);
}
Routine BasePanel::RepositionScrollViewAndScrollBars(Ref<ScrollView> scrollView, Vector2 amount, bool scrollBars) {
  co_await NextFrame();
  scrollView->ResetPosition();
  scrollView->SetDragAmount(amount.x, amount.y, scrollBars);
}

Routine BasePanel::RepositionScrollViewAndShowBottomOfView(Ref<Table> table, Ref<ScrollView> scrollView, Vector2 amount,
                                                           bool scrollBars) {
  // The first wait is for the new content, the second for the layout that Reposition has just
  // changed. The view is scrolled after both.
  co_await NextFrame();
  table->Reposition();
  scrollView->ResetPosition();
  co_await NextFrame();
  scrollView->SetDragAmount(amount.x, amount.y, scrollBars);
}
Routine BasePanel::RepositionScrollViewAndShowTopOfView(Ref<Grid> grid, Ref<ScrollView> scrollView, bool scrollBars) {
  return PanelLogic::RepositionScrollViewAndShowTopOfView(grid, scrollView, scrollBars);
}
Routine BasePanel::RepositionScrollViewAndShowTopOfView(Ref<Table> table, Ref<ScrollView> scrollView, bool scrollBars) {
  return PanelLogic::RepositionScrollViewAndShowTopOfView(table, scrollView, scrollBars);
}
Routine BasePanel::SortWrapContentAlphabetically(Ref<WrapContent> content) {
  co_await NextFrame();
  content->SetEnabled(true);
  content->SortAlphabetically();
}

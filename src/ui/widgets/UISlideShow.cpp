/*
 * Builds a slide show from templates and keeps its dots, buttons and tweens in step with the
 * scrolling. Buttons and dots only ask `centerOnChild` to scroll; the slide that gets centred is
 * reported to `OnCenterOnChild`, which updates the current index and the controls. `LateUpdate`
 * fits the frames to the view and drives their tweens by position.
 */
#include "ui/widgets/UISlideShow.h"

#include "engine/ui/UiPanel.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/motion/Tween.h"
#include "engine/ui/scrolling/CenterOnChild.h"
#include "engine/ui/templates/Template.h"
#include "ui/tweens/PlayTweenHelper.h"

void UISlideContainer::UpdateFocusTween(float factor) {
  for (GameObject* object : focusTweens) {
    for (Tween* tween : object->FindAllInChildren<Tween>(GameObject::Search::All)) tween->Sample(factor, true);
  }
}

void NavigationDot::Show(bool on) {
  // An unchanged state returns early, so that the tween isn't played again.
  if (std::exchange(active, on) == on) return;
  PlayTweenHelper::PlayTweenGroup(playTween, on ? activateTweenGroup : deactivateTweenGroup, false);
}

void UISlideShow::Created() {
  for (GameObject* slide : slides) {
    const auto frame = Instantiate(slideContainer, grid->gameObject);
    Template::Copy(slide, frame);
    frames.emplace_back(PartOf<UISlideContainer>(frame));
    if (togglePrefab && dotsParent) {
      // Dots are added in the order of the slides, so a dot's index is also that of its frame.
      dots.push_back(Ref<Toggle>(Template::Copy(togglePrefab->gameObject, dotsParent)->Find<Toggle>()));
    }
  }
  for (std::size_t i = 0; i < dots.size(); ++i) {
    // Set silently and before the handler is added, so that building the dots doesn't start a
    // scroll.
    dots[i]->Set(i == 0, Toggle::Notify::No);
    dots[i]->onChange.Add(this, &UISlideShow::OnDot);
  }
  centerOnChild = grid->gameObject->Add<CenterOnChild>();
  centerOnChild->nextPageThreshold = 60;
  centerOnChild->onCenter.Add(this, &UISlideShow::OnCenterOnChild);
  if (previousButton) previousButton->onClick.Add(this, [this](GameObject*) { OnPrevious(); });
  if (nextButton) nextButton->onClick.Add(this, [this](GameObject*) { OnNext(); });
}

void UISlideShow::OnCenterOnChild(GameObject* centered) {
  const auto found = std::ranges::find_if(frames, [&](const auto& frame) { return frame->gameObject == centered; });
  if (found == frames.end()) return;
  current = int(found - frames.begin());
  if (previousButton) previousButton->SetEnabled(current > 0);
  if (nextButton) nextButton->SetEnabled(current < SlideCount() - 1);
  // The dots only follow: their change must not scroll the slides.
  for (std::size_t i = 0; i < dots.size(); ++i) dots[i]->Set(int(i) == current, Toggle::Notify::No);
  onCenter.Raise(current);
}
void UISlideShow::OnDot(Toggle* changed) {
  const auto found = std::ranges::find(dots, changed, [](const auto& dot) { return static_cast<Toggle*>(dot); });
  // A dot that was switched off must not scroll; only the newly chosen one does.
  if (changed->Value()) GoTo(int(found - dots.begin()));
}

void UISlideShow::NavigateBy(int by) {
  if (!scrollView->IsDragging()) GoTo(current + by);
}
void UISlideShow::GoTo(int index) {
  if (frames.empty()) return;
  // An index beyond an end stays at that end: with 3 slides, 3 becomes 2 and -1 becomes 0.
  centerOnChild->CenterOn(frames[std::size_t(std::clamp(index, 0, SlideCount() - 1))]->gameObject);
}

void UISlideShow::FitFrames() {
  const Vector2 view = scrollView->Panel()->ViewSize();
  if (Vector2(grid->cellWidth, grid->cellHeight) == view) return;
  grid->cellWidth = view.x;
  grid->cellHeight = view.y;
  grid->Reposition();
  // New cell sizes shift the frames, so the current slide has to be centred again.
  GoTo(current);
}
void UISlideShow::LateUpdate() {
  FitFrames();
  const Transform& moved = scrollView->gameObject->transform;
  const Vector4 view = scrollView->Panel()->FinalClipRegion();
  const bool across = scrollView->CanMoveHorizontally();
  for (const auto& frame : frames) {
    const Vector2 way = Vector2(moved.InverseTransformPoint(frame->gameObject->transform.Position())) - Vector2(view);
    // The factor is 0 in the middle of the view and 1 at a distance of `focusRange`: with a range
    // of 400, a frame 100 away gets 0.25.
    frame->UpdateFocusTween(std::abs(across ? way.x : way.y) / focusRange);
  }
}

#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/templates/TemplateParts.h"

class CenterOnChild;
class Tween;

// The frame of one slide. Its tweens show how far the slide is from the middle.
class UISlideContainer final : public TemplateParts {
 public:
  void UpdateFocusTween(float factor);

 private:
  PartList<GameObject> focusTweens{this, "focusTweens", Optional};
};

// A dot that shows whether its page is the current one. Nothing in the game uses it yet.
class NavigationDot final : public TemplateParts {
 public:
  void Activate() { Show(true); }
  void Deactivate() { Show(false); }

 private:
  void Show(bool on);

  Part<PlayTween> playTween{this, "playTween"};
  Value<int> activateTweenGroup{this, "activateTweenGroup", 1};
  Value<int> deactivateTweenGroup{this, "deactivateTweenGroup", -1};
  bool active = false;
};

// Slides that the player swipes through, with buttons and dots. The slides are templates; each gets a frame as large as
// the view. In templates: `<slides>`.
class UISlideShow final : public TemplateParts {
 public:
  Event<void(int slide)> onCenter;

  int SlideCount() const { return int(frames.size()); }
  void OnPrevious() { NavigateBy(-1); }
  void OnNext() { NavigateBy(1); }
  void NavigateBy(int by);  // does nothing while the player drags
  void GoTo(int index);

  // Returns the parts with this field name on all slides.
  template <class T>
  std::vector<T*> FindOnSlides(std::string_view field) const {
    std::vector<T*> found;
    for (const auto& frame : frames) {
      for (GameObject* object : FindFields(frame->gameObject, field)) found.push_back(PartOf<T>(object));
    }
    return found;
  }

 private:
  void Created() override;
  void LateUpdate() override;
  void OnCenterOnChild(GameObject* centered);
  void OnDot(Toggle* changed);
  void FitFrames();

  PartList<GameObject> slides{this, "slides"};
  Part<GameObject> slideContainer{this, "slideContainer"};
  Part<ScrollView> scrollView{this, "slideScrollView"};
  Part<Grid> grid{this, "slideGrid"};
  Part<Button> previousButton{this, "previousButton", Optional};
  Part<Button> nextButton{this, "nextButton", Optional};
  Part<GameObject> dotsParent{this, "dotsParent", Optional};
  Part<Toggle> togglePrefab{this, "dotPrefab", Optional};
  Value<float> focusRange{this, "focusRange", 400};  // units from the middle at which a slide is out of focus

  Weak<CenterOnChild> centerOnChild;
  std::vector<Ref<UISlideContainer>> frames;
  std::vector<Ref<Toggle>> dots;
  int current = 0;
};

#pragma once
#include "core/terms/SwingType.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widget.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"

class ChoiceSheet;
class ClickListener;

// The button of one swing type.
class SwingTypeSelector final : public TemplateParts {
 public:
  SwingType type = SwingType::Full;
  Part<Label> buttonLabel{this, "buttonLabel"};
  Part<Toggle> checkbox{this, "checkbox"};
};

// The ways to strike the ball, grey where they don't suit the club in hand on this lie.
class SwingSelectionPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateSetupShotListener();  // fills the panel first
  void SetToolTip(SwingType type);
  void UpdateVisuals();

  Ref<ChoiceSheet> sheet;  // the layout in use

 private:
  void Init();
  void CreateSelectionEntry(SwingType type, int number);

  Part<ChoiceSheet> smallerPanel{this, "smallerPanel"}, biggerPanel{this, "biggerPanel"};
  Part<GameObject> closeCollider{this, "closeCollider"};
  Part<SwingTypeSelector> swingTypeButtonPrefab{this, "swingTypeButtonPrefab"};

  std::vector<Ref<SwingTypeSelector>> buttons;
};

// For a tooltip of which only some widgets fade. Nothing in the game uses it yet.
class SwingSelectionTooltipPanel final : public TemplateParts {
 public:
  void TweenChildAlpha(bool active);  // true fades them in

 private:
  PartList<GameObject> fading{this, "fading"};
  Value<float> tweenDuration{this, "tweenDuration", 0.2F};
};

Ref<SwingSelectionPanel> CreateSwingSelectionPanel();

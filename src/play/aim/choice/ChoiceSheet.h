#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Widget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/templates/TemplateParts.h"
#include "ui/widgets/Tooltips.h"

class BasePanel;
class ClickListener;

// A layout for choosing clubs or swing types: a grid of buttons, and a tooltip that explains the current choice. All
// sheets share the option whether the tooltip is collapsed.
class ChoiceSheet final : public TemplateParts {
 public:
  // Shows the layout that suits the screen, hides the other, and returns the visible one.
  static Ref<ChoiceSheet> Choose(const Ref<ChoiceSheet>& smaller, const Ref<ChoiceSheet>& bigger);
  static void Recommend(Label& label, bool isRecommended);  // white, or grey
  // Lets the keys that open the clubs and the swing types also close them, and switch between them.
  static void KeepKeys(BasePanel* chooser);

  void SetToolTip(const std::string& header, const std::string& description);
  void AttachTo(ClickListener& listener) const;
  bool TakeClick(const GameObject& clicked);  // false: a click outside, which closes the panel

  Part<Grid> grid{this, "grid"};
  Part<Widget> background{this, "background"};
  Part<GameObject> setOfTheWeek{this, "setOfTheWeek"};

 private:
  void ToggleToolTip();
  void TurnArrow();

  Part<TooltipPanel> toolTip{this, "toolTip"};
  Part<Label> toolTipHeaderLabel{this, "toolTipHeaderLabel"}, toolTipDescriptionLabel{this, "toolTipDescriptionLabel"};
  Part<Button> toolTipButton{this, "toolTipButton"}, closeButton{this, "closeButton"};
  Part<GameObject> toolTipArrow{this, "toolTipArrow"};

  bool toolTipActive = true;
};

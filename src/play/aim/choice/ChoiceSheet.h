#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Widget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/templates/TemplateParts.h"
#include "ui/widgets/Tooltips.h"

class BasePanel;
class ClickListener;

// One layout of the choice of clubs or of swing types: a grid of buttons, and beside it a tooltip that explains the
// chosen one. Whether the tooltip is collapsed is an option, which all of them share.
class ChoiceSheet final : public TemplateParts {
 public:
  // Of the two layouts, shows the one that suits the screen and answers it.
  static Ref<ChoiceSheet> Choose(const Ref<ChoiceSheet>& smaller, const Ref<ChoiceSheet>& bigger);
  static void Recommend(Label& label, bool isRecommended);  // white, or grey
  // The keys that open the clubs and the swing types also close them, and lead from one chooser to the other.
  static void KeepKeys(BasePanel* chooser);

  void SetToolTip(const std::string& header, const std::string& description);
  void AttachTo(ClickListener& listener) const;
  bool TakeClick(const GameObject& clicked);  // false: it was not for the sheet, and closes the panel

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

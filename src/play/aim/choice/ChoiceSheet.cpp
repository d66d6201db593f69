/*
 * Runs the sheet that the choosers share: it picks the layout for the screen, sorts clicks into
 * those it handles and those that close the panel, and keeps the tooltip's state. That state is
 * read from the options when a sheet is chosen and written back at each toggle, so the next sheet
 * opens the same way.
 */
#include "play/aim/choice/ChoiceSheet.h"

#include "core/settings/KeyBindingManager.h"
#include "core/util/MathHelper.h"
#include "engine/ui/touch/UiFocus.h"
#include "state/options/OptionsLogic.h"
#include "ui/BackKey.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/widgets/Tooltips.h"

Ref<ChoiceSheet> ChoiceSheet::Choose(const Ref<ChoiceSheet>& smaller, const Ref<ChoiceSheet>& bigger) {
  const bool isWide = MathHelper::DoWeNeedBiggerPanels();
  smaller->gameObject->SetActive(!isWide);
  bigger->gameObject->SetActive(isWide);
  const Ref<ChoiceSheet> sheet = isWide ? bigger : smaller;
  sheet->toolTipActive = OptionsLogic::Options().clubSelectionTipsEnabled.Get();
  sheet->toolTip->ShowAtOnce(sheet->toolTipActive);
  sheet->TurnArrow();
  return sheet;
}

void ChoiceSheet::Recommend(Label& label, bool isRecommended) {
  label.SetColor(isRecommended ? colors::White : Color{0.5F, 0.5F, 0.5F, 1});
}

void ChoiceSheet::KeepKeys(BasePanel* chooser) {
  using namespace KeyBindingManager;
  UiFocus::OnKey().Add(chooser, [chooser](KeyCode key) {
    // Both keys are accepted whichever chooser is open, so one can lead straight to the other. A
    // chooser that is out of reach claims neither.
    const bool opensOne = key == GetKeyCode(Actions::ToggleClubSelection) || key == GetKeyCode(Actions::ToggleShotType);
    return opensOne && IsInReach(*chooser->gameObject);
  });
}

void ChoiceSheet::SetToolTip(const std::string& header, const std::string& description) {
  toolTipHeaderLabel->SetText(header);
  toolTipDescriptionLabel->SetText(description);
}

void ChoiceSheet::AttachTo(ClickListener& listener) const {
  listener.Attach(toolTip->gameObject);
  listener.Attach(static_cast<Button*>(toolTipButton));
  listener.Attach(static_cast<Button*>(closeButton));
}

// The close button is attached as well but has no case here, so it gives false and closes the
// panel just like a click outside.
bool ChoiceSheet::TakeClick(const GameObject& clicked) {
  if (&clicked == toolTipButton->gameObject) {
    ToggleToolTip();
    return true;
  }
  return &clicked == toolTip->gameObject && toolTipActive;  // a click on a collapsed tooltip counts as outside
}

void ChoiceSheet::ToggleToolTip() {
  // The tween gets the state from before the flip, so the order of these two lines matters. The
  // arrow and the saved option need the new state and come after it.
  toolTip->TweenChildAlpha(toolTipActive);
  toolTipActive = !toolTipActive;
  TurnArrow();
  OptionsLogic::Options().clubSelectionTipsEnabled.Set(toolTipActive);
}
void ChoiceSheet::TurnArrow() {
  toolTipArrow->transform.SetLocalEulerAngles({0, 0, toolTipActive ? 0 : 180});
  toolTipArrow->Find<Widget>()->MarkChanged();
}

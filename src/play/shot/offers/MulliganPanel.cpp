/*
 * Fades the mulligan button in and out and swaps it for the question. The end of the tween drives
 * the last step: it deactivates the button after a fade-out, and decides on the tooltip after a
 * fade-in.
 */
#include "play/shot/offers/MulliganPanel.h"

#include "tutorial/state/FTELogic.h"
#include "ui/ClickListener.h"

PANEL(CreateMulliganPanel, MulliganPanel, "MulliganPanel", FixedSize)

void MulliganPanel::Created() {
  MeterSidePanel::Created();
  mulliganTween->onFinished.Add(this, &MulliganPanel::OnFaded);
}

Ref<ClickListener> MulliganPanel::CreateClickListener() const {
  return ListenTo(mulliganButton, mulliganTooltipCloseButton, mulliganConfirmationYesButton,
                  mulliganConfirmationNoButton);
}

void MulliganPanel::ShowMulliganButton() {
  if (mulliganConfirmationParent->IsActive()) return;
  mulligan->SetActive(true);
  mulliganTween->PlayForward();
  // Applies the alpha for the current progress now, without waiting for the tween's next update.
  mulliganTween->Sample(mulliganTween->Progress(), false);
}

void MulliganPanel::AnimateMulliganOut() {
  if (mulliganConfirmationParent->IsActive()) return;
  mulliganTween->PlayReverse();
  // At progress 0 nothing is left to fade, so the button is switched off here.
  if (mulliganTween->Progress() == 0) mulligan->SetActive(false);
}

void MulliganPanel::OnFaded(Tween* tween) {
  if (!tween->IsForward()) return mulligan->SetActive(false);
  mulliganTooltip->SetActive(FTELogic::ShowMulligan());
}

void MulliganPanel::ShowConfirmation() {
  mulliganTween->PlayForward();
  // Rewinds the tween, so that the button fades in from the start when it returns after the
  // question.
  mulliganTween->ResetToBeginning();
  mulligan->SetActive(false);
  mulliganConfirmationParent->SetActive(true);
}

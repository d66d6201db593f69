/*
 * Fills the hint texts once, then switches the hints on and off as swings start and end. The two
 * meter warnings share flags in ClientSession: the show methods read them, and OnSwing sets the
 * flag of a warning that is on screen when a swing starts. A warning that hasn't been seen can
 * therefore still appear later in the session.
 */
#include "play/aim/choice/ShotHints.h"

#include "core/strings/ZuzuStrings.h"
#include "engine/ui/motion/Tweens.h"
#include "net/transport/ClientSession.h"
#include "play/aim/meter/SwingMeterDisplay.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "ui/UIHelper.h"

void ShotHints::Created() {
  ezSwingMessageLabel->SetText(ZuzuStrings::ezSwingMeterNotSupportedMessage());
  swingMeterMessageLabel->SetText(ZuzuStrings::swingMeterNotSupportedMessage());
  tapScreenLabel->SetText(ZuzuStrings::TapScreen());
}

void ShotHints::ShowMeterMessage() {
  swingMeterMessage->SetActive(!ClientSession::Instance().originalSwingMeterWarning);
}
void ShotHints::ShowEasySwingMessage() {
  // Unlike ShowMeterMessage, this leaves a message that is already up alone.
  if (!ClientSession::Instance().ezSwingWarning) ezSwingMessage->SetActive(true);
}

void ShotHints::OnSwing(bool isSwinging) {
  TweenAlpha* fade = tapHere->gameObject->Find<TweenAlpha>();
  if (isSwinging) {
    ClientSession& session = ClientSession::Instance();
    // Must come before the messages are hidden, or IsActive would give false and the warnings
    // would return after the swing.
    session.ezSwingWarning |= ezSwingMessage->IsActive();
    session.originalSwingMeterWarning |= swingMeterMessage->IsActive();
    ezSwingMessage->SetActive(false);
    swingMeterMessage->SetActive(false);
    fade->SetEnabled(false);
    // The fade may have been stopped halfway, so full alpha is put back by hand.
    tapHere->SetAlpha(1);
  } else if (tapHere->gameObject->IsActive()) {
    // The hint covers the club's button, so it fades out between two swings.
    fade->ResetToBeginning();
    fade->PlayForward();
  }
}

void ShotHints::ActivateTapHere(SwingMeterPanel* meterPanel) {
  constexpr float above = 30;
  const Vector3 center =
      UIHelper::NoneToNoneTransform(meterPanel->display->centerRegion->gameObject, tapHere->gameObject->Parent());
  tapHere->MakePlacing().byCode = true;
  tapHere->MoveFromPlace({center.x, center.y + above});
  tapHere->gameObject->SetActive(true);
}

void ShotHints::PalActive(const std::string& type) {
  ruvizuDidSprite->SetActive(type == "Putter");
  doraVezSprite->SetActive(type == "Shot");
  palPanel->SetActive(type == "Putter" || type == "Shot");
}

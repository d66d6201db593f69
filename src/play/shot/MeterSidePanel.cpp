#include "play/shot/MeterSidePanel.h"

#include "state/options/OptionsLogic.h"

void MeterSidePanel::Created() {
  OptionsLogic::OnSwingMeterChange->Add(
      this, [this](OptionsLogic::SwingMeterOption to) { Place(to == OptionsLogic::SwingMeterOption::Right); });
  Place(OptionsLogic::IsSwingMeterPositionRight());
}

void MeterSidePanel::Place(bool isMeterOnTheRight) {
  content->SetParent(isMeterOnTheRight == (side == Side::WithTheMeter) ? rightSide : leftSide);
}

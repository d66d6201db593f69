#include "tutorial/training/coach/AccuracyCallout.h"

#include "play/aim/meter/SwingMeterPanel.h"
#include "tutorial/training/coach/FTEMarbrookPanel.h"
#include "tutorial/training/swing/FTEFirstShotPanel.h"

void CallOutAccuracy(AccuracyRegion region, FTEMarbrookPanel& coach, FTEFirstShotPanel& overlay) {
  using enum AccuracyRegion;
  switch (region) {
    case Center:
    case SweetLeft:
    case SweetRight: return coach.Init(MarbrookLogic::ExcellentSwing());
    case AccurateLeft:
    case AccurateRight: return coach.Init(MarbrookLogic::GoodSwing());
    case MissLeft: coach.Init(MarbrookLogic::HitTooEarly()); return overlay.MissedLeft();
    case MissRight: coach.Init(MarbrookLogic::HitTooLate()); return overlay.MissedRight();
    default: return;
  }
}

void CallOutRunOut(const SwingMeterPanel& meter, FTEMarbrookPanel& coach, FTEFirstShotPanel& overlay) {
  coach.Init(meter.WasTappedTooEarly() ? MarbrookLogic::HitTooEarly() : MarbrookLogic::AskForTap());
  overlay.StopAskingForTap();
}

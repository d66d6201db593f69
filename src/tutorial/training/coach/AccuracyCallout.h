#pragma once
#include "core/terms/SwingType.h"

class FTEFirstShotPanel;
class FTEMarbrookPanel;
class SwingMeterPanel;

// Shows the coach's comment on a tap, and for a miss also a hint over the meter.
void CallOutAccuracy(AccuracyRegion region, FTEMarbrookPanel& coach, FTEFirstShotPanel& overlay);

// The same for a swing meter that ran out because the player tapped too early or not at all.
void CallOutRunOut(const SwingMeterPanel& meter, FTEMarbrookPanel& coach, FTEFirstShotPanel& overlay);

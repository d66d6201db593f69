#pragma once
#include "core/terms/SwingType.h"

class FTEFirstShotPanel;
class FTEMarbrookPanel;
class SwingMeterPanel;

// The coach tells what has come of a tap, and the lines over the meter show by how much it was missed.
void CallOutAccuracy(AccuracyRegion region, FTEMarbrookPanel& coach, FTEFirstShotPanel& overlay);

// The same for a bar that ran out, since the only tap came before it counted, or none at all.
void CallOutRunOut(const SwingMeterPanel& meter, FTEMarbrookPanel& coach, FTEFirstShotPanel& overlay);

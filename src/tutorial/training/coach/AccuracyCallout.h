#pragma once
#include "core/terms/SwingType.h"

class FTEFirstShotPanel;
class FTEMarbrookPanel;

// The coach tells what has come of a tap, and the lines over the meter show by how much it was missed.
void CallOutAccuracy(AccuracyRegion region, FTEMarbrookPanel& coach, FTEFirstShotPanel& overlay);

#include "options/OptionsLogic.h"

#include "engine/files/Settings.h"

bool OptionsLogic::UsesStandardMeasurement() { return Settings::Int("UNITMEASUREMENT") != int(Unit::Metric); }

#include "options/OptionsLogic.h"

#include "engine/files/Settings.h"

namespace OptionsLogic {
bool UsesStandardMeasurement() { return Settings::Int("UNITMEASUREMENT") != int(Unit::Metric); }
PictureQualityOption GetPictureQuality() { return PictureQualityOption(Settings::Int("PICTURE_QUALITY")); }
}  // namespace OptionsLogic

#pragma once
#include "engine/data/Enumeration.h"

// What the player chose in the options.
namespace OptionsLogic {
ENUM(Unit, Standard, Metric)

ENUM(PictureQualityOption, Standard, High_2560_60)

bool UsesStandardMeasurement();  // yards and feet
PictureQualityOption GetPictureQuality();

void HandleSignUpSuccess();  // another player begins with the usual controls
// Pages in the browser
void TOS();
void Privacy();
}  // namespace OptionsLogic

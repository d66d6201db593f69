#pragma once
#include "engine/data/Enumeration.h"

// The graphics quality of the course, chosen by the device's memory and the configuration.
namespace QualityLogic {
ENUM(Quality, Low, High)

void Init();  // call after the configuration has been loaded
Quality CurrentQualityLevel();
bool WorldRenderTextureEnabled();
}  // namespace QualityLogic

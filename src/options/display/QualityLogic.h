#pragma once
#include "engine/data/Enumeration.h"

// How finely the course is drawn: by the device's memory, and as the configuration tunes it.
namespace QualityLogic {
ENUM(Quality, Low, High)

void Init();  // once the configuration is there
Quality CurrentQualityLevel();
bool WorldRenderTextureEnabled();
}  // namespace QualityLogic

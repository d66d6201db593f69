#pragma once
#include "core/NotBuilt.h"

// Quality of pictures and effects, by the device.
namespace QualityLogic {
inline void Init() { NotBuilt("quality levels"); }
}  // namespace QualityLogic

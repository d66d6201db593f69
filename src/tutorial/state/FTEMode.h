#pragma once
#include "engine/object/ProcessWide.h"

// Which guided training the shot belongs to.
namespace FTEStatusManager {
enum class FTEMode { NonFTE, Driving, Putting, UnguidedShot };

inline ProcessWide<FTEMode> currentMode{FTEMode::NonFTE};
inline FTEMode CurrentMode() { return *currentMode; }
inline void SetFTEMode(FTEMode mode) { *currentMode = mode; }
inline bool IsFTE() { return CurrentMode() != FTEMode::NonFTE; }
}  // namespace FTEStatusManager

#pragma once

// How loud the player wants it, 0 to 1.
namespace SoundLogic {
inline float SFXVolume() { return 1; }  // until there is an option for it
}  // namespace SoundLogic

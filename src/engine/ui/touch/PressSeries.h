#pragma once

class GameObject;

// Presses that quickly follow one another are one series, by fingers and by keys: who taps on reads nothing meanwhile.
namespace PressSeries {
inline constexpr double longestGap = 0.6;  // seconds
void Count();
bool WaitsForPause(const GameObject* object);  // it spends or deletes, and so is pressed only by who has read it
// Whether a press now can be for what has been there since then.
bool CanMean(const GameObject* object, double thereSince);
}  // namespace PressSeries

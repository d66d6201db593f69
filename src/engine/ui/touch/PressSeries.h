#pragma once

class GameObject;

// Presses that quickly follow one another are one series, by fingers and by keys: who taps on reads nothing meanwhile.
namespace PressSeries {
void Count();
double Begin();                                // of the series that a press now would belong to
bool WaitsForPause(const GameObject* object);  // it spends or deletes, and so is pressed only by who has read it
// Whether a press now can be for what has been there since then.
bool CanMean(const GameObject* object, double thereSince);
}  // namespace PressSeries

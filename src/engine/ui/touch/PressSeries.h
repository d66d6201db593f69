#pragma once

class GameObject;

// Presses that quickly follow one another are one series, by fingers and by keys: who taps on reads nothing meanwhile.
namespace PressSeries {
void Count();
// Whether a press now can be for what has been there since then. What spends or deletes waits for a pause.
bool CanMean(const GameObject* object, double thereSince);
}  // namespace PressSeries

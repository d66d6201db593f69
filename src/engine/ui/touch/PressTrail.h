#pragma once
#include "engine/object/Transform.h"

// Where fingers have pressed since the last drag. It tells who taps on at one place, whatever another thumb does
// meanwhile, from who has come to what they press.
namespace PressTrail {
void Add(const Vector2& pixel);
void AddClick(const Vector2& pixel);  // that a control has taken
void Forget();                        // a drag, as a swing is one, leads anywhere
// Whether a press here may be meant for what lay there before.
bool MayGoOn(const Vector2& pixel, double thereSince);
}  // namespace PressTrail

#pragma once
#include <array>

class GameObject;
class Label;

// How a row that is too full gets narrower. `yields="1"` in a template gives way first, "3" last, and all other texts
// in between; what yields expects to be cut. A number never does: without its end it would be another one.
namespace Yielding {
// The width that an object likes, and what is left of it after each of the steps.
using Widths = std::array<float, 4>;
Widths WidthsOf(GameObject& object);

bool MayBeCut(const Label& label);
bool SaysNothing(Label& label);  // too little of it is left to be shown
}  // namespace Yielding

#pragma once
#include <array>

class GameObject;
class Label;

// How a row that is too full gets narrower. Texts with `yields="1"` in the template shrink first, those with "3" last,
// and all others in between. Texts with `yields` may be cut, but never numbers, which would become wrong.
namespace Yielding {
// The preferred width of an object, and its width after each of the steps.
using Widths = std::array<float, 4>;
Widths WidthsOf(GameObject& object);

bool MayBeCut(const Label& label);
bool IsCutTooShort(Label& label);  // too little of the text fits, so the label isn't drawn
}  // namespace Yielding

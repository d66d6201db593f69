#pragma once

class TweenColor;
struct Color;

// Fades its sprite or label from the current colour to another one.
class DynamicColorTween final : public Component {
 public:
  void SetTweenGroup(int group);
  void ChangeColor(const Color& newColor);
  void ChangeColorAndReset(const Color& newColor);

 private:
  TweenColor* Assign();  // returns the tween, stopped at the current colour
};

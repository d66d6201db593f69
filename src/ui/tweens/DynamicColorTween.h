#pragma once

class TweenColor;
struct Color;

// Takes its sprite or label from the colour that it has to another one.
class DynamicColorTween final : public Component {
 public:
  void SetTweenGroup(int group);
  void ChangeColor(const Color& newColor);
  void ChangeColorAndReset(const Color& newColor);

 private:
  TweenColor* Assign();  // the tween, resting at the present colour
};

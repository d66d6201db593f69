#pragma once
#include "engine/ui/Widget.h"
#include "engine/ui/motion/Tween.h"
#include "engine/ui/templates/Theme.h"

// Shows the state of a button, a toggle or a field on its sprite and its texts, and goes smoothly from one to the next.
class ControlFace final : public Tween {
 public:
  using State = ControlLook::State;

  void SetLook(const ControlLook& to);
  void AddText(Widget* text);  // a label or icon that takes the state's colour
  State Shown() const { return state; }
  void Show(State to, bool instant = false);
  void ShowFocus(bool on);

  const Color& StateColor(State of) const { return look.faces[of].box.fill.to; }
  void SetStateColor(State of, const Color& color);  // in place of the theme's

  Ref<Tween> CopyTo(GameObject* object) const override { return Copy(*this, object); }
  void Step(float eased, bool finished) override;

 private:
  void Apply(const ControlLook::Face& face, float press);

  ControlLook look;
  ControlLook::Face from, shown;
  State state = State::Normal;
  float pressFrom = 0, pressShown = 0;
  std::vector<Weak<Widget>> texts;
};

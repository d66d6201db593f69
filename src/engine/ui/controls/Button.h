#pragma once
#include "engine/object/Event.h"
#include "engine/ui/Widget.h"

// Makes its object a button. A disabled button still takes presses, so that nothing behind it reacts, but raises no
// click.
class Button final : public Component {
 public:
  Event<void(GameObject*)> onClick;

  bool takesReturn = false;      // Return clicks it in a dialog, while no other control has the focus
  bool spendsOrDeletes = false;  // in its first second, ignores repeated presses at the same place

  void SetEnabled(bool on);

  enum class State { Normal, Hover, Pressed, Disabled };
  State Shown() const { return shown; }
  void SetState(State state, bool instant = false);
  ::Color StateColor(State state) const;
  void SetStateColor(State state, const ::Color& color);  // in place of the theme's

  void Created() override;

 private:
  State shown = State::Normal;
};

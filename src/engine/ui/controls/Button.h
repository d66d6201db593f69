#pragma once
#include "engine/object/Event.h"
#include "engine/ui/Widget.h"

// Makes its object a button. Disabled it still takes the press, so nothing behind it reacts, but no click comes.
class Button final : public Component {
 public:
  Event<void(GameObject*)> onClick;

  bool takesReturn = false;      // in a dialog, while no other control has the keyboard
  bool spendsOrDeletes = false;  // who presses on doesn't press it in its first second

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

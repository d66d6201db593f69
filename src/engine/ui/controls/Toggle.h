#pragma once
#include "engine/object/Event.h"
#include "engine/ui/Widget.h"

// On or off. Only one toggle of a group is on, unless the group is 0. The children "On" and "Off" are shown according
// to the value, and "Knob" moves to its side.
class Toggle final : public Component {
 public:
  Event<void(Toggle*)> onChange;  // not for an unchanged value

  bool Value() const { return value; }
  enum class Notify { Yes, No };
  void Set(bool to, Notify notify = Notify::Yes);
  void SetEnabled(bool on);

  int group = 0;
  bool startsOn = false;
  bool canBeNone = false;  // a click can also switch off the group's active toggle

  static Toggle* Reporting();  // the toggle whose `onChange` is running, or null

  // Called by `UiInput`
  void Click();
  void ShowPress(bool pressed);

  void Created() override;
  void Destroyed() override;

 private:
  void Show(bool instant);
  void MoveKnob(GameObject& knob, bool instant) const;

  bool value = false;
};

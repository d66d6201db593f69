#pragma once
#include "engine/object/Event.h"
#include "engine/ui/Widget.h"

// On or off. Of those with the same group number other than 0, one is on. Its children "On" and "Off" show with the
// value, and "Knob" goes to the side.
class Toggle final : public Component {
 public:
  Event<void(Toggle*)> onChange;  // not for an unchanged value

  bool Value() const { return value; }
  enum class Notify { Yes, No };
  void Set(bool to, Notify notify = Notify::Yes);
  void SetEnabled(bool on);

  int group = 0;
  bool startsOn = false;
  bool canBeNone = false;  // a click switches the group's last one off

  static Toggle* Reporting();  // the one whose change is being told

  // From the input
  void Click();
  void ShowPress(bool pressed);

  void Created() override;
  void Destroyed() override;

 private:
  void Show(bool instant);
  void MoveKnob(GameObject& knob, bool instant) const;

  bool value = false;
};

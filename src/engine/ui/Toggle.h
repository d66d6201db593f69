#pragma once
#include "engine/object/Event.h"
#include "engine/ui/Widget.h"

// On or off. Of those with the same group number other than 0, one is on.
class Toggle final : public Component {
 public:
  Event<void(Toggle*)> onChange;  // not for an unchanged value

  bool Value() const { return value; }
  enum class Notify { Yes, No };
  void Set(bool to, Notify notify = Notify::Yes);

  int group = 0;
  bool startsOn = false;
  bool canBeNone = false;  // a click switches the group's last one off

  static Toggle* Reporting();  // the one whose change is being told
  static Toggle* FindOn(int group);

  void Created() override;
  void Destroyed() override;

 private:
  void Show();

  bool value = false;
};
